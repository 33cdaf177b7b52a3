import {
  Column,
  Component,
  ItemCell,
  List,
  Panel,
  Picture,
  RoundButton,
  Row,
  Spring,
  Text,
  Use,
} from "../kit";

/** An item with its name. */
export const bagItem = (
  <Component as="button" width={128} height={158} controllers={{ button: ["up", "selected"] }} opaque>
    <ItemCell name="gridItem" left={6} top={6} touchable={false} />
    <Picture art="cellOn" left={6} top={6} width={116} height={116} at={{ button: { show: "selected" } }} />
  </Component>
);

const Money = ({ art, name }: { art: string; name: string }) => (
  <Row width={180} height={48} art="purse" pad={[0, 18, 2, 4]} gap={4}>
    <Picture art={art} width={44} height={44} />
    <Text name={name} look="number" align="center" grow={1}>
      0
    </Text>
  </Row>
);

/** The page between items and crafting stays empty, so no tab leads there. */
export default (
  <Panel title="行囊" tabbed gap={10} controllers={{ ctr_tab: ["items", "other", "crafting"] }}>
    <Row gap={14}>
      <RoundButton name="btn_back" sign="back" />
      <Spring />
      <Money art="silver" name="txt_silver" />
      <Money art="gold" name="txt_gold" />
      <RoundButton name="btn_add" sign="plus" />
    </Row>
    <Row gap={6}>
      <Use name="btn_items" item="UILibNew/tabButton" mode="radio" page={{ controller: "ctr_tab", index: 0 }}>
        道具
      </Use>
      <Use name="btn_comp" item="UILibNew/tabButton" mode="radio" page={{ controller: "ctr_tab", index: 2 }}>
        合成
      </Use>
    </Row>
    <Row flow="stack" art="inset" grow={1} margin={[-14, 0, 0, 0]}>
      <List
        name="bagList"
        item="bagItem"
        layout="flowAcross"
        columns={5}
        virtual
        scroll="vertical"
        selection="none"
        gap={[6, 10]}
        left={18}
        right={18}
        top={14}
        bottom={14}
        at={{ ctr_tab: { show: ["items", "other"] } }}
      />
      <Column name="noItem" cover center gap={14} touchable={false}>
        <Picture art="tabBag" width={120} height={120} alpha={0.5} />
        <Text look="small" align="center" width={400}>
          行囊空空如也
        </Text>
      </Column>
      <Use name="compView" item="BagCompView" cover at={{ ctr_tab: { show: "crafting" } }} />
    </Row>
  </Panel>
);
