import { RoundButton } from "./buttons";
import { Column, Component, Picture, Row, Shape, Text, Use } from "./elements";
import type { Arranged, ComponentProps, ShapeProps } from "./hosts";
import { ClosingHint } from "./pieces";
import type { Children } from "./ScreenElement";

/** The title bar, in which the view finds the title's text, icon and help button. */
const Title = ({ night, children }: { night?: boolean; children?: Children }) => (
  <Use name="Btn_Title" item={night ? "UILibFrame/titleNight" : "UILibFrame/title"}>
    {children}
  </Use>
);

type Own = Omit<ComponentProps, "as" | "art">;

export interface PopupProps extends Own {
  title?: string;
  /** Name of the title's text, for views that look for it among their own children. */
  titleName?: string;
  night?: boolean;
  /** Name of a close button in the corner. Without it, a hint below says that a tap beside the popup closes it. */
  close?: string;
  frame?: Children;
}

/** A window over the screen, as high as its content unless told otherwise. */
export function Popup({
  title,
  titleName,
  night,
  close,
  frame,
  children,
  width = 640,
  ...props
}: PopupProps) {
  const {
    gap = 20,
    pad = [title === undefined ? 44 : 72, 44, 60, 44],
    align,
    justify,
    center,
    ...component
  } = props;
  const top = title === undefined ? 0 : 34;
  return (
    <Component panel="popup" width={width} {...component} opaque>
      <Component name="frame" cover stays>
        <Picture art="popup" left={0} right={0} top={top} bottom={0} />
        {title !== undefined && (
          <Row left={0} right={0} top={0} justify="center">
            <Title night={night}>{titleName ? "" : title}</Title>
          </Row>
        )}
        {frame}
      </Component>
      <Column grow={1} margin={[top, 0, 0, 0]} {...{ gap, pad, align, justify, center }}>
        {children}
      </Column>
      {titleName && (
        <Row left={0} right={0} top={6} height={62} center>
          <Text name={titleName} look="title" align="center" width={280}>
            {title}
          </Text>
        </Row>
      )}
      {close ? (
        <RoundButton name={close} sign="close" right={-10} top={top - 14} />
      ) : (
        <ClosingHint bottom={-60}>點擊空白處關閉</ClosingHint>
      )}
    </Component>
  );
}

/** A sunken field for lists and texts. */
export function Well({ dark, ...props }: Arranged & ComponentProps & { dark?: boolean }) {
  return <Column art={dark ? "insetDark" : "inset"} pad={16} {...props} />;
}

/** An invisible shape, to be named as the `mask` of a sibling. */
export const MaskShape = (props: ShapeProps) => (
  <Shape fill="#ffffff" fillAlpha={0.004} touchable={false} {...props} />
);
