import { foot, height } from "../../art/places/fameGate";
import {
  BoardRows,
  Button,
  Column,
  Component,
  Desk,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  Stack,
  Text,
} from "../kit";
import { rostrumSize } from "./fame";

/** Where the desk begins. */
const EDGE = "46%";
/** How high above the desk's edge the rostrum stands, on the plate that lies across the edge. */
const LOW = 60;

const Banner = ({ name, left }: { name: string; left: number }) => (
  <Loader name={name} art="trade4" left={left} top={-470} width={100} height={210} touchable={false} />
);

/** The best merchant behind a rostrum in the colour of the trade, all of it one button. */
const stand = (
  <Component
    name="comp_stand"
    left={0}
    right={0}
    top={EDGE}
    height={0}
    pivot={[0.5, 0]}
    controllers={{ like: ["none", "due", "done"] }}
  >
    <Banner name="loader_tradeLeft" left={84} />
    <Banner name="loader_tradeRight" left={566} />
    <Component
      name="btn_top"
      as="button"
      left={140}
      top={-508}
      width={rostrumSize.width}
      height={508 - LOW}
      opaque
    >
      <Component name="comp_behind" left={-30} right={-30} top={-40} bottom={90} clip touchable={false}>
        <Component name="comp_figure" left={50} top={54} width={430} height={560} />
      </Component>
      <Loader name="loader_rostrum" art="rostrum4" left={0} bottom={0} {...rostrumSize} />
      <Text name="txt_name" look="onPicture" size={32} left={46} bottom={82} width={254} height={42} />
      <Text name="txt_value" look="number" color="#ffe08a" left={46} bottom={46} width={254} height={36} />
    </Component>
    <Button
      name="btn_like"
      look="jade"
      small
      width={124}
      left={452}
      top={-176}
      at={{ like: { show: "due" } }}
    >
      點讚
    </Button>
    <Picture art="praised" left={454} top={-186} at={{ like: { show: "done" } }} />
  </Component>
);

/** The best merchants of the week, trade by trade; last week's best one speaks. */
export default (
  <Place
    title="名人榜"
    tint="Jade"
    controllers={{ c1: ["list", "nobody"] }}
    scene={[<Scene name="fameGate" stands={EDGE} height={height} foot={foot} />, stand]}
  >
    <Desk
      edge={EDGE}
      gap={0}
      pad={[14, 0, 0, 0]}
      head={[
        <RoundButton name="btn_left" sign="previous" />,
        <Row grow={1} height={62} art="flapOn" center>
          <Text name="txt_board" look="tabOn" align="center" width={300} height={50} />
        </Row>,
        <RoundButton name="btn_right" sign="next" />,
      ]}
      foot={
        <Row grow={1} height={74} art="insetDark" pad={[0, 26]} gap={16}>
          <Text name="txt_rank" look="onDark" color="#ffe08a" grow={1} />
          <Text name="txt_value" look="onDark" align="right" grow={1} />
        </Row>
      }
    >
      <Stack grow={1}>
        <BoardRows name="list" left={24} right={24} top={0} bottom={0} />
        <Column cover center touchable={false} at={{ c1: { show: "nobody" } }}>
          <Text look="onDarkSmall" align="center" width={500}>
            榜上無人，虛位以待。
          </Text>
        </Column>
      </Stack>
    </Desk>
  </Place>
);
