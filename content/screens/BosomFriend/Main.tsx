import {
  Button,
  CheckBox,
  Column,
  Component,
  Foot,
  FootSign,
  JobTabs,
  Picture,
  Place,
  RedPoint,
  RichText,
  RoundButton,
  Row,
  Rows,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";
import type { Common } from "../kit/hosts";

const Sum = (props: Common & { align?: "center" | "right" }) => (
  <RichText look="onPicture" size={22} color="#f6e3ba" wrap={false} height={30} {...props} />
);

const wall = <Scene name="silkWall" stands={0} foot={1624} />;

const Portraits = ({ top, items }: { top: number; items: string[] }) => (
  <Rows name="list_show" item={items} left={0} right={0} top={top} bottom={120} gap={0} />
);

/** The silk wall on which the portraits of all confidants hang. */
export default (
  <Place title="貴族" tint="Plum" scene={wall}>
    <Portraits top={238} items={["BosomtLineItem", "BosomtEmptyItem"]} />
    <Row left={24} right={20} top={102} height={58} gap={8}>
      <Column grow={1} gap={0}>
        <Sum name="txt_count" />
        <Row gap={12}>
          <Sum name="txt_friendship" width={196} />
          <Sum name="txt_charm" width={170} />
        </Row>
      </Column>
      <Row width={184} height={48} art="purse" pad={[0, 10, 4, 2]} gap={2}>
        <Picture art="spirit" width={44} height={44} />
        <RichText
          name="txt_energy"
          look="number"
          size={24}
          align="center"
          grow={1}
          wrap={false}
          height={36}
        />
      </Row>
      <RoundButton name="btn_add" sign="plus" />
    </Row>
    <JobTabs name="list_tab" left={24} width={702} top={168} gap={39} />
    <Foot left={0} right={0} bottom={0}>
      <Row gap={2} height={96}>
        <FootSign name="btn_beauty" art="doorRank" title="封號" />
        <FootSign name="btn_skill" art="doorSkill" title="技能" />
        <FootSign name="btn_condition" art="doorMeet" title="條件" />
      </Row>
      <Spring />
      <CheckBox name="check_ten" color="#fff1cf">
        十次
      </CheckBox>
      <Component as="button" name="btn_talk" width={190} height={96} opaque>
        <Component name="comp_effect" left={95} top={44} width={1} height={1} touchable={false} />
        <Button name="btn_face" cover touchable={false}>
          相談
        </Button>
        <RedPoint right={-4} top={-6} />
      </Component>
    </Foot>
  </Place>
);

/** The silk wall of another player. */
export const BosomFriendVisitView = (
  <Place title="貴族" tint="Plum" controllers={{ state: ["some", "nobody"] }} scene={wall}>
    <Portraits top={164} items={["BosomtLineItem"]} />
    <Column cover center gap={20} touchable={false} at={{ state: { show: "nobody" } }}>
      <Use item="vacantPortrait" />
      <Text look="onPicture" fit="both">
        尚未結識貴族
      </Text>
    </Column>
    <Row left={36} right={36} top={118} height={34} justify="between">
      <Sum name="txt_count" width={190} />
      <Sum name="txt_friendship" width={260} align="center" />
      <Sum name="txt_charm" width={190} align="right" />
    </Row>
    <Foot left={0} right={0} bottom={0} />
  </Place>
);
