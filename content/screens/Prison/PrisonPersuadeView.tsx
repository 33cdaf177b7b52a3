import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  Component,
  Cost,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  Spring,
  Stand,
  Text,
  Use,
} from "../kit";
import { popIn } from "../kit/motion";
import { CaptiveName, Saying, Virtues } from "../kit/prison";

const DESK = 560;

const t0: TransitionData = {
  steps: [
    {
      at: 0,
      what: "place",
      from: [0, screen.tall],
      to: [0, 0],
      relative: true,
      duration: 260,
      ease: "quadOut",
    },
  ],
};

/** A way to persuade, and what it costs. */
export const persuadeItem = (
  <Component as="button" width={226} height={104} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="row" cover at={{ button: { show: "up" } }} />
    <Picture art="rowOn" cover at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={8} top={10} width={78} height={78} />
    <Text name="title" look="song" size={26} left={90} top={14} width={124} height={34}>
      曉之以理
    </Text>
    <Cost plain name="cost" left={80} top={48} width={112} scale={0.84} touchable={false} />
    <Text name="txt_free" look="good" size={22} left={90} top={50} width={100} height={32}>
      免費
    </Text>
    <RoundButton name="btn_tip" sign="help" right={6} bottom={12} width={40} height={40} />
  </Component>
);

const tip = { art: "tooltip", width: 470, touchable: false } as const;

export const PrisonAttrTipsView = (
  <Component {...tip} height={110} pad={[14, 26]} center>
    <Text name="txt_1" look="onDark" size={24} wrap align="center" width={410} height={76} />
  </Component>
);

export const PrisonSpTipsView = (
  <Component {...tip} height={110} pad={[14, 26]} center>
    <Text name="txt_desc" look="onDark" size={24} wrap align="center" width={410} height={76} />
  </Component>
);

export const PrisonPersuadeTipsView = (
  <Component {...tip} height={120}>
    <Text
      name="txt_name"
      look="songDark"
      size={28}
      align="center"
      left={20}
      right={20}
      top={16}
      height={36}
    />
    <Text name="txt_desc" look="onDark" size={24} align="center" left={20} right={20} top={60} height={36} />
  </Component>
);

/** A captive in his cell, whom the player tries to persuade. */
export default (
  <Place
    title="勸降"
    tint="Leaf"
    transitions={{ t0, talk: popIn("talk_group", 300) }}
    scene={[
      <Scene name="prisonCell" height={1100} above={DESK} foot={24} />,
      <Stand above={DESK} soles={10} />,
    ]}
  >
    <Component name="persuadeEff" left={375} bottom={DESK + 250} width={1} height={1} touchable={false} />
    <CaptiveName left={10} top={112}>
      <Loader name="loader_quality" fit="none" left={8} top={70} width={90} height={36} />
      <Text name="txt_oldName" look="onPicture" size={22} left={16} top={110} width={260} height={32}>
        原主人:沈萬三
      </Text>
    </CaptiveName>
    <Saying name="talk_group" text="txt_talk" right={6} top={150} width={304} />
    <Desk
      height={DESK}
      pad={[20, 20, 0, 20]}
      gap={12}
      foot={[
        <Spring />,
        <Button name="btn_suoyao" look="paper" width={200}>
          索要贖金
        </Button>,
        <Button name="btn_quanxiang" width={260}>
          勸降
        </Button>,
      ]}
    >
      <Row gap={10} height={44}>
        <Use name="pro_spirit" item="UILibNew/progress_red" grow={1} height={36} />
        <RoundButton name="btn_tipSp" sign="help" width={44} height={44} />
      </Row>
      <Row gap={10} height={58}>
        <Virtues across grow={1} />
        <RoundButton name="btn_attrTips" sign="help" width={44} height={44} />
      </Row>
      <List
        name="list"
        item="persuadeItem"
        layout="flowAcross"
        columns={3}
        selection="single"
        gap={[16, 12]}
        height={220}
      />
      <Row height={44} justify="center" gap={12}>
        <Text name="txt_count" look="onDarkSmall" align="center" width={300}>
          使用次數：10/10
        </Text>
        <RoundButton name="btn_add" sign="plus" width={44} height={44} />
      </Row>
    </Desk>
  </Place>
);
