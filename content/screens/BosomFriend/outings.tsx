import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  Column,
  Component,
  CostButton,
  inScene,
  Loader,
  Popup,
  placeArt,
  RoundButton,
  Row,
  Shape,
  Stack,
  Text,
  Vignette,
} from "../kit";

const { width, height } = screen;
const painted = { cover: true, fit: "cover", touchable: false } as const;

interface WayProps {
  number: 0 | 1;
  title: string;
  about: string;
  place: string;
  view: [number, number, number, number];
}

/** A place to go to, and before it the friend who would come along. */
const Way = ({ number, title, about, ...picture }: WayProps) => (
  <Column grow={1} align="center" gap={12}>
    <Stack width={292} height={368}>
      <Vignette {...picture} name={`comp_way${number}`} holder="comp_friend" width={292} height={368} />
      <RoundButton name={`btn_tip${number}`} sign="help" right={8} top={10} />
    </Stack>
    <Text look="small" align="center" width={292}>
      {about}
    </Text>
    <CostButton name={`btn_play${number}`}>{title}</CostButton>
  </Column>
);

/** Lets the player choose where to go with a friend. */
export const BosomPlay = (
  <Popup title="同遊" width={710} gap={0} pad={[76, 40, 40, 40]}>
    <Row gap={26} align="start">
      <Way number={0} title="遠足" about="上山看花" place="blossomHill" view={[-230, -700, 750, 1624]} />
      <Way number={1} title="遊湖" about="泛舟賞燈" place="lampLake" view={[-230, -470, 750, 1624]} />
    </Row>
    <Component name="comp_catcher" left={-400} right={-400} top={-800} bottom={-800} opaque />
    <Row name="group_tip" left={85} top={0} width={540} height={76} art="tooltip" center pad={[0, 20]}>
      <Text name="txt_tip" look="onDark" size={24} align="center" grow={1} />
    </Row>
  </Popup>
);

const sway: TransitionData = {
  times: -1,
  steps: [
    { at: 0, target: "comp_party", what: "rotation", from: -1.4, to: 1.4, duration: 1600, ease: "sineInOut" },
    { at: 1600, target: "comp_party", what: "rotation", to: -1.4, duration: 1600, ease: "sineInOut" },
  ],
};

/** On the way: up the hill, or out on the lake in a boat that rocks. */
export const BosomPlayStart = (
  <Component
    panel="screen"
    width={width}
    height={height}
    opaque
    clip
    controllers={{ where: ["hill", "lake"] }}
    transitions={{ sway }}
  >
    <Shape fill="#3a3a88" cover />
    <Loader
      name="loader_place"
      art={placeArt("blossomHill")}
      {...painted}
      at={{ where: { icon: { lake: placeArt("lampLake") } } }}
    />
    <Component name="comp_party" {...inScene(15, 600, 720, 560)} pivot={[0.5, 0.9]} touchable={false}>
      <Component name="comp_own" left={130} top={0} width={230} height={450} />
      <Component name="comp_friend" left={360} top={0} width={230} height={450} />
      <Loader name="img_boat" art={placeArt("pleasureBoat")} left={0} top={230} width={720} height={330} />
    </Component>
    <Component name="comp_effect" {...inScene(375, 700, 1, 1)} touchable={false} />
  </Component>
);

/** Shows a newborn child, or twins. */
export const BosomGetPupil = (
  <Component panel="screen" width={width} height={height} opaque clip controllers={{ c1: ["one", "twins"] }}>
    <Shape fill="#4a1424" cover />
    <Loader art={placeArt("nursery")} {...painted} />
    <Component name="comp_effect" {...inScene(375, 760, 1, 1)} touchable={false} />
    <Component name="comp_pupil" {...inScene(75, 360, 600, 690)} touchable={false} />
    <Row {...inScene(115, 1072, 520, 96)} art="title" center pad={[0, 0, 8, 0]} touchable={false}>
      <Text look="title" align="center" width={380} at={{ c1: { text: { twins: "喜得雙生" } } }}>
        喜得後裔
      </Text>
    </Row>
    <Row {...inScene(115, 1159, 520, 46)} center gap={14} touchable={false}>
      <Stack width={110} height={44}>
        <Loader name="loader_quality" fit="stretch" cover />
        <Text
          name="txt_quality"
          look="number"
          size={22}
          align="center"
          left={8}
          right={8}
          top={6}
          height={28}
        />
      </Stack>
      <Text name="txt_parent" look="onDark" fit="both">
        挚亲:林婉清
      </Text>
    </Row>
    <Row left={0} right={0} bottom={12} justify="center" gap={40}>
      <Button name="btn_ok" look="paper" width={240}>
        知道了
      </Button>
      <Button name="btn_go" width={260}>
        前往培養
      </Button>
    </Row>
  </Component>
);
