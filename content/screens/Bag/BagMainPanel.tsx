import {
  Column,
  Desk,
  List,
  Picture,
  Place,
  Purse,
  RoundButton,
  Row,
  Scene,
  ShelvedItem,
  Spring,
  Tab,
  Text,
  Use,
} from "../kit";

export const bagItem = <ShelvedItem />;

const edge = "28%";

/** The player's bag. The page between items and crafting stays empty, so no tab leads there. */
export default (
  <Place
    title="行囊"
    tint="Clay"
    controllers={{ ctr_tab: ["items", "other", "crafting"] }}
    scene={<Scene name="storeroom" height={540} stands={edge} foot={36} />}
  >
    <Desk
      edge={edge}
      tabbed
      pad={[10, 0, 0, 0]}
      head={[
        <Tab name="btn_items" controller="ctr_tab" index={0}>
          道具
        </Tab>,
        <Tab name="btn_comp" controller="ctr_tab" index={2}>
          合成
        </Tab>,
      ]}
    >
      <Row flow="stack" grow={1}>
        <List
          name="bagList"
          item="bagItem"
          layout="flowAcross"
          columns={5}
          virtual
          scroll="vertical"
          selection="none"
          left={25}
          right={25}
          top={0}
          bottom={0}
          at={{ ctr_tab: { show: ["items", "other"] } }}
        />
        <Column name="noItem" cover center gap={14} touchable={false}>
          <Picture art="tabBag" width={120} height={120} alpha={0.5} />
          <Text look="onDarkSmall" align="center" width={400}>
            行囊空空如也
          </Text>
        </Column>
        <Use name="compView" item="BagCompView" cover at={{ ctr_tab: { show: "crafting" } }} />
      </Row>
    </Desk>
    <Row left={14} right={14} top={102} gap={8}>
      <RoundButton name="btn_back" sign="back" />
      <Spring />
      <Purse art="silver" name="txt_silver" />
      <Purse art="gold" name="txt_gold" />
      <RoundButton name="btn_add" sign="plus" />
    </Row>
  </Place>
);
