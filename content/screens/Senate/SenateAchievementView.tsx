import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Component,
  DeedsDesk,
  Loader,
  Picture,
  Place,
  RedPoint,
  Scene,
  Shape,
  TargetRow,
  Text,
} from "../kit";

/** Height of the desk with the three deeds of a tier. */
const DESK = 504;

const [STATUE, LABEL] = [405, 66];

/** A founder of the senate for each tier; light falls on the chosen one. */
export const tierTab = (
  <Component as="button" width={204} height={STATUE + LABEL} controllers={{ button: ["up", "selected"] }}>
    <Picture
      art="shine"
      left={-78}
      top={-14}
      width={360}
      height={400}
      at={{ button: { show: "selected" } }}
      touchable={false}
    />
    <Loader name="icon" fit="contain" valign="bottom" left={-36} top={0} width={276} height={STATUE} />
    <Picture art="choice" left={26} right={26} bottom={0} height={76} at={{ button: { show: "up" } }} />
    <Picture
      art="choiceOn"
      left={26}
      right={26}
      bottom={0}
      height={76}
      at={{ button: { show: "selected" } }}
    />
    <Text
      name="title"
      look="songDark"
      align="center"
      left={30}
      right={30}
      bottom={20}
      height={48}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={24} top={STATUE - 14} />
  </Component>
);

/** The text of a reward trembles while it can be claimed. */
const t_shake: TransitionData = {
  times: -1,
  steps: [
    ...[4, -4, 4, -4, 0].map((x, i) => ({
      at: i * 60,
      target: "txt_desc",
      what: "place" as const,
      to: [x, 0] as [number, number],
      relative: true,
      duration: 60,
    })),
    { at: 1500, target: "txt_desc", what: "place", to: [0, 0], relative: true },
  ],
};

export const achievementItem = <TargetRow transitions={{ t_shake }} />;

/** How often the player was elected, and how far the fame of it reaches. */
export default (
  <Place
    title="元老成就"
    scene={
      <Scene name="senateHall" above={DESK} foot={877}>
        <Picture name="pointImg" art="gleam" left={325} top={-452} width={100} height={100} />
      </Scene>
    }
  >
    <Shape name="line" fill="#ffe9a8" left={0} top={0} width={100} height={4} touchable={false} />
    <DeedsDesk height={DESK} tab="tierTab" tabHeight={STATUE + LABEL} />
  </Place>
);
