import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Button,
  Component,
  Cost,
  Desk,
  Place,
  RoundButton,
  Row,
  Scene,
  Spring,
  Stack,
  Stand,
  Text,
} from "../kit";
import { SenatorName, SenatorTitle } from "../kit/senate";

const DESK = 318;

const someone = { c2: { show: "senator" } };
const nobody = { c2: { show: "nobody" } };

/** The name appears when the next person is introduced. */
const t0: TransitionData = {
  steps: [
    { at: 0, target: "comp_name", what: "alpha", from: 0, to: 1, duration: 200 },
    { at: 0, target: "comp_name", what: "scale", from: [0.6, 1], to: [1, 1], duration: 300, ease: "backOut" },
  ],
};

/** One seat of the senate, and the player who has just been given it. */
export default (
  <Place
    title="元老"
    controllers={{ c1: ["open", "done"], c2: ["asking", "nobody", "senator"] }}
    transitions={{ t0 }}
    scene={[<Scene name="senateSeat" above={DESK} foot={DESK} />, <Stand above={DESK} soles={76} />]}
  >
    <Component name="btn_slide" left={0} right={0} top={95} bottom={DESK} opaque />
    <SenatorTitle left={235} top={112} />
    <RoundButton name="btn_left" sign="previous" left={18} bottom={DESK + 330} />
    <RoundButton name="btn_right" sign="next" right={18} bottom={DESK + 330} />
    <Desk
      height={DESK}
      pad={[66, 24, 0, 24]}
      foot={[
        <Spring />,
        <Button name="btn_yuanlaopu" look="paper" width={200}>
          元老譜
        </Button>,
        <Stack width={240} height={98}>
          <Button name="btn_mobai" cover at={{ c1: { grayed: { done: true }, text: { done: "已膜拜" } } }}>
            膜拜
          </Button>
        </Stack>,
      ]}
    >
      <Row justify="center" gap={14} height={64} at={someone}>
        <Text look="onDarkSmall" fit="both">
          膜拜可得
        </Text>
        <Cost name="mobaiAward" />
      </Row>
      <Text look="onDark" align="center" left={0} right={0} top={62} height={44} at={nobody}>
        近日無人當選，此座虛位以待。
      </Text>
    </Desk>
    <SenatorName left={115} bottom={DESK - 52} at={someone}>
      <Text name="txt_service" look="onDarkSmall" align="center" height={28} />
    </SenatorName>
  </Place>
);
