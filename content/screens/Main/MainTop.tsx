import { colours } from "../../art/look";
import {
  Component,
  Loader,
  MaskShape,
  Picture,
  Reach,
  RedPoint,
  RichText,
  RoundButton,
  Row,
  Shape,
  Text,
} from "../kit";

const Money = ({ art, name }: { art: string; name: string }) => (
  <Row width={176} height={44} art="purse" pad={[0, 12, 3, 0]} gap={2}>
    <Picture
      name={name === "txt_silver" ? "imgSilver" : undefined}
      art={art}
      width={50}
      height={50}
      margin={[-2, 0, 0, -8]}
    />
    <Text name={name} look="number" align="center" grow={1}>
      0
    </Text>
  </Row>
);

const headButton = (
  <Component as="button" name="btn_head" left={6} top={4} width={128} height={128}>
    <Shape kind="ellipse" fill="#213f54" left={12} right={12} top={12} bottom={12} />
    <MaskShape name="round" kind="ellipse" left={12} right={12} top={12} bottom={12} />
    <Loader name="roleLoad" fit="cover" left={12} right={12} top={12} bottom={12} mask="round" />
    <Picture art="head5" cover />
    <Loader name="loader_kuang" fit="stretch" cover />
    <RedPoint right={2} top={4} />
  </Component>
);

/** The top bar: who the player is and, largest of all, the income. */
export default (
  <Component width={750} height={150}>
    <Shape fill={colours.shade} left={0} right={0} top={-60} height={62} touchable={false} />
    <Picture art="lintel" cover touchable={false} />
    {headButton}
    <Row left={142} top={5} height={38} gap={10}>
      <Row art="vipPlate" width={72} height={30} center>
        <Text name="txt_vip" look="songDark" size={22} color="#ffe08a" align="center" width={68}>
          vip0
        </Text>
      </Row>
      <Text name="roleName" look="number" size={30} width={240}>
        掌櫃
      </Text>
    </Row>
    <RichText name="txt_lvl" look="onPicture" size={24} fit="both" wrap={false} left={142} top={43}>
      Lv.1
    </RichText>
    <Text name="txt_roleTitle" look="onPicture" size={22} color="#a8e8b8" left={270} top={44} width={190} />
    <Picture art="incomePlate" left={128} top={78} width={262} height={58} touchable={false} />
    <Picture art="income" left={140} top={81} width={46} height={46} touchable={false} />
    <Text
      name="txt_moneySpeed"
      look="number"
      size={36}
      color="#ffe48a"
      outline={{ color: "#4a120c", width: 3 }}
      align="center"
      valign="middle"
      left={184}
      top={78}
      width={158}
      height={50}
    >
      0/秒
    </Text>
    <RoundButton name="btn_tip" sign="help" left={344} top={81} width={46} height={46} />
    <Component name="comp_news" left={398} top={110} width={346} height={44} touchable={false} />
    <Row name="groupSilver" left={484} top={5}>
      <Money art="silver" name="txt_silver" />
    </Row>
    <Row name="groupGold" left={484} top={49} gap={-14}>
      <Money art="gold" name="txt_gold" />
      <RoundButton name="btn_add" sign="plus" width={46} height={46} />
    </Row>
    <Component as="button" name="btn_mail" right={6} top={4} width={54} height={54}>
      <Reach left={-4} bottom={0} />
      <Picture art="tabMail" cover />
      <RedPoint right={-6} top={-5} />
    </Component>
  </Component>
);
