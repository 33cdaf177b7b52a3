import {
  Button,
  Column,
  Component,
  Desk,
  List,
  Loader,
  Place,
  Popup,
  RoundButton,
  Row,
  Rows,
  Scene,
  Stack,
  Tabs,
  Text,
  Use,
  VipChip,
} from "../kit";
import { Cheer, FeastRow, FilledOrNot } from "../kit/feast";

/** A kind of feast, seen over its table. */
export const BanquetCreateItem = (
  <Component width={702} height={222}>
    <Loader name="loader_bg" left={6} top={3} width={690} height={216} touchable={false} />
    <Loader name="loader_name" align="left" left={26} top={16} width={230} height={60} touchable={false} />
    <RoundButton name="btn_tips" sign="help" scale={0.7} left={262} top={14} />
    <Text name="txt_value" look="onDark" size={24} left={36} top={78} width={200} height={34} />
    <Row name="group_cost" left={30} top={120} height={86} gap={8}>
      <List
        name="list_cost"
        item="UILibNew/GridItem_row"
        layout="row"
        selection="none"
        gap={6}
        width={166}
        height={80}
      />
    </Row>
    <Button name="btn_chakan" small left={214} top={130} width={156}>
      設宴
    </Button>
  </Component>
);

/** A feast that is over, and who gave it. */
export const BanquetHistoryItem = (
  <FeastRow left={126} room={190}>
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={22} top={22} />
    <Row left={300} top={64}>
      <VipChip />
    </Row>
    <Text name="txt_server" look="onDarkSmall" align="right" right={26} top={62} width={160} height={32} />
    <Text name="txt_date" look="onDarkSmall" align="right" right={26} top={18} width={160} height={32} />
  </FeastRow>
);

export const serviceItem = (
  <Component as="button" width={130} height={36}>
    <Text name="title" look="onDarkSmall" align="center" cover />
  </Component>
);

/** A tip that names the servers whose players feast together. */
export const BanquetJoinServiceView = (
  <Component width={470} height={190} art="tooltip">
    <Column cover pad={[16, 24, 16, 24]} gap={10}>
      <Text look="onDark" size={24} align="center" height={36}>
        今夜同席的伺服器
      </Text>
      <List
        name="list"
        item="serviceItem"
        layout="flowAcross"
        selection="none"
        gap={8}
        scroll="vertical"
        grow={1}
      />
    </Column>
  </Component>
);

const edge = "34%";

/** What the player can host. The guests look over the edge of the desk. */
export const BanquetCreateView = (
  <Place
    title="领主盛宴"
    tint="Plum"
    controllers={{ c_tab: ["first", "second"], c2: ["list", "history", "nobody"] }}
    scene={<Scene name="GYZY_DT_dabaijing" stands={edge} foot={1110} />}
  >
    <Desk
      edge={edge}
      head={<Tabs controller="c_tab" grow={1} tabs={{ btn_tab0: "喜宴", btn_tab1: "酒宴" }} />}
    >
      <Column grow={1} gap={6}>
        <Stack height={42}>
          <Text name="txt_desc" look="onDark" align="center" cover />
          <RoundButton name="btn_detail" sign="help" scale={0.7} right={20} top={1} />
        </Stack>
        <Column grow={1}>
          <FilledOrNot item="BanquetCreateItem" gap={8} dark>
            尚無宴席
          </FilledOrNot>
          <Rows
            name="list_history"
            item="BanquetHistoryItem"
            align="center"
            gap={8}
            cover
            at={{ c2: { show: "history" } }}
          />
        </Column>
      </Column>
    </Desk>
  </Place>
);

const facts = { hero: "資質", confidant: "榮譽", descendant: "戰力", house: "" };

/** An invitation to host a feast, and what it is for. */
export const BanquetSelItem = (
  <Component
    width={592}
    height={142}
    art="row"
    controllers={{ c1: ["hero", "confidant", "descendant", "house"] }}
  >
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={20} top={22} touchable={false} />
    <Text name="txt_name" look="heading" size={28} left={130} top={14} width={280} height={42} />
    <Row left={130} top={56} height={36} gap={8} width={290}>
      <Text look="small" width={46} at={{ c1: { text: facts } }}>
        資質
      </Text>
      <Text name="txt_power" look="song" size={24} width={78} />
      <Text look="small" fit="both" at={{ c1: { show: "confidant" } }}>
        影響力
      </Text>
      <Text name="txt_value" look="song" size={24} grow={1} at={{ c1: { show: "confidant" } }} />
    </Row>
    <Row right={18} top={16} width={148} height={36} art="caption" pad={[1, 10]} touchable={false}>
      <Loader name="loader_name" align="center" grow={1} height={32} />
    </Row>
    <Text name="txt_time" look="small" left={130} top={94} width={300} height={32} />
    <Button name="btn_chakan" small right={18} top={58} width={148}>
      設宴
    </Button>
  </Component>
);

export const BanquetOpenSelView = (
  <Popup title="選擇請柬" width={680} controllers={{ c2: ["list", "nobody"] }}>
    <Column height={450}>
      <FilledOrNot item="BanquetSelItem" gap={8}>
        手上沒有這種請柬
      </FilledOrNot>
    </Column>
  </Popup>
);

/** Tells the player that there is something to celebrate with a feast. */
export const BanquetGetNewView = (
  <Cheer title="喜得請柬" sign="letter" height={620}>
    <Text name="txt_name" look="heading" size={40} align="center" height={56} />
    <Text name="txt_playName" look="song" size={32} align="center" height={46} />
    <Text name="txt_desc" look="body" align="center" height={44} />
  </Cheer>
);
