import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { Button, Component, Picture, Popup, RichText, Row, Shape, Text } from "../kit";
import { popIn } from "../kit/motion";
import { CaptiveName, Saying, Virtues } from "../kit/prison";

const rise: TransitionData = {
  steps: [
    { at: 0, target: "comp_table", what: "alpha", from: 0, to: 1, duration: 500 },
    {
      at: 0,
      target: "comp_table",
      what: "place",
      from: [0, 600],
      to: [0, 0],
      relative: true,
      duration: 500,
      ease: "quadOut",
    },
  ],
};

/** A captive has given in, and offers his hands. */
export default (
  <Component width={screen.width} height={screen.height} transitions={{ rise }} opaque>
    <Shape name="maskBg" fill="#120806" fillAlpha={0.74} cover />
    <Component
      name="comp_table"
      left={0}
      right={0}
      bottom={0}
      height={880}
      transitions={{ talk: popIn("img_di", 300) }}
    >
      <Picture art="shine" left={-30} top={60} width={600} height={500} touchable={false} />
      <Component name="persuadeAvator" left={60} top={70} width={420} height={460} touchable={false} />
      <Picture art="desk" left={0} right={0} top={500} bottom={0} />
      <CaptiveName left={240} top={476} />
      <Saying name="img_di" text="title" right={14} top={60} />
      <RichText
        name="txt_desc"
        look="onDark"
        size={28}
        align="center"
        left={30}
        right={30}
        top={570}
        height={44}
      />
      <Virtues across left={30} right={30} top={630} height={58} />
      <Row left={0} right={0} bottom={40} justify="center" gap={24}>
        <Button name="btn_cancel" look="paper" width={230}>
          去淘金坊
        </Button>
        <Button name="btn_confirm" width={230}>
          收下
        </Button>
      </Row>
    </Component>
  </Component>
);

/** A captive has been lost for good. */
export const PrisonDeadView = (
  <Popup width={560} gap={24}>
    <Component name="comp_soul" height={170} touchable={false} />
    <Text name="txt_desc" look="body" align="center" wrap height={44} />
    <Row justify="center">
      <Button name="btn_ok">確定</Button>
    </Row>
  </Popup>
);
