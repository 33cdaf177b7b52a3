import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import {
  Button,
  breathe,
  type Children,
  Column,
  Component,
  Desk,
  dropIn,
  Foot,
  ItemCell,
  JobTabs,
  List,
  Loader,
  Mark,
  Picture,
  Place,
  Popup,
  RichText,
  RoundButton,
  Row,
  Rows,
  Scene,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";

/** A project that goes on: its founder in the stall, what it is and yields, and how long it lasts. */
export const MarketProjectItem = (
  <Component
    as="button"
    width={702}
    height={186}
    controllers={{ mark: ["founder", "member", "seats"] }}
    opaque
  >
    <Picture art="row" cover />
    <Loader name="loader_stall" art="stall1" left={14} top={4} width={156} height={168} touchable={false} />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={52} top={52} touchable={false} />
    <Column left={186} top={14} width={340} gap={4}>
      <Row gap={8} height={44}>
        <Loader name="loader_type" width={42} height={42} />
        <Text name="txt_project" look="heading" grow={1}>
          絲路商隊
        </Text>
      </Row>
      <Row gap={10} height={34}>
        <Text name="txt_name" width={140}>
          柳七郎
        </Text>
        <Text name="txt_title" look="good" size={24} grow={1}>
          縣伯
        </Text>
      </Row>
      <Row gap={6} height={44}>
        <Loader name="loader_qua" width={40} height={40} />
        <Text name="txt_qua" look="small" grow={1}>
          商之資歷：110/分
        </Text>
      </Row>
    </Column>
    <Row left={14} top={138} width={156} height={30} justify="center">
      <Text name="txt_level" look="number" size={22} align="center" width={100} />
    </Row>
    <Stack left={534} top={26} width={146} height={60}>
      <Picture art="stampFounder" left={15} top={3} at={{ mark: { show: "founder" } }} />
      <Picture art="stampMember" left={15} top={3} at={{ mark: { show: "member" } }} />
      <Text name="txt_seats" look="heading" size={36} align="center" cover at={{ mark: { show: "seats" } }}>
        3/5
      </Text>
    </Stack>
    <Text name="txt_time" look="song" align="center" left={534} top={108} width={146} height={40}>
      01:26:08
    </Text>
  </Component>
);

const edge = "24%";

/** All projects of the town, before the harbour. */
export const MarketProject = (
  <Place
    title="參與項目"
    tint="Jade"
    controllers={{ c1: ["list", "nobody"] }}
    scene={<Scene name="marketHall" stands={edge} foot={1290} />}
  >
    <Desk edge={edge} head={<JobTabs self="center" />}>
      <Row gap={10} height={54}>
        <Text name="txt_desc" look="onDark" size={24} align="center" grow={1} />
        <RoundButton name="btn_tips" sign="help" scale={0.7} />
      </Row>
      <Column grow={1}>
        <Rows item="MarketProjectItem" grow={1} at={{ c1: { show: "list" } }} />
        <Text
          look="onDark"
          align="center"
          left={0}
          right={0}
          top="40%"
          height={44}
          at={{ c1: { show: "nobody" } }}
        >
          眼下沒有這類項目
        </Text>
      </Column>
    </Desk>
  </Place>
);

// --- the seats of a project ---

const lower = (at: number, from: number, to: number, duration: number): TransitionStep => ({
  ...{ at, target: "loader_person", what: "place", relative: true, ease: "sineInOut" },
  ...{ from: [0, from], to: [0, to], duration },
});
/** The people at the tables nod while they listen. */
const nod: TransitionData = {
  times: -1,
  steps: [lower(0, 0, 4, 260), lower(260, 4, 0, 340), lower(5600, 0, 0, 10)],
};

const [free, taken] = [{ c1: { show: "free" } }, { c1: { show: "taken" } }];

/** A seat: the chair, the player in it, and a table whose cloth tells who that is. */
export const MarketDetailItem = (
  <Component
    as="button"
    width={300}
    height={236}
    controllers={{ c1: ["free", "taken"] }}
    transitions={{ t0: breathe("group_join", 1.1, 500), sit: dropIn("comp_person") }}
    opaque
  >
    <Picture art="seatBack" left={75} top={14} />
    <Component
      name="comp_person"
      left={20}
      top={0}
      width={260}
      height={150}
      touchable={false}
      transitions={{ nod }}
      at={taken}
    >
      <Loader name="loader_person" left={0} top={0} width={260} height={150} />
    </Component>
    <Loader
      name="loader_table"
      art="seatTableEmpty"
      left={0}
      top={114}
      width={300}
      height={122}
      touchable={false}
    />
    <Column left={18} right={18} top={150} gap={-2} at={taken}>
      <Text name="txt_name" look="onDark" color="#ffffff" align="center" height={36}>
        柳七郎
      </Text>
      <Text name="txt_title" look="onDarkSmall" color="#ffe9b8" align="center" height={30}>
        縣伯 13級
      </Text>
    </Column>
    <Row left={184} top={100} width={116} height={36} art="fact" pad={[0, 12, 4, 2]} gap={2} at={taken}>
      <Loader name="loader_qua" width={32} height={32} />
      <Text name="txt_qua" look="number" size={22} align="center" grow={1}>
        128K
      </Text>
    </Row>
    <Component
      name="group_join"
      left={95}
      top={18}
      width={110}
      height={110}
      pivot={[0.5, 0.5]}
      touchable={false}
      at={free}
    >
      <Picture art="joinArrow" cover />
    </Component>
  </Component>
);

/** A line of the record, such as "5分鐘前" and what happened. */
export const MarketRecordItem = (
  <Component width={560} height={50}>
    <RichText
      name="title"
      look="body"
      size={24}
      wrap
      valign="middle"
      left={10}
      right={10}
      top={4}
      bottom={4}
    />
  </Component>
);

/** The card of the player who holds a seat, and what can be done about it. The figure steps out of its window. */
const Holder = () => (
  <Component name="comp_player" width={540} height={444} visible={false}>
    <Component left={0} right={0} top={44} bottom={0} opaque>
      <Picture art="visitingCard" cover />
    </Component>
    <Component name="comp_spine" left={20} top={60} width={200} height={344} touchable={false} />
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={232} top={74} touchable={false} />
    <Column left={334} top={78} width={154} gap={2}>
      <Text name="txt_name" size={28} height={40} />
      <Text name="txt_title" look="good" size={24} height={36} />
    </Column>
    <Picture art="divider" left={232} top={182} width={270} height={10} />
    <Column left={238} top={200} width={266} gap={4}>
      <Row gap={12} height={42}>
        <Text look="small">公會</Text>
        <Text name="txt_guild" grow={1} />
      </Row>
      <Row gap={12} height={54}>
        <Text look="small">ID</Text>
        <Text name="txt_id" look="heading" size={26} color="#3d2115" width={146} />
        <Mark name="btn_copy" sign="Copy" />
      </Row>
    </Column>
    <Row left={226} right={26} bottom={40} gap={12} justify="end">
      <Button name="btn_info" look="paper" small width={130}>
        資料
      </Button>
      <Button name="btn_challenge" small width={130}>
        挑戰
      </Button>
    </Row>
    <RoundButton name="btn_close" sign="close" right={-8} top={40} />
  </Component>
);

const Records = () => (
  <Component name="comp_records" as="button" cover opaque visible={false}>
    <Picture art="shade" cover />
    <Component name="comp_box" left={55} top="22%" width={640} height={600} opaque>
      <Picture art="popup" cover />
      <Text look="heading" size={34} align="center" left={100} right={100} top={36} height={50}>
        項目記錄
      </Text>
      <List
        name="list"
        item="MarketRecordItem"
        layout="column"
        scroll="vertical"
        selection="none"
        gap={2}
        left={40}
        right={40}
        top={100}
        bottom={50}
      />
      <RoundButton name="btn_close" sign="close" right={-10} top={-12} />
    </Component>
  </Component>
);

const Fact = ({ children }: { children: Children }) => (
  <Row art="fact" height={48} width={222} pad={[0, 14, 5, 10]} gap={4}>
    {children}
  </Row>
);

/** The founder before the chart of all routes, and four who have joined or taken a seat. */
export const MarketDetailView = (
  <Place
    title="項目"
    tint="Jade"
    scene={<Loader name="loader_bg" left={0} top={0} width={750} height={1624} touchable={false} />}
  >
    <Column left={0} right={0} top={98} bottom={138}>
      <Spring grow={1.1} />
      <Row justify="center">
        <Use name="comp_founder" item="MarketDetailItem" />
      </Row>
      <Spring grow={0.7} />
      <Row justify="center">
        <List
          name="list"
          item="MarketDetailItem"
          layout="flowAcross"
          columns={2}
          selection="none"
          gap={[90, 4]}
          width={690}
          height={476}
        />
      </Row>
      <Spring grow={0.7} />
      <Component name="comp_news" as="button" height={44} opaque>
        <Picture art="caption" cover />
        <RichText name="title" look="onDarkSmall" wrap={false} left={18} right={18} top={4} height={36} />
      </Component>
    </Column>
    <Column left={2} top={106} gap={4}>
      <Fact>
        <Loader name="loader_qua" width={34} height={34} />
        <Text name="txt_qua" look="onDarkSmall" grow={1}>
          商之資歷：110/分
        </Text>
      </Fact>
      <Fact>
        <Text look="onDarkSmall" fit="both">
          剩餘
        </Text>
        <Text name="txt_time" look="number" align="right" grow={1} />
      </Fact>
    </Column>
    <RoundButton name="btn_tips" sign="help" scale={0.9} right={14} top={108} />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Button name="btn_record" look="paper" width={210} height={84}>
        記錄
      </Button>
    </Foot>
    <Holder />
    <Records />
  </Place>
);

// --- what the player has to know ---

interface NewsProps {
  title: string;
  /** The picture of the table, whose cloth tells whose seat it is. */
  table: string;
  children?: Children;
}

/** News about a seat: who sits there now, and what the seat has brought. */
const News = ({ title, table, children }: NewsProps) => (
  <Popup title={title} width={640}>
    <Stack height={236}>
      <Picture art="seatBack" left={201} top={14} />
      <Loader name="loader_person" left={146} top={0} width={260} height={150} touchable={false} />
      <Picture art={table} left={126} top={114} />
      <Text
        name="txt_name"
        look="onDark"
        color="#ffffff"
        align="center"
        left={144}
        width={264}
        top={164}
        height={40}
      />
      <ItemCell name="item" right={0} top={110} />
    </Stack>
    <RichText name="txt_desc" look="body" align="center" wrap height={76} lineSpacing={8} />
    {children}
  </Popup>
);

/** A project has ended. */
export const MarketProjectWin = <News title="項目結束" table="seatTableMine" />;

/** Tells that another player has taken the player's seat. */
export const MarketProjectFail = (
  <News title="席位失守" table="seatTable">
    <Text name="txt_held" look="small" align="center" />
    <Row gap={24} justify="center">
      <Button name="btn_close" look="paper" width={220}>
        知道了
      </Button>
      <Button name="btn_go" width={220}>
        前去應戰
      </Button>
    </Row>
  </News>
);
