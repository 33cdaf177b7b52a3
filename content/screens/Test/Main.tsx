import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  CostButton,
  Desk,
  DropDown,
  Fact,
  Field,
  Heading,
  List,
  Picture,
  Place,
  Progress,
  popIn,
  RichText,
  RoundButton,
  Row,
  Slider,
  Tabs,
  Text,
  turnOver,
  Use,
} from "../kit";

/** A row as most lists have them: who or what, two lines of text, one action. */
export const row = (
  <Component as="button" width={702} height={124} opaque>
    <Picture art="row" cover />
    <Row cover pad={[10, 24, 14, 20]} gap={18}>
      <Use name="head" item="UILibNew/HeadItem_1" icon="resource/assets/image/head/101.png">
        商
      </Use>
      <Column grow={1} gap={6}>
        <Text name="txt_name">沈萬三</Text>
        <Fact art="power" look="small" name="txt_power">
          12.5K
        </Fact>
      </Column>
      <Button small name="btn_go">
        前往
      </Button>
    </Row>
  </Component>
);

const pieces = (
  <Column name="group_pieces" cover art="inset" pad={[24, 18]} gap={18} at={{ page: { show: "pieces" } }}>
    <Row justify="between">
      <Cost name="cost_silver" add />
      <Cost name="cost_gold" />
      <Cost name="cost_plain" plain />
    </Row>
    <Row gap={4} justify="center">
      <Button name="btn_popup">彈窗</Button>
      <Button name="btn_below" look="jade">
        提示
      </Button>
      <Button name="btn_disabled" look="red">
        停用
      </Button>
    </Row>
    <Row gap={12} justify="center">
      <Button look="paper" small>
        取消
      </Button>
      <Button look="gold" small>
        領取
      </Button>
      <Button look="jade" small>
        前往
      </Button>
      <Button look="red" small>
        拒絕
      </Button>
    </Row>
    <Row gap={14} justify="center">
      <RoundButton sign="plus" />
      <RoundButton sign="minus" />
      <RoundButton sign="search" />
      <RoundButton sign="refresh" />
      <CheckBox selected>已選</CheckBox>
      <CheckBox radio>單選</CheckBox>
    </Row>
    <Heading>標題</Heading>
    <Row gap={12} justify="between">
      <Use item="UILibNew/GridItem" icon="resource/assets/image/itemIcon/1001.png" />
      <Use item="UILibNew/HeadItem" icon="resource/assets/image/head/101.png">
        沈萬三
      </Use>
      <Column gap={12}>
        <Progress name="bar_gold" value={60} width={140} />
        <Progress name="bar_jade" look="jade" value={30} width={140} />
      </Column>
      <CostButton name="btn_do">升級</CostButton>
    </Row>
    <Row gap={20}>
      <Field name="txt_input" prompt="請輸入" grow={1} />
      <DropDown
        name="drop_kind"
        choices={[
          { label: "全部", value: "0" },
          { label: "學者", value: "1" },
        ]}
      />
    </Row>
    <Row justify="center">
      <Slider name="slider" value={40} width={420} />
    </Row>
    <RichText name="txt_rich" wrap>
      {
        "[b]富文本[/b]：[color=#c0392b]朱砂[/color]、[size=34]大字[/size]、[u][url=event:link]可以點的鏈接[/url][/u]"
      }
    </RichText>
  </Column>
);

/** Pieces that react to more than a single tap: swipes, held buttons. */
const handling = (
  <Column name="group_handling" cover pad={[16, 0]} gap={22} at={{ page: { show: "handling" } }}>
    <Heading>左右切換</Heading>
    <Row justify="between" height={230}>
      <RoundButton name="btn_left" sign="previous" />
      <Component name="area_people" width={420} height={230} opaque>
        <Use
          name="head_person"
          item="UILibNew/HeadItem"
          left={155}
          top={40}
          icon="resource/assets/image/head/101.png"
        />
      </Component>
      <RoundButton name="btn_right" sign="next" />
    </Row>
    <Heading>長按連續</Heading>
    <Row gap={30} justify="center">
      <Text name="txt_held" look="number" size={36} align="right" width={160}>
        0
      </Text>
      <Button name="btn_hold" look="jade">
        按住
      </Button>
    </Row>
    <Heading>數字滾動、圖標飛行、長按提示</Heading>
    <Row gap={30} justify="center">
      <Text name="txt_count" look="number" size={36} align="right" width={160}>
        0
      </Text>
      <Button name="btn_fly">飛行</Button>
      <Use name="cell_tip" item="UILibNew/GridItem" icon="resource/assets/image/itemIcon/1001.png" />
    </Row>
  </Column>
);

const motion = (
  <Column
    name="group_motion"
    cover
    art="inset"
    pad={[24, 18]}
    gap={24}
    align="center"
    at={{ page: { show: "motion" } }}
  >
    <Picture name="img_star" art="star" width={120} height={120} pivot={[0.5, 0.5]} />
    <Row gap={20}>
      <Button name="btn_pop">彈出</Button>
      <Button name="btn_turn" look="jade">
        翻轉
      </Button>
    </Row>
    <Heading self="stretch">聲音</Heading>
    <List
      name="list_sounds"
      item="UILibNew/button_paper_small"
      layout="flowAcross"
      gap={12}
      width={640}
      height={220}
    />
    <Heading self="stretch">序列幀</Heading>
    <List
      name="list_effects"
      item="UILibNew/button_paper_small"
      layout="flowAcross"
      gap={12}
      width={640}
      height={80}
    />
    <Component name="place_effect" width={10} height={280} />
  </Column>
);

/** Most shared pieces, a list of five thousand rows, motion and sound, and a way to every panel there is. */
export default (
  <Place
    title="試驗"
    tint="Leaf"
    controllers={{ page: ["panels", "pieces", "handling", "people", "tasks", "rows", "motion", "spares"] }}
    transitions={{ pop: popIn("img_star"), turn: { ...turnOver("img_star"), autoPlay: false, times: 1 } }}
  >
    <Desk
      edge={98}
      foot={
        <Tabs
          controller="page"
          tabs={{
            btn_tab0: "面板",
            btn_tab1: "組件",
            btn_tab2: "手勢",
            btn_tab3: "人物",
            btn_tab4: "任務",
            btn_tab5: "列表",
            btn_tab6: "動效",
            btn_tab7: "備件",
          }}
          grow={1}
        />
      }
    >
      <Row grow={1}>
        <List
          name="list_panels"
          item="row"
          scroll="vertical"
          virtual
          gap={8}
          cover
          at={{ page: { show: "panels" } }}
        />
        {pieces}
        {handling}
        <Use name="comp_people" item="people" cover at={{ page: { show: "people" } }} />
        <Use name="comp_tasks" item="tasks" cover at={{ page: { show: "tasks" } }} />
        <List
          name="list_rows"
          item="row"
          scroll="vertical"
          virtual
          gap={8}
          cover
          at={{ page: { show: "rows" } }}
        />
        {motion}
        <Use name="comp_spares" item="spares" cover at={{ page: { show: "spares" } }} />
      </Row>
    </Desk>
  </Place>
);
