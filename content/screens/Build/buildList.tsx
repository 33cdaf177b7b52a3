import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  CostButton,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  Popup,
  RichText,
  RoundButton,
  Row,
  Scene,
  SeatList,
  Text,
} from "../kit";
import { breathe } from "../kit/motion";

const built = { c_buildState: { show: "built" } };

/** A kind of business: what the player has of it, or what it costs. */
export const btn_build = (
  <Component
    as="button"
    width={222}
    height={246}
    controllers={{ c_buildState: ["built", "none"] }}
    transitions={{ t1: { ...breathe("buildLoad", 1.05), autoPlay: false } }}
  >
    <Picture art="card" cover />
    <Loader
      name="buildLoad"
      left={21}
      top={10}
      width={180}
      height={140}
      fit="contain"
      pivot={[0.5, 0.5]}
      at={{ c_buildState: { grayed: { none: true } } }}
    />
    <Text name="txt_buildName" look="song" left={16} width={120} top={156} height={36} />
    <Text
      name="txt_buildLv"
      look="good"
      align="right"
      right={16}
      width={80}
      top={156}
      height={36}
      at={built}
    />
    <Row left={16} right={16} top={196} height={36} gap={6} at={built}>
      <Picture art="LD_DJ_qunzhong" width={40} height={30} />
      <Text name="txt_buildPerson" look="small" grow={1} />
    </Row>
    <Row left={16} right={16} top={196} height={36} gap={6} at={{ c_buildState: { show: "none" } }}>
      <Text look="small" width={70}>
        圖紙
      </Text>
      <Text name="txt_costMoney" look="song" grow={1} />
    </Row>
    <Row name="group_builded" right={6} top={6} width={92} height={36} art="caption" center>
      <Text look="onDarkSmall" fit="both">
        下一座
      </Text>
    </Row>
  </Component>
);

const edge = "42%";

/** All businesses at a glance, before the bank. */
export const Scene_Build = (
  <Place title="產 業 " tint="Leaf" scene={<Scene name="moneyHouse" height={640} stands={edge} />}>
    <Row left={0} right={0} top={edge} height={0}>
      <Component as="button" name="btn_bank" left={215} top={-310} width={320} height={290}>
        <Loader name="bgLoad" cover fit="contain" />
      </Component>
      <Button name="btn_UpBank" look="jade" small width={170} right={16} top={-110}>
        擴建錢莊
      </Button>
    </Row>
    <Desk edge={edge} gap={0}>
      <List
        name="group_build"
        item="btn_build"
        layout="flowAcross"
        columns={3}
        scroll="vertical"
        align="center"
        gap={[8, 8]}
        grow={1}
      />
    </Desk>
  </Place>
);

/** What it takes to build the first building of a kind. */
export const CreateBuildView = (
  <Popup title="建造" width={620} gap={14} controllers={{ c_canbuild: ["open", "closed"] }}>
    <Row height={240} art="inset" justify="center">
      <Loader name="loadBuild" width={280} height={226} fit="contain" />
    </Row>
    <Row height={40}>
      <Text name="txt_name" look="heading" grow={1} />
      <Text name="txt_getMoney" look="good" align="right" width={200} />
    </Row>
    <RichText name="txt_desc" look="small" height={64} />
    <Row art="card" height={64} pad={[0, 20]} gap={10}>
      <Text look="small" width={110}>
        解鎖條件
      </Text>
      <RichText name="txt_condition" look="song" size={22} height={34} grow={1} />
    </Row>
    <Row height={50} justify="center">
      <Cost name="costCom" plain />
    </Row>
    <Row height={92} justify="center">
      <Button name="btn_create" at={{ c_canbuild: { show: "open" } }}>
        建造
      </Button>
      <Row cover justify="center" at={{ c_canbuild: { show: "closed" } }}>
        <Button name="btn_goto" look="jade">
          前往
        </Button>
      </Row>
    </Row>
  </Popup>
);

const income = (label: string, name: string) => (
  <Row height={38}>
    <Text look="small" grow={1}>
      {label}
    </Text>
    <Text name={name} look="good" align="right" width={240} />
  </Row>
);

/** All shops of a kind: who works there, and their next level. */
export const BuildView = (
  <Popup
    title=""
    width={660}
    gap={8}
    controllers={{ c_fullLvl: ["rising", "full"], c_zhaomu: ["room", "full"] }}
  >
    <Row height={188} art="inset">
      <MaskShape name="window" left={6} right={6} top={6} bottom={6} radius={10} />
      <Loader name="bgLoad" left={6} right={6} top={6} bottom={6} fit="cover" mask="window" />
      <Loader name="loadBuild" fit="contain" valign="bottom" left={80} width={300} top={10} bottom={12} />
      <Loader name="typeLoader" left={16} top={12} width={64} height={64} />
      <RoundButton name="btn_tip" sign="help" right={16} top={12} />
      <Row width={210} right={16} bottom={16} height={52} art="caption" center>
        <Text name="txt_all" look="number" size={32} color="#ffe48a" align="center" grow={1} />
      </Row>
    </Row>
    <Column art="card" pad={[10, 22]} gap={0}>
      {income("夥計", "txt_person")}
      {income("店鋪收益", "txt_money1")}
      {income("英雄收益", "txt_money2")}
      {income("產業倍率", "txt_money3")}
    </Column>
    <SeatList name="weirenList" scroll="none" gap={4} height={126} align="center" />
    <Row height={50} justify="center">
      <CheckBox name="btn_Multiple" at={{ c_zhaomu: { show: "room" } }}>
        招募十名
      </CheckBox>
      <Row cover center at={{ c_zhaomu: { show: "full" } }}>
        <Text look="small" fit="both">
          夥計已滿，擴建或合併後可再招募
        </Text>
      </Row>
    </Row>
    <Row height={112} gap={16} justify="center">
      <CostButton
        name="btn_up"
        look="jade"
        width={270}
        at={{ c_fullLvl: { show: "rising" }, c_zhaomu: { move: { full: [143, 0] } } }}
      >
        升級
      </CostButton>
      <CostButton
        name="btn_zhaomu"
        width={270}
        at={{ c_zhaomu: { show: "room" }, c_fullLvl: { move: { full: [-143, 0] } } }}
      >
        招募
      </CostButton>
    </Row>
    <Text name="txt_up" look="small" align="center" height={30} />
  </Popup>
);

/** A building whose level follows that of its owner. */
export const SpecialBuildView = (
  <Popup title="" width={620} gap={14}>
    <Row height={250} art="inset" justify="center">
      <Loader name="bgLoad" width={280} height={236} fit="contain" />
      <Text name="txt_buildLv" look="heading" align="right" right={24} top={14} width={120} />
    </Row>
    <Row art="card" height={64} pad={[0, 20]} gap={10}>
      <Text name="txt_buildEff" look="song" grow={1} />
      <RoundButton name="btn_tips" sign="help" />
    </Row>
    <Text name="txt_uplvlCondtion" look="small" align="center" height={36} />
    <Row height={92} justify="center">
      <Button name="btn_build">升級</Button>
    </Row>
  </Popup>
);
