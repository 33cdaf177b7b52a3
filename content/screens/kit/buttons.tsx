import { Component, Picture, Text, Use } from "./elements";
import type { Common, Placed, UseProps } from "./hosts";
import { RedPoint } from "./pieces";
import type { Children } from "./ScreenElement";

export type ButtonLook = "gold" | "jade" | "red" | "paper";

type ButtonOptions = Pick<UseProps, "icon" | "sound" | "mode" | "selected" | "page" | "fontSize" | "color">;

interface ButtonProps extends Common, ButtonOptions {
  look?: ButtonLook;
  small?: boolean;
  children?: Children;
}

/** A button with a text. Gold is for what the player most likely wants, red for spending, breaking or giving up. */
export function Button({ look = "gold", small, ...props }: ButtonProps) {
  return <Use item={`UILibNew/button_${look}${small ? "_small" : ""}`} {...props} />;
}

/** Signs that lead out or explain: their buttons show before the server has answered. */
const stays = { close: true, back: true, help: true };
type RoundSign = keyof typeof stays | "plus" | "minus" | "next" | "previous" | "search" | "refresh";

/** A round button with a sign. */
export function RoundButton({ sign, ...props }: Common & { sign: RoundSign }) {
  return <Use item={`UILibNew/round_${sign}`} stays={sign in stays || undefined} {...props} />;
}

/** Extends the touch area of a button that is smaller than a fingertip. */
export const Reach = (sides: Placed) => (
  <Component left={-16} right={-16} top={-16} bottom={-16} {...sides} opaque />
);

/** A small button beside the thing that it copies, renames or reports. */
export const Mark = ({ sign, ...props }: Common & { sign: "Copy" | "Name" | "Report" }) => (
  <Component as="button" width={52} height={52} {...props}>
    <Reach />
    <Picture art={`mark${sign}`} cover />
  </Component>
);

interface GreatActProps extends Common {
  art: string;
  title: string;
  /** Pages of its controller "c1". On the second one, the picture `other` replaces `art`. */
  pages?: readonly string[];
  other?: string;
}

/** One of the large buttons over the map of the estate. */
export const GreatAct = ({ art, title, pages, other, ...props }: GreatActProps) => (
  <Component as="button" width={110} height={126} controllers={pages && { c1: pages }} {...props}>
    <Picture art={art} left={-3} top={0} at={other ? { c1: { show: 0 } } : undefined} />
    {other && <Picture art={other} left={-3} top={0} at={{ c1: { show: 1 } }} />}
    <Text name="title" look="onPicture" fit="shrink" align="center" left={8} right={8} top={90} height={34}>
      {title}
    </Text>
    <RedPoint right={4} top={4} />
  </Component>
);

const locked = { c1: { show: "locked" } };

/** A tab that lies across the edge of a desk. With `lockable`, its controller "c1" has a page "locked". */
export const EdgeTab = ({ lockable, width = 156 }: { lockable?: boolean; width?: number }) => (
  <Component
    as="button"
    width={width}
    height={62}
    controllers={{ button: ["up", "selected"], ...(lockable && { c1: ["open", "locked"] }) }}
  >
    <Picture art="flap" cover at={{ button: { show: "up" } }} />
    <Picture art="flapOn" cover at={{ button: { show: "selected" } }} />
    <Text
      name="title"
      look="tab"
      align="center"
      cover
      at={{
        button: { color: { selected: "#6a2a18" }, fontSize: { selected: 30 } },
        ...(lockable && { c1: { alpha: { locked: 0.6 } } }),
      }}
    />
    {lockable && <Picture art="lock" right={-4} top={-12} width={32} height={36} at={locked} />}
    <RedPoint right={0} top={-8} />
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
