import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  CheckBox,
  Column,
  Component,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  RoundButton,
  Row,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";
import { CELLS, Virtues } from "../kit/prison";

const t0: TransitionData = {
  steps: [
    {
      at: 0,
      what: "place",
      from: [0, CELLS + 60],
      to: [0, 0],
      duration: 240,
      ease: "quadOut",
    },
  ],
};

const taken = { c1: { show: "taken" } };
const empty = { c1: { show: "empty" } };

export const virtueBar = (
  <Component as="progress" width={130} height={26}>
    <Picture art="progressTrack" cover />
    <Picture name="bar" art="progressJade" left={3} right={3} top={3} bottom={3} />
    <Text name="title" look="number" size={22} align="center" left={10} right={10} top={0} bottom={0} />
  </Component>
);

/** A cell, with the captive behind its bars. */
export const cellItem = (
  <Component as="button" width={222} height={488} controllers={{ c1: ["taken", "empty"] }} opaque>
    <Picture art="rowDark" cover />
    <Component name="comp_cell" left={3} top={4} width={216} height={250} touchable={false}>
      <MaskShape name="round" left={5} right={5} top={5} bottom={5} radius={12} />
      <Loader
        name="loader_place"
        art="resource/assets/image/place/prisonCell.png"
        left={-92}
        top={-336}
        width={400}
        height={587}
        mask="round"
      />
      <Component name="persuadeAvator" left={0} right={0} top={44} bottom={16} />
      <Picture art="cellBars" left={0} top={0} mask="round" />
      <Loader name="qualityBgkuang" art="JY_jianyu_mukuaihui" fit="stretch" cover />
    </Component>
    <Column left={12} right={12} top={256} gap={6} at={taken}>
      <Text name="txt_powName" look="songDark" size={28} align="center" height={36}>
        李文彬
      </Text>
      <Use name="pro_spirit" item="UILibNew/progress_red" width={198} height={28} />
      <Virtues />
    </Column>
    <Text look="onDarkSmall" align="center" left={0} right={0} top={330} height={40} at={empty}>
      空牢房
    </Text>
    <Row name="img_new" art="chip" right={6} top={8} width={52} height={34} center touchable={false}>
      <Text look="number" size={22} color="#ffe08a" fit="both">
        新
      </Text>
    </Row>
    <CheckBox name="btn_sel" left={12} top={12} touchable={false} />
  </Component>
);

/** All cells, three at a time. */
export default (
  <Component width={screen.width} height={screen.height} transitions={{ t0 }}>
    <Desk
      height={CELLS}
      pad={[12, 24, 0, 24]}
      head={[
        <Spring />,
        <Stack width={330}>
          <Row art="title" left={0} right={0} top={-11} height={92} center pad={[0, 0, 10, 0]}>
            <Text name="txt_cells" look="title" size={34} fit="both">
              牢房:3/8
            </Text>
          </Row>
        </Stack>,
        <Spring />,
      ]}
      foot={
        <Stack grow={1} height={86}>
          <Button name="btn_cancel" look="paper" width={180} right={256} top={0}>
            取消
          </Button>
          <Button name="btn_batch" look="paper" width={240} right={0} top={0}>
            多選索贖
          </Button>
          <Button name="btn_batchHostage" width={240} right={0} top={0}>
            索要贖金
          </Button>
          <Button name="btn_goto" width={240} right={0} top={0}>
            前往商戰
          </Button>
        </Stack>
      }
    >
      <List
        name="list"
        item="cellItem"
        layout="row"
        virtual
        scroll="horizontal"
        selection="none"
        gap={18}
        grow={1}
      />
    </Desk>
    <RoundButton name="btn_left" sign="previous" left={0} bottom={462} />
    <RoundButton name="btn_right" sign="next" right={0} bottom={462} />
  </Component>
);
