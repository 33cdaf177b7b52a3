import {
  Button,
  CheckBox,
  ClosingHint,
  Column,
  Component,
  Field,
  ItemCell,
  Loader,
  MaskShape,
  Nobody,
  Picture,
  Popup,
  Row,
  Rows,
  Spring,
  Tabs,
  Text,
  Use,
} from "../kit";

const onWays = { c_tab: { show: ["server", "guild"] } };
const onFamilies = { c_tab: { show: "families" } };

/** Finds a partner: among all who look for one in public, in the guild, or in a family that is asked. */
export const MarryProposalView = (
  <Popup
    title="聯姻"
    width={726}
    height={960}
    gap={12}
    pad={[66, 24, 36, 24]}
    controllers={{
      c_tab: ["server", "guild", "families"],
      c_noData: ["list", "nobody"],
      c_found: ["none", "family"],
    }}
  >
    <Tabs
      controller="c_tab"
      tabs={{ btn_server: "全服聯姻", btn_guild: "公會聯姻", btn_families: "指定聯姻" }}
    />
    <Row art="card" height={72} pad={[0, 24]}>
      <Text name="txt_desc" look="small" size={22} align="center" grow={1} />
    </Row>
    <Row height={68} gap={12}>
      <Row gap={12} cover at={onFamilies}>
        <Field name="txt_input" prompt="輸入身份ID" maxLength={12} grow={1} />
        <Button name="btn_query" look="jade" small width={120}>
          查找
        </Button>
      </Row>
      <Text name="txt_own" look="heading" size={28} align="center" grow={1} at={onWays} />
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="marryItem2" at={onWays} gap={4} cover />
      {/* This list reaches down to where the other pages have their button. */}
      <Column cover bottom={-88} gap={8} at={onFamilies}>
        <Row height={66} gap={12}>
          <Text name="txt_listname" look="heading" size={26} grow={1}>
            推薦列表
          </Text>
          <Button name="btn_changeList" look="paper" small width={160}>
            邦交列表
          </Button>
        </Row>
        <Row flow="stack" grow={1}>
          <Rows name="playList" item="playItem" at={{ c_found: { show: "none" } }} gap={4} cover />
          <Use name="btn_playItem" item="playItem" left={0} top={0} at={{ c_found: { show: "family" } }} />
        </Row>
      </Column>
      <Nobody art="tie" at={{ c_noData: { show: "nobody" } }}>
        眼下無人提親，不妨先發布喜訊。
      </Nobody>
    </Row>
    <Row justify="center" height={90}>
      <Button name="btn_marry" width={260} at={onWays}>
        發布聯姻
      </Button>
    </Row>
  </Popup>
);

/** The families that ask for a child of the player's. */
export const MarryLocaList = (
  <Popup
    title="提親"
    width={726}
    height={900}
    gap={12}
    pad={[66, 24, 36, 24]}
    controllers={{ c_hasData: ["list", "nobody"] }}
  >
    <Row height={54} gap={12}>
      <Text look="small" width={110}>
        提親人數
      </Text>
      <Text name="txt_num" look="heading" size={28} grow={1}>
        0/20
      </Text>
      <CheckBox name="btn_check">謝絕提親</CheckBox>
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="playItem" at={{ c_hasData: { show: "list" } }} gap={4} cover />
      <Nobody art="tie" at={{ c_hasData: { show: "nobody" } }}>
        還沒有人上門提親。
      </Nobody>
    </Row>
    <Row justify="center">
      <Button name="btn_onekey" look="paper" width={240} at={{ c_hasData: { show: "list" } }}>
        全部婉拒
      </Button>
    </Row>
  </Popup>
);

/** Lets the player choose the child who says yes. */
export const MarrySelectView = (
  <Popup
    title="擇偶"
    width={676}
    height={820}
    gap={12}
    pad={[66, 24, 36, 24]}
    controllers={{ c_hasData: ["list", "nobody"] }}
  >
    <Row art="card" height={72} pad={[0, 24]}>
      <Text name="txt_desc" look="small" size={22} align="center" grow={1} />
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="pupilSelectItem" at={{ c_hasData: { show: "list" } }} gap={4} cover />
      <Nobody art="tie" at={{ c_hasData: { show: "nobody" } }}>
        家中暫無合適的子女。
      </Nobody>
    </Row>
  </Popup>
);

/** Lets the player choose a child for a certain family. */
export const MarryNoMarryView = (
  <Popup
    title="提親"
    width={750}
    height={860}
    gap={12}
    pad={[66, 24, 36, 24]}
    controllers={{ c_nodata: ["list", "nobody"] }}
  >
    <Row art="card" height={72} pad={[0, 24]}>
      <Text name="txt_desc" look="small" size={22} align="center" grow={1} />
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="marryItem" at={{ c_nodata: { show: "list" } }} gap={4} cover />
      <Nobody art="tie" at={{ c_nodata: { show: "nobody" } }}>
        家中尚無適婚的子女。
      </Nobody>
    </Row>
    <Row justify="center">
      <Button name="btn_go" width={260}>
        前往培養
      </Button>
    </Row>
  </Popup>
);

/** The most promising children of the whole server. */
export const MarryRankView = (
  <Popup
    title="後裔榜"
    width={726}
    height={940}
    gap={12}
    pad={[66, 24, 60, 24]}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Row flow="stack" grow={1}>
      <Rows item="marryRankItem" at={{ c1: { show: "list" } }} gap={4} cover />
      <Nobody art="tie" at={{ c1: { show: "nobody" } }}>
        榜上無人。
      </Nobody>
    </Row>
    <Row height={72} art="rowMine" pad={[0, 28, 6, 28]} gap={12}>
      <Text look="small" width={100}>
        我的名次
      </Text>
      <Text name="txt_myrank" look="heading" size={28} width={140}>
        未上榜
      </Text>
      <Spring />
      <Text name="txt_myMoney" look="heading" size={28} align="right" width={200} />
    </Row>
  </Popup>
);

/** A wedding: two houses become one family. */
export const MarrySussView = (
  <Component panel="popup" width={690} height={900} opaque>
    <Picture art="popup" left={0} right={0} top={34} bottom={0} />
    <MaskShape name="pane" left={22} top={58} width={646} height={440} radius={16} />
    <Loader
      name="bgLoad"
      art="resource/assets/image/place/wedding.png"
      left={-30}
      top={-30}
      width={750}
      height={1624}
      mask="pane"
      touchable={false}
    />
    <Row left={0} right={0} top={0} justify="center" touchable={false}>
      <Use name="Btn_Title" item="UILibFrame/title">
        喜結連理
      </Use>
    </Row>
    <Picture art="tie" left={300} top={548} />
    <Use name="btn_headLeft" item="UILibNew/headCircle" left={170} top={516} />
    <Use name="btn_headRight" item="UILibNew/headCircle" left={388} top={516} />
    <Column left={60} top={690} width={380} gap={8}>
      <Text name="txt_qinjiaName" look="body" size={28} height={38} />
      <Row gap={6} height={40}>
        <Picture art="income" width={36} height={36} />
        <Text name="txt_moneyspeed" look="heading" size={30} width={300} />
      </Row>
      <Text name="txt_marryData" look="small" size={22} height={32} />
    </Column>
    <ItemCell name="awardItem" left={510} top={692} />
    <ClosingHint bottom={-60}>點擊空白處關閉</ClosingHint>
  </Component>
);
