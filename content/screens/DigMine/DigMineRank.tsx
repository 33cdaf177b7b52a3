import { ground } from "../../art/places/mineMouth";
import {
  BoardRows,
  Button,
  Column,
  Component,
  Desk,
  Picture,
  Place,
  RichText,
  Row,
  Scene,
  Spring,
  Stack,
  Text,
} from "../kit";

/** Where the desk begins. */
const EDGE = "42%";

/** The players who have dug up the most black stone; before the mine stands last week's best. */
export default (
  <Place
    title="礦井榜"
    tint="Clay"
    controllers={{ c1: ["due", "paid", "waiting"], board: ["list", "nobody"] }}
    scene={<Scene name="J_NR_ditu1" stands={EDGE} foot={ground - 40} />}
  >
    <Picture art="footShade" left={90} top={EDGE} width={250} height={40} margin={[-64, 0, 0, 0]} />
    <Component name="comp_figure" left={-30} top={110} bottom="58%" width={500} touchable={false} />
    <Column
      left={410}
      width={316}
      top={122}
      height={272}
      art="plaque"
      pad={[24, 22, 20, 22]}
      gap={2}
      align="center"
    >
      <Text look="onDarkSmall" align="center" width={272}>
        上周之冠
      </Text>
      <Text name="txt_name" look="title" size={34} align="center" width={272} height={48} />
      <Text name="txt_lastZL" look="number" size={26} color="#ffdf7a" align="center" width={272} />
      <Text
        name="txt_server"
        look="onDarkSmall"
        align="center"
        left={22}
        width={272}
        top={0}
        visible={false}
      />
      <Spring />
      <Stack width={230} height={88}>
        <Button
          name="btn_dz"
          cover
          at={{ c1: { show: ["due", "paid"], grayed: { paid: true }, text: { paid: "已膜拜" } } }}
        >
          膜拜
        </Button>
      </Stack>
      <Component name="btn_vip" as="button" left={216} top={22} width={84} height={30}>
        <Picture art="chip" cover />
        <Text name="title" look="number" size={22} color="#ffe08a" align="center" cover />
      </Component>
    </Column>
    <Desk edge={EDGE} gap={0} pad={[22, 0, 0, 0]}>
      <Row height={40} pad={[0, 56, 0, 44]}>
        <Text look="onDarkSmall" width={90}>
          排名
        </Text>
        <Text look="onDarkSmall" grow={1}>
          玩家
        </Text>
        <Text name="txt_title_2" look="onDarkSmall" align="right" width={200} />
      </Row>
      <Stack grow={1}>
        <BoardRows name="list_show" left={24} right={24} top={0} bottom={0} />
        <Column cover center touchable={false} at={{ board: { show: "nobody" } }}>
          <Text look="onDarkSmall" align="center" width={500}>
            本周尚無人下礦，正是好時機。
          </Text>
        </Column>
      </Stack>
      <Row height={76} flow="stack">
        <Picture art="ledge" left={0} right={0} top={-6} height={90} />
        <Row left={40} right={48} top={14} height={60} gap={10}>
          <Text look="onDarkSmall" fit="both">
            我的排名
          </Text>
          <Text name="txt_myRank" look="number" size={30} color="#ffdf7a" grow={1} />
          <RichText name="txt_myZl" look="onDark" align="right" wrap={false} width={320} />
        </Row>
      </Row>
    </Desk>
  </Place>
);
