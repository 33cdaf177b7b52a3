import { ramps } from "../../art/look";
import { Button, Component, List, Picture, Popup, Row, Shape, Stack, Text } from "../kit";

/** Distance from line to line. */
const LINE = 48;
/** The empty space between two lines of text of the usual size. */
const SPACE = 16.8;
/** How much longer the paper is when no gift comes with the letter. */
const MORE = 3 * LINE;
const WIDTH = 560;
const lower = { c2: { move: { none: [0, MORE] as [number, number] } } };
const longer = (width: number, height: number) => ({
  c2: { size: { none: [width, height + MORE] as [number, number] } },
});

const Rule = ({ index, only }: { index: number; only?: boolean }) => (
  <Shape
    fill={ramps.cinnabar[1]}
    fillAlpha={0.3}
    left={30}
    width={WIDTH - 60}
    top={62 + index * LINE}
    height={1.5}
    at={only ? { c2: { show: "none" } } : undefined}
  />
);

/** A letter on ruled paper, out of its envelope; its gifts lie on a band of silk. */
export default (
  <Popup
    title=""
    close="btn_closeView"
    width={660}
    height={800}
    pad={[66, 40, 46, 40]}
    gap={0}
    controllers={{ c1: ["open", "taken", "read"], c2: ["many", "few", "none"] }}
  >
    <Text
      name="txt_title"
      look="title"
      size={34}
      align="center"
      left={170}
      width={320}
      top={-28}
      height={62}
    />
    <Stack height={410}>
      <Picture art="letterPaper" left={10} top={0} width={WIDTH} height={410} at={longer(WIDTH, 410)} />
      {Array.from({ length: 9 }, (_, index) => (
        <Rule index={index} only={index > 5} />
      ))}
      <Component
        as="scroll"
        options={{ scroll: "vertical", margin: [0, 0, 0, SPACE] }}
        name="comp_des"
        left={44}
        width={492}
        top={22}
        height={6 * LINE}
        at={longer(492, 6 * LINE)}
      >
        <Text name="title" wrap lineSpacing={SPACE} valign="top" fit="height" left={0} right={0} top={0} />
      </Component>
      <Text name="txt_sender" look="song" left={44} top={340} width={250} height={40} at={lower} />
      <Text
        name="txt_time"
        look="small"
        align="right"
        left={296}
        top={342}
        width={156}
        height={34}
        at={lower}
      />
      <Picture name="img_seal" art="waxSeal" left={464} top={310} touchable={false} at={lower} />
    </Stack>
    <Stack height={140} margin={[12, -18, 0, -18]} at={{ c2: { show: ["many", "few"] } }}>
      <Picture art="silk" cover />
      <List
        name="list"
        item="UILibNew/GridItem"
        layout="row"
        scroll="horizontal"
        align="center"
        gap={10}
        left={12}
        right={12}
        top={8}
        height={120}
      />
    </Stack>
    <Row height={86} justify="center" margin={[22, 0, 0, 0]}>
      <Button name="btn_get" width={290}>
        領取
      </Button>
      <Button
        name="btn_delete"
        look="paper"
        width={230}
        left={175}
        top={0}
        at={{ c1: { move: { open: [-141, 0] } } }}
      >
        刪除
      </Button>
      <Button name="btn_read" width={250} right={34} top={0}>
        知道了
      </Button>
    </Row>
  </Popup>
);
