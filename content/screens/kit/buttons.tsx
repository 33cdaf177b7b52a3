import { Use } from "./elements";
import type { Common, UseProps } from "./hosts";
import type { Children } from "./ScreenElement";

export type ButtonLook = "gold" | "jade" | "red" | "paper";

type ButtonOptions = Pick<UseProps, "icon" | "sound" | "mode" | "selected" | "page" | "fontSize" | "color">;

export interface ButtonProps extends Common, ButtonOptions {
  look?: ButtonLook;
  small?: boolean;
  children?: Children;
}

/** A button with a text. Gold is what the player most likely wants; red spends, breaks or gives up. */
export function Button({ look = "gold", small, ...props }: ButtonProps) {
  return <Use item={`UILibNew/button_${look}${small ? "_small" : ""}`} {...props} />;
}

type RoundSign = "close" | "back" | "help" | "plus" | "minus" | "next" | "previous" | "search" | "refresh";

/** A round button with a sign. */
export function RoundButton({ sign, ...props }: Common & { sign: RoundSign }) {
  return <Use item={`UILibNew/round_${sign}`} {...props} />;
}

interface CheckBoxProps extends Common, ButtonOptions {
  radio?: boolean;
  children?: string;
}

/** A box to tick, with its text beside it. */
export const CheckBox = ({ radio, children = "", ...props }: CheckBoxProps) => (
  <Use
    item={radio ? "UILibNew/radioBox" : "UILibNew/checkBox"}
    mode={radio ? "radio" : "check"}
    width={children ? 64 + children.length * 27 : 50}
    {...props}
  >
    {children}
  </Use>
);
