import { Component, Loader, Picture, Row, Shape, Text } from "./elements";
import type { Common, ComponentProps } from "./hosts";
import { RedPoint } from "./pieces";
import type { Children } from "./ScreenElement";

/** The middle of a painted scene, from its top. Scenes are painted for the tallest screen; others show the middle. */
const MIDDLE = 812;
const BOARD = 62;

/** Places something at a point of the painted scene, whatever the height of the screen. */
export const inScene = (x: number, y: number, width: number, height: number) =>
  ({ left: x, top: `50% ${y - MIDDLE}`, width, height }) as const;

/** A painted scene, made of pictures side by side; the colour `ground` shows until they are loaded. */
export const painting = (name: string, ground: string, width: number, height: number, count: number) => [
  <Shape fill={ground} {...inScene(0, 0, count * width, height)} touchable={false} />,
  ...Array.from({ length: count }, (_, i) => (
    <Loader
      art={`resource/assets/image/place/${name}_${i}.jpg`}
      {...inScene(i * width, 0, width, height)}
      touchable={false}
    />
  )),
];

interface EntranceProps extends Common, Pick<ComponentProps, "transitions"> {
  title: string;
  /** Sign on the medal, such as "Home". */
  sign: string;
  /** Where the middle of the house's foot lies in the painting. */
  x: number;
  y: number;
  /** Size of the part of the house that can be tapped. */
  wide?: number;
  high?: number;
  /** A picture of the house, where the painting has none: path, size, and where its foot lies in it. */
  house?: { path: string; width: number; height: number; x: number; y: number };
  children?: Children;
}

/** A house with a name board at its foot, as one button. The group "sign" lets the board move alone. */
export const Entrance = ({
  title,
  sign,
  x,
  y,
  wide = 260,
  high = 260,
  house,
  children,
  ...props
}: EntranceProps) => {
  const board = 92 + title.length * 29;
  const left = (wide - board) / 2;
  return (
    <Component as="button" opaque {...inScene(x - wide / 2, y - high, wide, high + BOARD / 2)} {...props}>
      {house && (
        <Loader
          art={house.path}
          left={wide / 2 - house.x}
          top={high - house.y}
          width={house.width}
          height={house.height}
          touchable={false}
        />
      )}
      <Row name="sign" art="nameBoard" left={left} top={high - BOARD / 2} width={board} height={BOARD}>
        <Picture art={`medal${sign}`} left={-8} top={-8} />
        <Text
          name="title"
          look="onDark"
          font="Song"
          size={28}
          align="center"
          left={58}
          top={5}
          width={board - 74}
          height={40}
        >
          {title}
        </Text>
        <RedPoint right={-6} top={-10} />
      </Row>
      {children}
    </Component>
  );
};
