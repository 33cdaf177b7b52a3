import { screen } from "../../art/look";
import { RoundButton } from "./buttons";
import { Column, Component, Loader, Picture, Row, Shape, Text, Use } from "./elements";
import type { Arranged, ComponentProps, ShapeProps } from "./hosts";
import type { Children } from "./ScreenElement";

/** The view finds the title's text, icon and help button in it. */
const Title = ({ night, children }: { night?: boolean; children?: Children }) => (
  <Use name="Btn_Title" item={night ? "UILibFrame/titleNight" : "UILibFrame/title"}>
    {children}
  </Use>
);

/** The paper of full screens, as high as the tallest phone. */
function Ground() {
  const piece = 400;
  return [0, 1, 2, 3, 4].map((i) => (
    <Picture art="pageGround" left={0} top={i * piece} scale={[1, i % 2 ? -1 : 1]} pivot={[0.5, 0.5]} />
  ));
}

type Own = Omit<ComponentProps, "as" | "art">;

export interface PanelProps extends Own {
  title: string;
  /** Opened by a tab of the bottom bar, which stays above it: no way back, but room for the bar. */
  tabbed?: boolean;
  /** What stands beside the back button. */
  foot?: Children;
  /** More children of the frame, where the view looks for them there. */
  frame?: Children;
}

/** A full screen: title on top, the way back at the lower left, where the thumb is. */
export function Panel({ title, tabbed, foot, frame, children, ...props }: PanelProps) {
  const { gap, pad = [16, 24, 12, 24], align, justify, center, ...component } = props;
  return (
    <Component width={screen.width} height={screen.height} {...component} opaque>
      <Component name="frame" cover>
        {Ground()}
        <Loader name="loader_bg" cover fit="stretch" touchable={false} />
        <Picture art="pageHead" left={0} top={0} />
        <Component name="comp_stack" left={0} right={0} top={124} bottom={tabbed ? 138 : 0} />
        {frame}
        <Row name="group_top" left={0} right={0} top={8} justify="center">
          <Title>{title}</Title>
        </Row>
      </Component>
      <Column grow={1} margin={[124, 0, tabbed ? 138 : 0, 0]} {...{ gap, pad, align, justify, center }}>
        {children}
      </Column>
      {tabbed || (
        <Row height={104} pad={[0, 24, 16, 16]} gap={20}>
          <RoundButton name="btn_back" sign="back" />
          {foot}
        </Row>
      )}
    </Component>
  );
}

export interface PopupProps extends Own {
  title?: string;
  /** For views that look for the title's text among their own children, by this name. */
  titleName?: string;
  night?: boolean;
  /** Name of a close button at the corner. */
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
    pad = [title === undefined ? 44 : 72, 44, 48, 44],
    align,
    justify,
    center,
    ...component
  } = props;
  const top = title === undefined ? 0 : 34;
  return (
    <Component width={width} {...component} opaque>
      <Component name="frame" cover>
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
      {close && <RoundButton name={close} sign="close" right={-10} top={top - 14} />}
    </Component>
  );
}

/** A sunken field for lists and texts. */
export function Well({ dark, ...props }: Arranged & ComponentProps & { dark?: boolean }) {
  return <Column art={dark ? "insetDark" : "inset"} pad={16} {...props} />;
}

/** For the `mask` of a sibling; by itself it isn't seen. */
export const MaskShape = (props: ShapeProps) => (
  <Shape fill="#ffffff" fillAlpha={0.004} touchable={false} {...props} />
);
