import {
  Button,
  Column,
  Component,
  Desk,
  Field,
  List,
  Place,
  RichText,
  Row,
  Tabs,
  Text,
  Use,
  Well,
} from "../kit";

const width = 702;
const height = 1000;

/** A wide search field, a short number and what they do. */
const Entry = ({
  prompt,
  second,
  action,
}: {
  prompt: string;
  second?: { name: string; prompt: string };
  action: string;
}) => (
  <Row gap={12}>
    <Field name="inputTxt" prompt={prompt} grow={1} />
    {second && <Field name={second.name} prompt={second.prompt} width={190} />}
    <Button name="createBtn" small>
      {action}
    </Button>
  </Row>
);

export const GMGoodsView = (
  <Component width={width} height={height}>
    <Column cover gap={16}>
      <Entry prompt="名稱或ID" second={{ name: "inputNumTxt", prompt: "數量" }} action="創建" />
      <Well grow={1}>
        <List
          name="list"
          item="UILibNew/button_paper_small"
          layout="flowAcross"
          columns={4}
          virtual
          scroll="vertical"
          gap={[18, 12]}
          grow={1}
        />
      </Well>
      <Well dark height={300}>
        <Text name="txt_info" look="onDarkSmall" wrap valign="top" lineSpacing={6} grow={1} />
      </Well>
    </Column>
  </Component>
);

export const GMBaseView = (
  <Component width={width} height={height}>
    <Column cover gap={16}>
      <Entry prompt="參數或整條命令" action="發送" />
      <Well grow={1}>
        <List
          name="list"
          item="commandButton"
          layout="flowAcross"
          columns={3}
          virtual
          scroll="vertical"
          gap={[17, 12]}
          grow={1}
        />
      </Well>
    </Column>
  </Component>
);

export const commandButton = (
  <Component as="button" width={212} height={70} art="buttonPaper">
    <Text name="title" look="buttonSmall" size={22} align="center" left={10} right={10} top={2} bottom={10} />
  </Component>
);

export const GmSpineView = (
  <Component width={width} height={height}>
    <Column cover gap={16}>
      <Entry prompt="形象ID" second={{ name: "inputTxt2", prompt: "縮放" }} action="查看" />
      <Well grow={1}>
        <Component name="petSpine" left="50%" bottom={120} width={1} height={1} />
      </Well>
    </Column>
  </Component>
);

export const GMLog = (
  <Component width={width} height={height}>
    <Well dark cover>
      <Component as="scroll" name="scroll" grow={1}>
        <RichText name="txt_log" look="onDarkSmall" fit="height" left={0} right={0} top={0} />
      </Component>
    </Well>
  </Component>
);

export default (
  <Place title="GM" tint="Sky" controllers={{ c1: ["goods", "commands", "figures", "log"] }}>
    <Desk
      edge={98}
      foot={
        <Tabs
          controller="c1"
          tabs={{ btn_0: "道具", btn_1: "命令", btn_2: "形象", btn_3: "日誌" }}
          grow={1}
        />
      }
    >
      <Text name="txt_serviceTime" look="onDark" align="center" height={40} />
      <Row grow={1}>
        <Use name="GMGoodsView" item="GMGoodsView" cover at={{ c1: { show: "goods" } }} />
        <Use name="GMBaseView" item="GMBaseView" cover at={{ c1: { show: "commands" } }} />
        <Use name="GmSpineView" item="GmSpineView" cover at={{ c1: { show: "figures" } }} />
        <Use name="GMLog" item="GMLog" cover at={{ c1: { show: "log" } }} />
      </Row>
    </Desk>
  </Place>
);
