import { screen } from "../../art/look";
import { Button, RoundButton } from "./buttons";
import { Column, Component, Loader, Picture, Row, Stack, Text, Use } from "./elements";
import { MaskShape } from "./frames";
import type { Arranged, Common, ComponentProps, Placed } from "./hosts";
import { RedPoint } from "./pieces";
import type { Children } from "./ScreenElement";

/** Height of the bottom bar, and of the foot that other screens have in its place, so that the edge never jumps. */
const BAR = 138;
/** Height of the roof above the eave, seen on phones where the whole screen lies below a notch. */
const ROOF = 60;
type Length = Placed["top"];

interface PlaceProps extends Omit<ComponentProps, "as" | "art"> {
  title: string;
  /** Colour of the painted beam. */
  tint?: "Night" | "Jade" | "Plum" | "Dusk" | "Rose" | "Sky" | "Clay" | "Leaf" | "Ash" | "Iron";
  /** Stands below the eave, behind everything else. The view finds its children in the frame. */
  scene?: Children;
}

/**
 * A full screen in a place of its own, under an eave that is the same everywhere:
 *
 *     <Place title="行囊" tint="Clay" scene={<Scene name="storeroom" height={540} stands="28%" />}>
 *       <Desk edge="28%" tabbed head={tabs}>…</Desk>
 *     </Place>
 */
export const Place = ({ title, tint = "Night", scene, children, ...props }: PlaceProps) => (
  <Component panel="screen" width={screen.width} height={screen.height} {...props} opaque>
    <Component name="frame" cover stays>
      {scene}
      <Picture art={`eave${tint}`} left={0} top={0} />
      <Picture name="roof" art="roof" left={0} top={-ROOF} />
      <Row name="group_top" left={0} right={0} top={8} justify="center">
        <Use name="Btn_Title" item="UILibFrame/title">
          {title}
        </Use>
      </Row>
    </Component>
    {children}
  </Component>
);

/** The path of a picture in the folder of places. */
export const placeArt = (name: string) => `resource/assets/image/place/${name}.png`;

interface SceneProps {
  /** Name of the picture in the folder of places. */
  name?: string;
  /** The whole path of a picture from elsewhere. */
  art?: string;
  width?: number;
  height?: number;
  /** Height on the screen at which the picture's line `foot` lies; `foot` is counted from the picture's lower edge. */
  stands?: Length;
  /** The same, counted from the bottom of the screen. */
  above?: number;
  foot?: number;
  /** Figures in the scene, which grow with it. */
  children?: Children;
}

/** The painted background. It keeps its distance to the desk before it, whatever the height of the screen. */
export const Scene = ({
  name = "",
  art = placeArt(name),
  width = screen.width,
  height = screen.tall,
  stands,
  above,
  foot = 0,
  children,
}: SceneProps) => (
  <Component
    name="comp_scene"
    left={0}
    width={screen.width}
    top={stands}
    bottom={above}
    height={0}
    pivot={[0.5, 0]}
  >
    <Loader
      name="loader_bg"
      art={art}
      left={(screen.width - width) / 2}
      top={foot - height}
      width={width}
      height={height}
      touchable={false}
    />
    {children}
  </Component>
);

interface StandProps {
  /** Where the desk begins, as for the scene. */
  stands?: Length;
  above?: number;
  /** How far the soles are above the desk's edge; negative where the desk hides the legs. */
  soles?: number;
  /** How far the figure stands to the right of the middle. */
  aside?: number;
}

/** Room for somebody who stands between scene and desk, and for the effects around them. `fitFigure` makes it grow. */
export const Stand = ({ stands, above, soles = 60, aside = 0 }: StandProps) => (
  <Component
    name="comp_stand"
    left={0}
    right={0}
    top={stands}
    bottom={above}
    height={0}
    pivot={[0.5, 0]}
    touchable={false}
  >
    <Component name="comp_hero" left={95 + aside} top={-soles - 640} width={560} height={640} />
    <Component name="comp_effect" left={screen.width / 2 + aside} top={-soles - 190} width={1} height={1} />
  </Component>
);

/** The bar at the lower end of a screen: the back button, and the screen's own buttons. */
export const Foot = ({ children, ...place }: Common & { children?: Children }) => (
  <Row height={BAR} pad={[20, 22, 0, 24]} gap={16} {...place}>
    <Picture art="foot" left={0} bottom={0} />
    <RoundButton name="btn_back" sign="back" />
    {children}
  </Row>
);

/** A button on the foot that opens something related to the screen. */
export const FootSign = ({ art, title, ...rest }: SceneButtonProps) => (
  <Component as="button" width={78} height={96} opaque {...rest}>
    <Picture art={art ?? ""} left={9} top={0} width={60} height={60} />
    <Text name="title" look="onDark" size={22} align="center" left={-8} right={-8} top={62} height={30}>
      {title}
    </Text>
    <RedPoint right={0} top={-8} />
  </Component>
);

