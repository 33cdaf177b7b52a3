import {
  Button,
  CheckBox,
  Column,
  Component,
  ItemCell,
  List,
  Picture,
  Popup,
  RoundButton,
  Row,
  Tabs,
  Text,
  Use,
} from "../kit";
import { FeastRow, FilledOrNot } from "../kit/feast";

/** A feast to which the player can go. */
export const BanquetJoinItem = (
  <FeastRow left={126} room={190}>
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={22} top={22} />
    <Picture name="txt_service" art="serverMark" left={346} top={56} touchable={false} />
    <Text name="txt_time" look="number" align="center" right={24} top={14} width={140} height={36} />
    <Button name="btn_fuyan" small right={22} top={56} width={144}>
      赴宴
    </Button>
    <Picture name="yifuyan" art="stampAttended" left={300} top={2} touchable={false} />
  </FeastRow>
);

/** The feasts of other players. */
export const BanquetJoinView = (
  <Popup
    title="赴宴"
    width={690}
    height={990}
    pad={[76, 40, 60, 40]}
    gap={14}
    controllers={{ c_tab: ["cross", "mine", "friends"], c2: ["list", "nobody"] }}
  >
    <Tabs controller="c_tab" tabs={{ btn_cross: "跨服", btn_mine: "本服", btn_friends: "親友" }} />
    <FilledOrNot item="BanquetJoinItem">今夜無人設宴，不妨自己做東</FilledOrNot>
    <Row justify="end" height={52}>
      <CheckBox name="btn_check">只看酒宴盛會</CheckBox>
    </Row>
  </Popup>
);

/** A gift, what it does for the feast, and whether the player has it. */
export const BanquetSelectGiftItem = (
  <Component width={560} height={146} art="row">
    <ItemCell name="item" left={16} top={12} />
    <Text name="txt_name" look="heading" size={28} left={148} top={14} width={210} height={42} />
    <Row left={148} top={56} height={36} gap={8} width={220}>
      <Text look="small" fit="both">
        人氣
      </Text>
      <Text name="txt_value" look="good" size={26} width={90} />
    </Row>
    <RoundButton name="btn_tips" sign="help" scale={0.6} left={300} top={58} />
    <Row art="chip" left={144} top={94} width={170} height={38} pad={[0, 10, 3, 10]}>
      <Text name="txt_cost" look="song" size={24} align="center" grow={1} />
    </Row>
    <Button name="btn_chakan" small right={20} top={38} width={150}>
      選擇
    </Button>
  </Component>
);

export const BanquetSelectGiftView = (
  <Popup title="挑選賀禮" width={650}>
    <List
      name="list"
      item="BanquetSelectGiftItem"
      layout="column"
      selection="none"
      scroll="vertical"
      gap={8}
      height={454}
    />
  </Popup>
);

const Bonus = ({ name, children }: { name: string; children: string }) => (
  <Row height={36}>
    <Text look="onDarkSmall" grow={1}>
      {children}
    </Text>
    <Text name={name} look="number" size={24} align="right" width={110} />
  </Row>
);

/** A tip that tells what makes a gift worth more. */
export const BanquetGiftTipsView = (
  <Component width={320} height={184} art="tooltip">
    <Column cover pad={[16, 24, 16, 24]}>
      <Bonus name="txt_base">基礎人氣</Bonus>
      <Bonus name="txt_shenfen">身份加成</Bonus>
      <Bonus name="txt_hero">英雄加成</Bonus>
      <Bonus name="txt_gz">貴族加成</Bonus>
    </Column>
  </Component>
);
