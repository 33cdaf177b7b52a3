import {
  Button,
  Column,
  Component,
  ItemCell,
  List,
  Nobody,
  Popup,
  Row,
  Rows,
  Stack,
  Tabs,
  Text,
  Use,
  VipChip,
} from "../kit";
import { Cheer, FeastRow } from "../kit/feast";

const [list, nobody] = [{ c2: { show: "list" } }, { c2: { show: "nobody" } }];
const [joined, hosted] = [{ c1: { show: "joined" } }, { c1: { show: "hosted" } }];

const Popularity = ({ name, label }: { name: string; label: string }) => (
  <Row height={56} art="inset" pad={[0, 26]}>
    <Text look="small" size={26} grow={1}>
      {label}
    </Text>
    <Text name={name} look="good" size={34} align="right" width={200} />
  </Row>
);

/** The player has begun a feast, or taken a seat at one. */
export const BanquetSussView = (
  <Cheer titleName="txt_title" sign="jar" height={680} controllers={{ c1: ["joined", "hosted"] }}>
    <Stack height={220}>
      <Column height={220} gap={18} at={joined}>
        <Popularity name="txt_addRenqi" label="為宴席增添人氣" />
        <Row justify="center" height={120}>
          <List
            name="list_award"
            item="UILibNew/GridItem"
            layout="row"
            selection="none"
            align="center"
            gap={16}
            width={500}
            height={116}
          />
        </Row>
      </Column>
      <Text
        name="txt_create"
        look="song"
        size={30}
        align="center"
        left={0}
        right={0}
        top={70}
        height={60}
        at={hosted}
      />
    </Stack>
  </Cheer>
);

/** A guest of a feast that is over. */
export const BanquetEndItem = (
  <Component width={500} height={48}>
    <Row cover pad={[0, 20]} gap={12}>
      <Text name="txt_id" look="heading" size={26} width={44} align="center" />
      <Text name="txt_name" look="body" size={26} grow={1} />
      <Text name="txt_renqi" look="good" size={26} align="right" width={110} />
    </Row>
  </Component>
);

/** What a feast of the player has brought. */
export const BanquetEndView = (
  <Cheer title="曲終人散" sign="lantern" height={920}>
    <Row height={124} gap={20} justify="center" margin={[10, 0, 0, 0]}>
      <ItemCell name="item" />
      <Column width={330}>
        <Popularity name="txt_renqi" label="宴席人氣" />
      </Column>
    </Row>
    <Rows item="BanquetEndItem" gap={0} grow={1} margin={[0, 0, 24, 0]} />
  </Cheer>
);

/** A past feast of the player's. */
export const BanquetRecordItem = (
  <FeastRow left={24} room={390}>
    <Text name="txt_date" look="onDarkSmall" align="right" right={26} top={18} width={160} height={32} />
    <Button name="btn_chakan" look="jade" small right={22} top={58} width={144}>
      賓客
    </Button>
  </FeastRow>
);

const Visits = ({ name, children }: { name: string; children: string }) => (
  <Row height={34} gap={8}>
    <Text look="small" width={54}>
      {children}
    </Text>
    <Text name={name} look="song" size={26} align="right" grow={1} />
  </Row>
);

/** A player with whom this one exchanges visits. */
export const BanquetRecordItem2 = (
  <Component width={606} height={112} art="row">
    <Row cover pad={[0, 24, 8, 20]} gap={14}>
      <Use name="btn_head" item="UILibNew/HeadItem_row" />
      <Column grow={1} gap={4}>
        <Row height={36} gap={8}>
          <Text name="txt_name" look="body" size={26} grow={1} />
          <Row name="vipBg">
            <VipChip />
          </Row>
        </Row>
        <Text name="txt_service" look="small" height={30} />
      </Column>
      <Column width={126}>
        <Visits name="txt_laiyanCount">來宴</Visits>
        <Visits name="txt_huiyanCount">回宴</Visits>
      </Column>
    </Row>
  </Component>
);

/** Feasts of the past, and friends made there. */
export const BanquetRecordView = (
  <Popup
    title="宴會記錄"
    width={690}
    height={960}
    pad={[76, 40, 44, 40]}
    gap={14}
    controllers={{ c1: ["feasts", "visits"], c2: ["list", "nobody"] }}
  >
    <Tabs controller="c1" tabs={{ btn_feasts: "我的宴席", btn_visits: "往來賓客" }} />
    <Text name="txt_desc" look="small" align="center" height={34} />
    <Column grow={1}>
      {[
        ["list", "BanquetRecordItem", "feasts"],
        ["list2", "BanquetRecordItem2", "visits"],
      ].map(([name, item, show]) => (
        <Rows name={name} item={item} cover at={{ c1: { show }, ...list }} />
      ))}
      <Nobody art="signRecord" at={nobody}>
        尚無記錄
      </Nobody>
    </Column>
  </Popup>
);

/** A guest of a past feast, and what they brought. */
export const BanquetGuestItem = (
  <Component width={560} height={100} art="row">
    <Row cover pad={[0, 24, 8, 16]} gap={14}>
      <Text name="txt_id" look="heading" size={28} align="center" width={44} />
      <Use name="btn_head" item="UILibNew/HeadItem_row" />
      <Column grow={1} gap={2}>
        <Text name="txt_name" look="body" size={26} height={36} />
        <Row height={32}>
          <VipChip />
        </Row>
      </Column>
      <Text look="small" fit="both">
        人氣
      </Text>
      <Text name="txt_renqi" look="good" size={28} align="right" width={80} />
    </Row>
  </Component>
);

export const BanquetGuestView = (
  <Popup title="席上賓客" width={650} controllers={{ c2: ["list", "nobody"] }}>
    <Stack height={640}>
      <Rows item="BanquetGuestItem" cover />
      <Nobody art="seatTableEmpty" at={nobody}>
        這一席無人赴宴。
      </Nobody>
    </Stack>
  </Popup>
);
