import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Button,
  Column,
  Component,
  Foot,
  inScene,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  Row,
  Rows,
  Shape,
  Spring,
  Stack,
  Text,
  Use,
  VipChip,
} from "../kit";
import { storey } from "./pictures";

/** How the backdrop is tinted, by house. */
const lights = {
  1: "#2f74a6",
  2: "#6d3d92",
  3: "#8c4a28",
  101: "#9c231e",
  102: "#2b7a63",
  103: "#d9962f",
};
const houses = Object.keys(lights);
const paintings = houses.map((house, i) => [house, `resource/assets/image/head/mansion_${i + 1}.png`]);

/** When the player moves up, the old floors slide away. */
const t0: TransitionData = {
  steps: ["comp_floor", "list_award", "group_buy"].flatMap((target) => [
    {
      at: 0,
      target,
      what: "place",
      from: [0, 0],
      to: [-760, 40],
      relative: true,
      duration: 320,
      ease: "quadIn",
    },
    { at: 120, target, what: "alpha", from: 1, to: 0, duration: 200 },
  ]),
};

const offer = { c_needBuy: { show: "offer" } };

/** A reward of a floor: still to be had, or taken already. */
export const awardItem = (
  <Component width={64} height={64}>
    <Use name="cell" item="UILibNew/GridItem_row" left={-8} top={-8} scale={0.8} pivot={[0.5, 0.5]} />
    <Picture name="img_tick" art="stampDone" left={8} top={8} width={48} height={48} touchable={false} />
  </Component>
);

/** One floor of a house, with the player who looks out of its window. */
export const HouseItem = (
  <Component
    width={storey.width}
    height={storey.height}
    transitions={{ t0 }}
    controllers={{ c_needBuy: ["house", "offer"] }}
  >
    <Component name="comp_floor" left={0} top={0} width={storey.width} height={storey.height}>
      <Loader name="loader_other" cover touchable={false} />
      <Loader name="loader_mine" cover touchable={false} />
      <MaskShape name="pane" left={58} top={66} width={148} height={138} radius={24} />
      <Loader name="loader_bg" left={48} top={-38} width={168} height={364} mask="pane" touchable={false} />
      <Use name="btn_head" item="UILibNew/HeadItem_1" left={86} top={90} />
      <Picture art="windowRim" left={52} top={60} touchable={false} />
      <Text name="txt_mansionName" look="heading" size={30} left={224} top={60} width={250} height={40} />
      <Row left={528} top={176} width={156} height={54} justify="center">
        <Picture name="img_occupied" art="stampHome" width={122} height={52} />
      </Row>
      <Text name="txt_name" look="body" size={24} left={224} top={103} width={190} height={34} />
      <Row left={420} top={105}>
        <VipChip />
      </Row>
      <Row left={224} top={140} height={32} gap={8} width={470}>
        <Text look="small" fit="both">
          產業
        </Text>
        <Text name="txt_add" look="good" size={24} width={104} />
        <Text look="small" fit="both">
          每日
        </Text>
        <Loader name="loader_daily" width={30} height={30} />
        <Text name="txt_daily" look="song" size={24} width={58} />
        <Text look="small" fit="both">
          戰力
        </Text>
        <Text name="txt_money" look="song" size={24} width={86} />
      </Row>
    </Component>
    <List
      name="list_award"
      item="awardItem"
      layout="row"
      selection="none"
      gap={6}
      left={222}
      top={174}
      width={280}
      height={64}
      at={offer}
    />
    <Row name="group_buy" left={528} top={176} at={offer}>
      <Button name="btn_buy" small width={156}>
        喬遷
      </Button>
    </Row>
    <Button name="btn_visit" look="jade" small left={528} top={176} width={156}>
      拜訪
    </Button>
  </Component>
);

/** The floors of one house, or those that the player could move to. */
export default (
  <Place
    title="水榭小築"
    tint="Night"
    controllers={{ c_needShowInfo: ["house", "offers"], c_house: houses }}
    scene={<Loader name="loader_bg" left={0} top={0} width={750} height={1624} touchable={false} />}
  >
    <Shape
      fill="#2f74a6"
      fillAlpha={0.26}
      left={0}
      right={0}
      top={96}
      bottom={0}
      touchable={false}
      at={{ c_house: { color: lights } }}
    />
    <Column
      name="group_next"
      left={0}
      right={0}
      top={456}
      bottom={124}
      center
      gap={4}
      touchable={false}
      visible={false}
    >
      <Loader name="loader_next" width={220} height={220} />
      <Row art="chip" width={360} pad={[4, 16, 7, 16]}>
        <Text name="txt_next" look="onDarkSmall" size={26} align="center" grow={1} />
      </Row>
    </Column>
    <Component name="comp_list" left={0} right={0} top={198} bottom={124} clip>
      <Rows item="HouseItem" gap={0} pad={[0, 6]} cover />
    </Component>
    <Row left={24} top={104} width={702} height={92} art="housePlate" pad={[0, 22, 6, 14]} gap={14}>
      <Loader
        art="resource/assets/image/head/mansion_1.png"
        width={76}
        height={76}
        at={{ c_house: { icon: Object.fromEntries(paintings) } }}
      />
      <Text name="txt_houseName" look="onPicture" size={34} width={250}>
        水榭小築
      </Text>
      <Spring />
      <Stack name="group_worship" width={160} height={72}>
        <Button name="btn_worship" small cover>
          膜拜
        </Button>
        <Picture name="img_worshipped" art="stampWorshipped" left={6} top={4} />
      </Stack>
    </Row>
    <Foot left={0} right={0} bottom={0} />
  </Place>
);

/** Shown for a house in which nobody has ever lived. */
export const MoveHouseNoDataView = (
  <Place
    title="蓬萊仙府"
    tint="Dusk"
    scene={<Loader name="loader_bg" {...inScene(0, 0, 750, 1624)} touchable={false} />}
  >
    <Loader name="loader_top" left={95} top={92} width={560} height={150} touchable={false} />
    <Loader name="loader_bottom" left={0} bottom={90} width={750} height={240} touchable={false} />
    <Foot left={0} right={0} bottom={0} />
  </Place>
);
