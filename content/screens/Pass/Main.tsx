import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  Loader,
  Picture,
  Progress,
  RoundButton,
  Row,
  SceneButton,
  Text,
  Use,
} from "../kit";

/** Height of the bar of tabs with the line of the chat above it. */
const bar = 182;
/** Height of the sheet with the current task, which comes over from the main screen. */
const sheet = 92;

/** The post at the end of each section. */
export const btn_barItem = (
  <Component width={2} height={44} controllers={{ c1: ["ahead", "passed"] }}>
    <Picture art="post" left={-21} top={0} at={{ c1: { show: "ahead" } }} />
    <Picture art="postOn" left={-21} top={0} at={{ c1: { show: "passed" } }} />
  </Component>
);

/** The damage of a blow, which flies up from the one who is hit. */
export const Lab_blood = (
  <Component
    width={200}
    height={70}
    transitions={{
      t0: {
        steps: [
          { at: 0, what: "scale", from: [0.4, 0.4], to: [1.15, 1.15], duration: 140, ease: "backOut" },
          { at: 140, what: "scale", to: [1, 1], duration: 120 },
          {
            at: 0,
            what: "place",
            from: [0, 0],
            to: [0, -90],
            relative: true,
            duration: 820,
            ease: "quadOut",
          },
          { at: 0, what: "alpha", to: 1 },
          { at: 520, what: "alpha", to: 0, duration: 300 },
        ],
      },
    }}
  >
    <Text name="title" look="title" size={56} color="#ffb648" align="center" cover />
  </Component>
);

/** The words of a boss come nearer and go back, without end. */
const nod = (target: string): TransitionData => ({
  times: -1,
  steps: [
    { at: 0, target, what: "place", to: [0, -9], relative: true, duration: 900, ease: "sineInOut" },
    { at: 900, target, what: "place", to: [0, 0], relative: true, duration: 900, ease: "sineInOut" },
  ],
});

/** The signs at the sides make room for somebody who comes up the road. */
const makeRoom: TransitionData = {
  steps: ["btn_event", "btn_map", "btn_traffic", "btn_oneKey", "btn_working"].flatMap((target, i) => {
    const away: [number, number] = [i < 2 ? -150 : 150, 0];
    return [
      { at: 0, target, what: "place", to: away, relative: true, duration: 260, ease: "quadIn" },
      { at: 1200, target, what: "place", to: [0, 0], relative: true, duration: 320, ease: "backOut" },
    ] as const;
  }),
};

/** The enemy who stands in the way. Its origin is where the feet are. */
export const Comp_spine = (
  <Component
    width={10}
    height={10}
    controllers={{ c1: ["aside", "fight", "boss"] }}
    transitions={{ t4: nod("group_talk") }}
  >
    <Component name="btn_enemy" left={0} top={0} width={1} height={1} touchable={false} />
    <Component name="btn_touch" left={-130} top={-320} width={260} height={350} opaque />
    <Component name="btn_quan" left={20} top={-110} width={1} height={1} touchable={false} />
    <Row name="group_main" left={-90} top={-282} width={300} height={200} flow="stack">
      <Column
        left={0}
        top={0}
        width={180}
        height={66}
        justify="end"
        align="center"
        at={{ c1: { show: ["fight", "boss"] } }}
      >
        <Text name="txt_bossName" look="onPicture" size={28} align="center" width={180} />
        <Progress name="progressBar" look="red" width={180} height={30} at={{ c1: { show: "fight" } }} />
      </Column>
      <Row
        name="group_talk"
        left={142}
        top={66}
        width={214}
        art="speech"
        pad={[12, 14, 24, 16]}
        height={112}
        at={{ c1: { show: ["fight", "boss"] } }}
      >
        <Text name="title" look="body" size={22} wrap valign="middle" grow={1} height={76} />
      </Row>
    </Row>
    <Component name="btn_effect" left={0} top={-110} width={1} height={1} touchable={false} />
    <Component name="btn_bossLx" left={0} top={-200} width={1} height={1} touchable={false} />
    <Component name="comp_blood" left={0} top={-130} width={1} height={1} touchable={false} />
  </Component>
);

