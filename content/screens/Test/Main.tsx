import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  CostButton,
  DropDown,
  Fact,
  Field,
  Heading,
  List,
  Panel,
  Picture,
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
  <Column name="group_pieces" cover pad={[8, 0]} gap={18} at={{ page: { show: "pieces" } }}>
    <Row justify="between">
      <Cost name="cost_silver" add />
      <Cost name="cost_gold" />
      <Cost name="cost_plain" plain />
    </Row>
    <Row gap={16} justify="center">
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
        <Progress name="bar_gold" value={60} width={190} />
        <Progress name="bar_jade" look="jade" value={30} width={190} />
      </Column>
      <CostButton cost="cost_do" name="btn_do">
        升級
      </CostButton>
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

const motion = (
  <Column name="group_motion" cover pad={[24, 0]} gap={24} align="center" at={{ page: { show: "motion" } }}>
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
    <Component name="place_effect" width={10} height={300} />
  </Column>
);

/** Every shared piece, a list of five thousand rows, motion and sound, and a way to every panel there is. */
export default (
  <Panel
    title="試驗"
    controllers={{ page: ["panels", "pieces", "rows", "motion"] }}
    transitions={{ pop: popIn("img_star"), turn: { ...turnOver("img_star"), autoPlay: false, times: 1 } }}
    foot={
      <Tabs
        controller="page"
        tabs={{ btn_tab0: "面板", btn_tab1: "組件", btn_tab2: "長列表", btn_tab3: "動效" }}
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
    </Row>
  </Panel>
);
