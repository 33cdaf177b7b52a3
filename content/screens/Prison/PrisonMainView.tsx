import type { TransitionData } from "../../../src/platform/kit/format";
import { above } from "../../art/places/jail";
import {
  Button,
  Column,
  Component,
  Foot,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  Row,
  Scene,
  SceneButton,
  Spring,
  Text,
  Use,
} from "../kit";

interface Spot {
  name: string;
  /** Where the feet are, on a screen of the usual height. */
  x: number;
  y: number;
}

/** What has just been built drops into its place. */
const land: TransitionData = {
  steps: [
    {
      at: 0,
      target: "icon",
      what: "place",
      from: [0, -90],
      to: [0, 0],
      relative: true,
      duration: 420,
      ease: "backOut",
    },
    { at: 0, target: "icon", what: "alpha", from: 0, to: 1, duration: 120 },
  ],
};

/** A building of the yard. */
const Thing = ({ name, x, y }: Spot) => (
  <Component
    name={name}
    as="button"
    left={x - 80}
    top={y - 226}
    width={180}
    height={260}
    transitions={{ land }}
    visible={false}
  >
    <Loader name="icon" cover pivot={[0.44, 0.87]} touchable={false} />
    <Component name="body" left={30} top={96} width={100} height={134} opaque />
  </Component>
);

/** The speech bubble bobs a little. */
const bob: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [
    {
      at: 0,
      target: "speech",
      what: "place",
      from: [0, 0],
      to: [0, -4],
      relative: true,
      duration: 900,
      ease: "sineInOut",
    },
    {
      at: 900,
      target: "speech",
      what: "place",
      to: [0, 0],
      relative: true,
      duration: 900,
      ease: "sineInOut",
    },
  ],
};

/** A guard's bubble and the area that can be tapped; the view adds the man himself. */
export const guard = (
  <Component width={120} height={190}>
    <Component name="btn_avator" as="button" left={60} top={180} width={0} height={0} />
    <Component
      name="qipaoGroup"
      left={-20}
      top={-76}
      width={160}
      height={84}
      transitions={{ bob }}
      visible={false}
    >
      {/* Covers the man, so that he can be tapped. */}
      <Component left={20} top={84} width={120} height={180} opaque />
      <Component name="speech" left={0} top={0} width={160} height={84}>
        <Picture art="speech" cover />
        <Text name="title" look="song" size={24} align="center" left={10} right={10} top={10} height={44} />
      </Component>
    </Component>
  </Component>
);
const Guard = ({ name, x, y }: Spot) => <Use name={name} item="guard" left={x - 60} top={y - 180} />;

/** The latest captive looks out of the cage. */
const Cage = ({ name, x, y }: Spot) => (
  <Component
    name={name}
    left={x - 90}
    top={y - 130}
    width={270}
    height={196}
    touchable={false}
    visible={false}
  >
    <Loader art="resource/assets/image/place/jailCageBack.png" cover />
    <MaskShape name="inside" left={18} top={-130} width={144} height={254} />
    <Loader name="loader_captive" left={-8} top={-112} width={184} height={295} mask="inside" />
    <Loader art="resource/assets/image/place/jailCageFront.png" cover />
  </Component>
);

/** The buildings, guards and captives of the yard, placed for a screen of the usual height. */
export const Scene_Prison = (
  <Component width={750} height={1334}>
    <Component name="btn_prison" as="button" width={226} height={62} left={322} top={608} opaque>
      {/* The prison itself. Buildings before it lie above it, so they get their taps first. */}
      <Component left={-150} right={-76} top={-490} bottom={62} opaque />
      <Row left={6} right={0} top={0} height={60} art="signBoard" pad={[0, 20, 8, 66]}>
        <Text name="txt_num" look="number" size={26} color="#ffeec2" grow={1} />
      </Row>
      <Picture art="boardCells" left={0} top={-6} width={62} height={62} />
      <RedPoint right={-6} top={-12} />
    </Component>
    <Thing name="btn_bell" x={572} y={528} />
    <Thing name="btn_top_1" x={187} y={486} />
    <Thing name="btn_top_2" x={292} y={509} />
    <Thing name="btn_top_3" x={496} y={588} />
    <Thing name="btn_left_role" x={150} y={600} />
    <Thing name="btn_left_door" x={37} y={684} />
    <Thing name="btn_right_role" x={279} y={696} />
    <Thing name="btn_right_door" x={166} y={781} />
    <Guard name="person0" x={611} y={801} />
    <Guard name="person2" x={80} y={975} />
    <Guard name="person1" x={334} y={990} />
    <Cage name="comp_cage" x={620} y={1050} />
  </Component>
);

/** The courtyard of the prison. */
export default (
  <Place
    title="大牢"
    tint="Ash"
    scene={
      <Scene name="jail" stands="50%" foot={667 + above}>
        <Use name="scenePrison" item="Scene_Prison" left={0} top={-667} />
      </Scene>
    }
  >
    <Column left={10} top={104} gap={4}>
      <SceneButton name="btn_log" art="jailLog" title="日誌" />
      <SceneButton name="btn_hostage" art="jailRansom" title="贖人" />
    </Column>
    <Column right={10} top={104} gap={4}>
      <SceneButton name="btn_build" art="jailBuild" title="修葺" />
      <SceneButton name="btn_achievement" art="jailFame" title="成就" />
    </Column>
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Button name="btn_zz" look="paper" width={172} height={80}>
        商戰
      </Button>
      <Button name="btn_enter" width={246} height={98} fontSize={36}>
        進入
      </Button>
    </Foot>
  </Place>
);