/** A thing or somebody on the road. Its origin is on the ground. */
export const PassRoadGuest = (
  <Component width={10} height={10}>
    <Loader name="loader_box" left={0} top={0} width={150} height={150} pivot={[0.5, 1]} anchored />
    <Component name="btn_spine" left={0} top={0} width={1} height={1} />
  </Component>
);

/** The road of trade, on which the player's carriage meets people and things. */
export default (
  <Component
    panel="screen"
    width={screen.width}
    height={screen.height}
    controllers={{ c1: ["road", "boss", "end"] }}
    transitions={{ t2: makeRoom }}
    opaque
  >
    <Component name="frame" cover>
      <Component name="comp_stack" cover touchable={false} />
      <Picture art="dusk" left={0} right={0} top={0} height={150} touchable={false} />
      <Row name="group_top" left={0} right={0} top={8} justify="center">
        <Use name="Btn_Title" item="UILibFrame/title">
          {"1.初出茅廬"}
        </Use>
      </Row>
    </Component>
    <Use name="btn_bossSpine" item="Comp_spine" left={375} top={704} />
    <Use name="comp_guest" item="PassRoadGuest" left={375} top={704} touchable={false} />
    <Component name="btn_mySpine" left={375} top={984} width={1} height={1} touchable={false} />
    <Picture art="shade" left={0} right={0} bottom={bar - 50} height={290} touchable={false} />

    <Row name="group_up" flow="stack" left={0} right={0} top={0} height={430}>
      <Row left={14} right={14} top={98} gap={8}>
        <Cost name="comp_sliver" />
        <Cost name="comp_widen" />
        <Text name="txt_prog" look="number" align="center" width={64}>
          1-1
        </Text>
        <Component name="comp_barItem" grow={1} height={46}>
          <Progress name="bar_0" left={0} right={0} top={8} height={30} value={9} max={20} />
          {[1, 2, 3, 4].map((section) => (
            <Use name={`post${section}`} item="btn_barItem" left={`${section * 20}%`} top={1} />
          ))}
        </Component>
      </Row>

      <SceneButton name="btn_event" art="signEvent" title="奇遇" left={16} top={164} />
      <SceneButton name="btn_map" art="signMap" title="地圖" left={16} top={296} />
      <SceneButton name="btn_traffic" art="signCart" title="車馬" right={16} top={164} />
      <SceneButton name="btn_oneKey" art="signRun" title="一鍵" right={16} top={296} />
      <SceneButton name="btn_working" art="signRun" title="追蹤中" right={16} top={296} />
    </Row>

    <RoundButton name="btn_back" sign="back" left={18} bottom={bar + sheet + 40} scale={0.86} />
    <Column right={16} bottom={bar + 8} width={290} gap={4} align="center">
      <Row name="group_auto" height={52} justify="center" gap={8}>
        {/* The box takes taps on its word, too, which looks like a text on a picture. */}
        <CheckBox name="btn_auto" width={128} margin={[0, -78, 0, 0]} />
        <Text name="txt_auto" look="onPicture" size={28} width={70} touchable={false}>
          自動
        </Text>
      </Row>
      <Row art="caption" height={40} width={280} pad={[0, 16, 0, 6]} gap={4} at={{ c1: { show: "road" } }}>
        <Cost name="comp_cost" plain grow={1} height={42} />
        <Text name="txt_wastage" look="onDarkSmall" align="right" width={120} />
      </Row>
      <Row flow="stack" width={290} height={96}>
        <Button
          name="btn_trade"
          look="red"
          width={290}
          height={96}
          fontSize={44}
          at={{ c1: { show: "road" } }}
        >
          貿易
        </Button>
        <Button name="btn_bargain" width={290} height={96} fontSize={44} at={{ c1: { show: "boss" } }}>
          談判
        </Button>
        <Row cover justify="center" at={{ c1: { show: "end" } }}>
          <Text look="title" size={44}>
            四海已通
          </Text>
        </Row>
      </Row>
    </Column>
    <Text name="txt_money" look="onPicture" size={22} left={100} bottom={bar + sheet + 60} width={300} />
    {/* The list of tasks unrolls over what stands above it. */}
    <Component name="comp_task" left={13} bottom={bar + 8} width={404} height={sheet} />
  </Component>
);
