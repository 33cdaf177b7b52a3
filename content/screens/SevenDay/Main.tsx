import { screen } from "../../art/look";
import {
  Chest,
  Column,
  Component,
  Cost,
  CostButton,
  Foot,
  List,
  Loader,
  Picture,
  Place,
  Progress,
  RedPoint,
  Row,
  Scene,
  Spring,
  Tabs,
  TargetActs,
  Text,
} from "../kit";

/** One storey of the tower of days; its roof lies over the balcony of the next one. */
export const dayTab = (
  <Component as="button" width={214} height={138} controllers={{ state: ["open", "chosen", "locked"] }}>
    <Picture art="storey" left={0} top={0} at={{ state: { show: "open" } }} />
    <Picture art="storeyOn" left={0} top={0} at={{ state: { show: "chosen" } }} />
    <Picture art="storeyLocked" left={0} top={0} at={{ state: { show: "locked" } }} />
    <Text
      name="title"
      look="heading"
      size={30}
      align="center"
      left={0}
      right={0}
      top={64}
      height={44}
      at={{ state: { color: { locked: "#a9b4e0" } } }}
    />
    <Picture art="lock" left={150} top={46} width={30} height={34} at={{ state: { show: "locked" } }} />
    <Picture art="pointer" left={198} top={66} at={{ state: { show: "chosen" } }} />
    <RedPoint right={28} top={38} />
  </Component>
);

/** A task, narrower than elsewhere: `showTarget` fills it. */
export const SevenDayWelfareItem = (
  <Component width={476} height={196} controllers={{ state: ["doing", "complete", "end"] }}>
    <Picture art="row" cover at={{ state: { show: ["doing", "end"] } }} />
    <Picture art="rowMine" cover at={{ state: { show: "complete" } }} />
    <Column cover pad={[12, 22, 14, 26]} gap={6} at={{ state: { alpha: { end: 0.74 } } }}>
      <Text name="txt_desc" look="song" height={38} />
      <Progress name="pro_bar" look="jade" width="100%" />
      <Row grow={1}>
        <List name="list_reward" item="UILibNew/GridItem_row" layout="row" gap={12} width={172} height={80} />
        <Spring />
        <TargetActs />
      </Row>
    </Column>
  </Component>
);

/** The pack on sale on one of the days. */
export const SevenLimitBuyItem = (
  <Component width={476} height={350} art="card" controllers={{ state: ["onSale", "soldOut"] }}>
    <Picture
      art="chestShine"
      left={135}
      top={-36}
      width={206}
      height={187}
      at={{ state: { show: "onSale" } }}
    />
    <Picture art="chest3" left={178} top={4} at={{ state: { show: "onSale" } }} />
    <Picture art="chestOpen3" left={178} top={4} at={{ state: { show: "soldOut" } }} />
    <Text
      name="txt_name"
      look="heading"
      size={30}
      align="center"
      left={20}
      right={20}
      top={118}
      height={42}
    />
    <Row left={20} right={20} top={160} height={80} justify="center">
      <List name="list_reward" item="UILibNew/GridItem_row" layout="row" gap={16} width={272} height={80} />
    </Row>
    <Text
      name="txt_limit"
      look="small"
      left={30}
      top={272}
      width={160}
      height={36}
      at={{ state: { show: "onSale" } }}
    />
    <CostButton name="btn_buy" right={24} top={242} width={240} at={{ state: { show: "onSale" } }}>
      購買
    </CostButton>
    <Row left={0} right={0} top={258} height={70} gap={10} center at={{ state: { show: "soldOut" } }}>
      <Picture art="stampOver" width={64} height={64} />
      <Text look="song">已售罄</Text>
    </Row>
  </Component>
);

const inTray = { left: 22, right: 22, top: 22, bottom: 24 };
const spire = 90;
/** Height of the tower, with the balcony of its lowest storey. */
const tower = spire + 7 * 138 + 10;

/** Seven days of tasks and packs: the storeys of a tower under sky lanterns. */
export default (
  <Place title="七日登入" tint="Dusk" scene={<Scene name="evening" stands={0} foot={screen.tall} />}>
    <Row right={20} top={108} width={262} height={44} art="caption" justify="center">
      <Text name="txt_time" look="onDarkSmall" color="#fff1cf" align="center" grow={1} />
    </Row>
    <Row left={248} top={150} height={60} gap={8}>
      <Loader art="resource/assets/image/itemIcon/1030.png" width={56} height={56} />
      <Text name="txt_active" look="onPicture" size={44} color="#ffe08a" width={140}>
        0
      </Text>
    </Row>
    <Progress name="pro_active" left={248} top={338} width={448} />
    {[1, 2, 3, 4].map((grade) => (
      <Chest name={`btn_box${grade}`} grade={grade} left={142 + 105 * grade} top={222} width={112} gap={44} />
    ))}
    <Component
      name="comp_tray"
      left={222}
      right={8}
      top={558}
      bottom={126}
      controllers={{ page: ["tasks", "pack"] }}
    >
      <Tabs
        controller="page"
        tabs={{ btn_task: "任務", btn_gift: "禮包" }}
        left={20}
        top={-58}
        width={320}
        height={70}
      />
      <Picture art="tray" cover />
      <List
        name="list_task"
        item="SevenDayWelfareItem"
        gap={4}
        {...inTray}
        virtual
        scroll="vertical"
        at={{ page: { show: "tasks" } }}
      />
      <List
        name="list_pack"
        item="SevenLimitBuyItem"
        {...inTray}
        scroll="vertical"
        valign="middle"
        at={{ page: { show: "pack" } }}
      />
    </Component>
    <Component
      as="scroll"
      name="comp_tower"
      options={{ scroll: "vertical", bounce: false }}
      left={4}
      width={240}
      bottom={112}
      height={tower}
    >
      <Picture art="spire" left={0} top={0} />
      <List name="list_day" item="dayTab" left={0} top={spire} width={240} height={tower - spire} />
    </Component>
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Cost name="btn_res" add />
    </Foot>
  </Place>
);
