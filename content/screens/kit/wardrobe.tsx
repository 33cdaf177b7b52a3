import { Button } from "./buttons";
import { Column, Component, List, Loader, Picture, RichText, Row, Shape, Stack, Text } from "./elements";
import { CostButton, RedPoint } from "./pieces";
import { Desk, Place, Scene, SceneButton, Stand } from "./place";
import type { Children } from "./ScreenElement";

const DESK = 466;
/** Width of the buy button. Where there is nothing to buy, the button beside it moves this far. */
const BUY = 268;

/** A look in somebody's wardrobe: the own one, or a skin. `showOutfit` fills it. */
export const OutfitCell = () => (
  <Component as="button" width={120} height={126} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="cell" left={6} top={4} width={108} height={108} />
    <Loader name="icon" fit="cover" left={14} top={12} width={92} height={92} />
    <Picture art="cellOn" left={4} top={2} width={112} height={112} at={{ button: { show: "selected" } }} />
    <Row name="group_lv" left={8} top={6} width={46} height={28} art="chip" justify="center">
      <Text name="txt_lv" look="number" size={22} align="center" width={40} />
    </Row>
    <Row name="txtGroup" left={12} right={12} top={88} height={30} art="caption" justify="center">
      <Text look="onDarkSmall" color="#a8e58c" align="center" width={88}>
        穿戴中
      </Text>
    </Row>
    <RedPoint right={-2} top={-2} />
  </Component>
);

interface WardrobeProps {
  /** Name of the picture of the place in which they dress. */
  place: string;
  /** Where the desk begins, from the picture's lower edge; and how far the figure's soles are above it. */
  foot?: number;
  soles?: number;
  /** The item that shows a look in the list; it is made of an `OutfitCell`. */
  item: string;
  /** What the chosen skin brings. */
  children: Children;
}

/** The screen on which somebody changes clothes; the client's class `Wardrobe` runs it. */
export const Wardrobe = ({ place, foot = DESK, soles, item, children }: WardrobeProps) => (
  <Place
    title="時裝"
    tint="Plum"
    controllers={{ c1: ["base", "locked", "owned", "worn", "top"], c2: ["desk", "figure"] }}
    scene={[<Scene name={place} above={DESK} foot={foot} />, <Stand above={DESK} soles={soles} />]}
  >
    <SceneButton name="btn_tips" art="signDetails" title="詳情" left={12} top={112} />
    <SceneButton name="btn_show" art="signLook" title="欣賞" right={12} top={112} />
    <Stack cover at={{ c2: { show: "desk" } }}>
      <Desk
        height={DESK}
        gap={8}
        head={
          <Row
            grow={1}
            height={79}
            margin={[-9, 90, 0, 90]}
            art="plaque"
            pad={[0, 30, 10, 30]}
            center
            gap={14}
          >
            <Loader name="loader_quality" fit="grow" width={70} height={34} />
            <Text name="txt_name" look="title" size={36} align="center" width={220} />
            <Text name="txt_lv" look="number" size={32} color="#ffdf7a" width={70} />
          </Row>
        }
        foot={[
          <Row grow={1} />,
          <Stack
            name="group_wear"
            width={180}
            height={96}
            at={{ c1: { move: { base: [BUY, 0], top: [BUY, 0] } } }}
          >
            <Button name="btn_clothing" look="paper" width={180}>
              穿戴
            </Button>
            <Row name="img_haveCloth" cover pad={[0, 0, 14, 0]} gap={8}>
              <Picture art="stampDone" width={64} height={64} />
              <Text look="onDark" color="#a8e58c" grow={1}>
                穿戴中
              </Text>
            </Row>
          </Stack>,
          <CostButton name="btn_buy" at={{ c1: { show: ["locked", "owned", "worn"] } }}>
            升級
          </CostButton>,
        ]}
      >
        <List
          name="list_skin"
          item={item}
          layout="row"
          scroll="horizontal"
          selection="single"
          gap={8}
          height={126}
        />
        <Stack grow={1}>
          <Row cover art="insetDark" pad={[10, 30]} at={{ c1: { show: "base" } }}>
            <Text name="txt_base" look="onDark" size={24} wrap lineSpacing={8} height={110} grow={1} />
          </Row>
          <Column name="group_base" cover art="insetDark" pad={[10, 20]} gap={4}>
            {children}
          </Column>
        </Stack>
      </Desk>
    </Stack>
    <Component name="loader_click" cover visible={false}>
      <Shape fill="#0b0f14" fillAlpha={0.5} cover />
      <Column left={95} right={95} top="40%" height={190} art="tooltip" pad={[28, 34]} gap={12}>
        <Text name="txt_title" look="onDark" size={30} color="#ffe08a" align="center" />
        <RichText name="txt_dec" look="onDark" size={24} lineSpacing={8} grow={1} valign="top" />
      </Column>
      <Component as="button" cover opaque />
    </Component>
  </Place>
);
