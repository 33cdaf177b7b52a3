import { screen } from "../../art/look";
import {
  BoardRows,
  Button,
  Column,
  Component,
  Desk,
  Picture,
  Place,
  Row,
  Scene,
  Spring,
  Stack,
  Tabs,
  Text,
  Use,
} from "../kit";

/** Where the desk begins on a screen of the usual height; the view moves it. */
const EDGE = 694;
const TOP = 95;

const onBoard = (...pages: string[]) => ({ c3: { show: pages } });

/** The players behind the first three in a list, and the player's own place below it. */
export const RankDesk = (
  <Component
    width={screen.width}
    height={screen.height - EDGE}
    controllers={{
      c1: ["wealth", "heroes", "nobles", "guilds"],
      c2: ["due", "paid"],
      c3: ["player", "guild", "noGuild"],
    }}
  >
    <Desk
      edge={0}
      gap={0}
      pad={[10, 0, 0, 0]}
      head={
        <Tabs
          grow={1}
          controller="c1"
          tabs={{ btn_waelth: "實力", btn_servant: "英雄", btn_friend: "貴族", btn_business: "公會" }}
        />
      }
      foot={[
        <Spring />,
        <Button name="btn_go" look="paper" width={180}>
          前往
        </Button>,
        <Button name="btn_wordship" width={250} at={{ c2: { grayed: { paid: true } } }}>
          膜拜
        </Button>,
      ]}
    >
      <Stack grow={1}>
        <BoardRows name="list_show" left={24} right={24} top={0} bottom={12} />
        <Column name="group_empty" cover center touchable={false}>
          <Text look="onDarkSmall" align="center" width={500}>
            榜上無人，虛位以待。
          </Text>
        </Column>
      </Stack>
      <Row height={116} flow="stack">
        <Picture art="ledge" left={0} right={0} top={-10} height={130} />
        <Use
          name="item_self"
          item="UILibNew/RankInfoItem0"
          left={24}
          top={13}
          at={onBoard("player", "guild")}
        />
        <Row
          left={24}
          right={24}
          top={13}
          height={100}
          art="rowMine"
          pad={[0, 20, 8, 30]}
          at={onBoard("noGuild")}
        >
          <Text look="song" grow={1}>
            尚未加入公會
          </Text>
          <Button name="btn_goGuild" look="jade" small width={150}>
            去看看
          </Button>
        </Row>
      </Row>
    </Desk>
  </Component>
);

/** A board, and the first three on their plinths. */
export default (
  <Place title="實力榜" tint="Rose" scene={<Scene name="terrace" stands={0} foot={screen.tall} />}>
    <Component name="comp_podium" left={0} top={TOP} width={screen.width} height={600} pivot={[0.5, 0]}>
      <Use name="btn_second" item="UILibNew/topPlace2" left={-14} top={103} />
      <Use name="btn_third" item="UILibNew/topPlace3" left={492} top={103} />
      <Use name="btn_first" item="UILibNew/topPlace1" left={239} top={21} />
    </Component>
    <Use name="comp_desk" item="RankDesk" left={0} right={0} top={EDGE} bottom={0} />
  </Place>
);
