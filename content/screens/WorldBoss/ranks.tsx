// The boards of damage, and the rewards for their places.
import { screen } from "../../art/look";
import {
  BoardRows,
  Column,
  Component,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  Spring,
  Stack,
  Tabs,
  Text,
} from "../kit";

const OwnPlace = () => (
  <Row height={88} art="rowMine" pad={[0, 30, 8, 30]} gap={12}>
    <Text look="small" fit="both">
      我的排名
    </Text>
    <Text name="txt_rank" look="heading" width={130} />
    <Spring />
    <Text look="small" fit="both">
      總傷害
    </Text>
    <Text name="txt_value" look="heading" align="right" width={170} />
  </Row>
);

/** The board of damage; it slides over the lower part of the battle, and a tap beside it closes it, too. */
export const WorldHurtRank = (
  <Component width={screen.width} height={1120}>
    <Component name="btn_closeView" cover opaque />
    <Column left={0} right={0} top="30%" bottom={0} pad={[34, 24, 30, 24]} gap={10}>
      <Picture art="desk" left={0} right={0} top={-22} bottom={0} />
      <Row height={56}>
        <Text look="songDark" size={32} align="center" grow={1}>
          傷害榜
        </Text>
      </Row>
      <BoardRows name="list_show" grow={1} />
      <OwnPlace />
      <RoundButton name="btn_hide" sign="close" right={12} top={-10} />
    </Column>
  </Component>
);

/** What a place on the board of damage brings. */
export const RankRewardItem = (
  <Component width={702} height={112} opaque>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 8, 24]} gap={12}>
      <Text name="txt_rank" look="heading" grow={1} />
      <List
        name="list_reward"
        item="UILibNew/GridItem_row"
        layout="row"
        scroll="horizontal"
        selection="none"
        gap={10}
        height={80}
        width={440}
      />
    </Row>
  </Component>
);

const EDGE = 300;

export const WorldRankworld = (
  <Place
    title="排名獎勵"
    tint="Jade"
    controllers={{ c1: ["rewards", "damage"] }}
    scene={
      <Scene art="resource/assets/image/bigBg/WorldBoss_Bg_0.jpg" stands={0} foot={screen.tall - 130}>
        {/* The giant reads the board, too. */}
        <Loader
          art="resource/assets/image/place/giantLookout.png"
          left={165}
          top={90}
          width={420}
          height={288}
          touchable={false}
        />
      </Scene>
    }
  >
    <Desk
      edge={EDGE}
      head={<Tabs grow={1} controller="c1" tabs={{ btn_reward: "排名獎勵", btn_rankType: "傷害排行" }} />}
    >
      <Stack grow={1}>
        <BoardRows name="list_reward" item="RankRewardItem" cover at={{ c1: { show: "rewards" } }} />
        <Column cover gap={10} at={{ c1: { show: "damage" } }}>
          <BoardRows name="list_show" grow={1} />
          <OwnPlace />
        </Column>
        <Column name="group_empty" cover center touchable={false}>
          <Text look="onDarkSmall" align="center" width={500}>
            還沒有人出手，頭名虛位以待。
          </Text>
        </Column>
      </Stack>
    </Desk>
  </Place>
);
