import {
  BoardRows,
  Button,
  Column,
  Component,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  RoundButton,
  Row,
  Scene,
  Spring,
  Stack,
  Tabs,
  Text,
  Use,
} from "../kit";
import type { ListProps } from "../kit/hosts";

const edge = "46%";

/** One of the first three: a head in a ring, with its name on a ribbon. */
export const HeadItem = (
  <Component
    as="button"
    width={176}
    height={186}
    controllers={{ c1: ["first", "second", "third"], c_has: ["player", "nobody"] }}
  >
    <Picture
      art="nobody"
      left={54}
      top={40}
      width={68}
      height={68}
      alpha={0.4}
      at={{ c_has: { show: "nobody" } }}
    />
    <Loader
      name="icon"
      fit="cover"
      left={22}
      top={10}
      width={132}
      height={132}
      mask="graph_mask"
      at={{ c_has: { show: "player" } }}
    />
    <MaskShape name="graph_mask" kind="ellipse" left={24} top={12} width={128} height={128} />
    {["first", "second", "third"].map((page, i) => (
      <Picture art={`ring${i + 1}`} left={12} top={0} at={{ c1: { show: page } }} />
    ))}
    {["first", "second", "third"].map((page, i) => (
      <Picture art={`place${i + 1}`} left={0} top={-6} at={{ c1: { show: page } }} />
    ))}
    <Row left={0} right={0} top={130} height={44} art="quality6" center pad={[0, 16, 4, 16]}>
      <Text name="title" look="onDark" color="#ffffff" align="center" grow={1} />
    </Row>
  </Component>
);

const Gains = (props: ListProps) => (
  <List
    item="UILibNew/GridItem"
    layout="flowAcross"
    columns={5}
    selection="none"
    gap={[12, 12]}
    left={35}
    width={632}
    height={116}
    {...props}
  />
);

const FoldButton = () => (
  <RoundButton
    name="btn_fold"
    sign="next"
    right={14}
    top={4}
    scale={0.8}
    pivot={[0.5, 0.5]}
    at={{ c1: { rotation: { open: 90, folded: 0 } } }}
  />
);

/** The rewards for a range of places. */
export const LimitRewardItem_0 = (
  <Component width={702} height={208} controllers={{ c1: ["open", "folded"] }}>
    <Picture art="card" cover />
    <Component name="img_di" left={0} right={0} top={0} height={64} />
    <Text name="txt_des0" look="heading" left={34} top={12} width={400} height={42} />
    <FoldButton />
    <Gains name="list_reward" top={66} at={{ c1: { show: "open" } }} />
  </Component>
);

/** The same for guilds: what the guild gets, and what each member. */
export const LimitRewardItem_1 = (
  <Component width={702} height={300} controllers={{ c1: ["open", "folded"] }}>
    <Picture art="card" cover />
    <Component name="img_di" left={0} right={0} top={0} height={64} />
    <Text name="txt_des0" look="heading" left={34} top={12} width={400} height={42} />
    <FoldButton />
    <Component name="comp_gains" left={0} right={0} top={64} height={240} at={{ c1: { show: "open" } }}>
      <Text look="small" left={37} top={0} width={300} height={30}>
        公會獎勵
      </Text>
      <Gains name="list_reward_1" top={34} />
      <Text name="txt_members" look="small" left={37} top={160} width={300} height={30}>
        成員獎勵
      </Text>
      <Gains name="list_reward" top={194} />
    </Component>
  </Component>
);

/** A race: who leads, what places bring, and the whole board. */
export default (
  <Place
    title="衝榜"
    tint="Sky"
    scene={<Scene name="regatta" height={940} stands={edge} foot={40} />}
    controllers={{ c1: ["rewards", "board"], c2: ["claimable", "closed", "claimed"] }}
  >
    <Component name="comp_finish" left={0} right={0} top={edge} height={0}>
      <Use name="item_player_2" item="HeadItem" left={6} top={-340} />
      <Use name="item_player_3" item="HeadItem" left={568} top={-340} />
      <Use name="item_player_1" item="HeadItem" left={285} top={-378} />
      <Row left={206} top={-122} width={338} height={50} art="caption" center pad={[0, 14, 2, 6]} gap={6}>
        <Loader name="loader_rankName" width={44} height={44} />
        <Text name="txt_state" look="songDark" color="#ffdf7a" align="center" grow={1} />
      </Row>
    </Component>
    <Desk
      edge={edge}
      pad={[14, 24, 0, 24]}
      head={<Tabs grow={1} controller="c1" tabs={{ btn_self: "名次獎勵", btn_rank: "即時排名" }} />}
      foot={[
        <Column width={330} gap={2}>
          <Text name="txt_myRank" look="songDark" color="#ffdf7a" size={30} width={330} height={40} />
          <Text name="txt_myValue" look="onDarkSmall" width={330} height={30} />
        </Column>,
        <Spring />,
        <Stack>
          <Button name="btn_get" width={230} at={{ c2: { grayed: { closed: true, claimed: true } } }}>
            領取獎勵
          </Button>
          <RedPoint visible right={2} top={-4} at={{ c2: { show: "claimable" } }} />
        </Stack>,
      ]}
    >
      <Stack grow={1}>
        <List
          name="list_reward"
          item={["LimitRewardItem_0", "LimitRewardItem_1"]}
          layout="column"
          scroll="vertical"
          selection="none"
          gap={8}
          cover
          at={{ c1: { show: "rewards" } }}
        />
        <Column cover gap={4} at={{ c1: { show: "board" } }}>
          <Row height={34} pad={[0, 24, 0, 24]} gap={14}>
            <Text look="onDarkSmall" width={62}>
              排名
            </Text>
            <Text name="txt_r_des2" look="onDarkSmall" grow={1} />
            <Text name="txt_r_des3" look="onDarkSmall" align="right" width={170} />
          </Row>
          <Stack grow={1}>
            <BoardRows name="list_rank" cover />
            <Text name="txt_nobody" look="onDarkSmall" align="center" left={100} right={100} top={70}>
              鼓聲初起，榜上無人。
            </Text>
          </Stack>
        </Column>
      </Stack>
    </Desk>
  </Place>
);