/** Padding at the bottom of a desk whose lower edge lies under the chat strip. */
export const UNDER_CHAT = 44;

export interface DeskProps extends Arranged {
  /** Where the desk begins on the screen; or its height instead. */
  edge?: Length;
  height?: number;
  /** Lies across the desk's edge: tabs, or a plate with the main facts of the screen. */
  head?: Children;
  /** The screen is opened by the bottom bar, which stays: no back button, but room for the bar. */
  tabbed?: boolean;
  /** What stands beside the back button. */
  foot?: Children;
  /** The desk is only as high as its rows; `fitDesk` finds its parts by their names. */
  fits?: boolean;
}

/** The least height of a desk that has room for the painting on its lacquer. */
const INLAY = 440;

/** A lacquered table that reaches down to the end of the screen; buttons and lists lie on it. */
export const Desk = ({ edge, height, head, tabbed, foot, fits, children, ...arranged }: DeskProps) => (
  <Column left={0} right={0} top={edge} bottom={0} height={height}>
    <Picture
      name={fits ? "img_bg" : undefined}
      stays={fits}
      art="desk"
      left={0}
      right={0}
      top={-22}
      bottom={0}
    />
    {(height ?? INLAY) >= INLAY && (
      <Row left={0} right={0} bottom={BAR} height={236} justify="center" gap={0}>
        <Picture art="deskInlay" />
        <Picture art="deskInlay" flipX />
      </Row>
    )}
    {head && (
      <Row name={fits ? "group_head" : undefined} height={70} margin={[-56, 24, 0, 24]} gap={4}>
        {head}
      </Row>
    )}
    <Column grow={1} pad={[head ? 10 : 34, 24, 10, 24]} {...arranged}>
      {children}
    </Column>
    {tabbed ? <Row height={BAR} /> : <Foot>{foot}</Foot>}
  </Column>
);

interface VignetteProps extends Common {
  /** Name of the picture in the folder of places. */
  place: string;
  /** Where the whole picture lies; the frame shows a piece of it. */
  view: [left: number, top: number, width: number, height: number];
  /** Name of the component that takes the figure. */
  holder: string;
  /** Shows only the figure's upper half; the frame cuts off the rest. */
  half?: boolean;
}

/** A figure before a piece of a painted place, in a frame. */
export const Vignette = ({
  place,
  view: [left, top, width, height],
  holder,
  half,
  ...rest
}: VignetteProps) => (
  <Component name="comp_picture" width={264} height={300} {...rest}>
    <MaskShape name="round" left={4} right={4} top={4} bottom={4} radius={14} />
    <Loader name="loader_place" art={placeArt(place)} {...{ left, top, width, height }} mask="round" />
    <Component
      name={holder}
      left={0}
      right={0}
      top={20}
      bottom={half ? 4 : 36}
      touchable={false}
      mask={half ? "round" : undefined}
    />
    <Picture art="cellOn" cover />
  </Component>
);

/** How much the player has of a currency. */
export const Purse = ({ art, name }: { art: string; name: string }) => (
  <Row width={172} height={48} art="purse" pad={[0, 14, 4, 2]} gap={2}>
    <Picture art={art} width={44} height={44} />
    <Text name={name} look="number" align="center" grow={1}>
      0
    </Text>
  </Row>
);

/** A button that leads to where somebody can be won: `showSource(this.parts, systemId)` fills it. */
export const SourceButton = () => (
  <Stack name="group_source" width={320} height={86}>
    <Button name="btn_source" width={320} />
    <Loader name="loader_func" left={20} top={9} width={60} height={60} touchable={false} />
  </Stack>
);

interface SceneButtonProps extends Omit<ComponentProps, "as"> {
  title: string;
}

/** A round button that lies on the scene, with its name. */
export const SceneButton = ({ art, title, children, ...rest }: SceneButtonProps) => (
  <Component as="button" width={108} height={122} art="sceneSeat" {...rest}>
    {art && <Picture art={art} left={18} top={9} width={72} height={72} />}
    {children}
    <Text name="title" look="onDark" size={22} align="center" left={4} right={4} top={86} height={28}>
      {title}
    </Text>
    <RedPoint right={4} top={-2} />
  </Component>
);

export const Vip = ({ level, name }: { level: number; name?: string }) => (
  <Row art="chip" height={30} width={level > 9 ? 62 : 52} justify="center" pad={[0, 0, 2, 0]}>
    <Text name={name} look="number" size={22} color="#ffe08a" fit="both">
      {`v${level}`}
    </Text>
  </Row>
);
