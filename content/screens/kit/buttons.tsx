import { Component, Picture, Row, Text, Use } from "./elements";
import type { Common, ComponentProps, UseProps } from "./hosts";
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

interface MapButtonProps extends Omit<ComponentProps, "as" | "art"> {
  art: string;
  title: string;
}

/** A large round button with its name below it, as they lie over maps. Its children come on top. */
export const MapButton = ({ art, title, children, ...props }: MapButtonProps) => (
  <Component as="button" width={104} height={112} {...props}>
    <Picture art="iconSeat" left={2} top={0} width={100} height={100} />
    <Picture art={art} left={14} top={8} width={76} height={76} />
    <Row left={0} right={0} bottom={0} height={30} art="caption" pad={[0, 6]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1}>
        {title}
      </Text>
    </Row>
    {children}
  </Component>
);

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
