import { colours } from "../../art/look";
import {
  Column,
  Component,
  Loader,
  MaskShape,
  Picture,
  RedPoint,
  RichText,
  RoundButton,
  Row,
  Shape,
  Text,
} from "../kit";

const Money = ({ art, name }: { art: string; name: string }) => (
  <Row width={176} height={46} art="purse" pad={[0, 16, 4, 4]} gap={4}>
    <Picture name={name === "txt_silver" ? "imgSilver" : undefined} art={art} width={42} height={42} />
    <Text name={name} look="number" align="center" grow={1}>
      0
    </Text>
  </Row>
);

const mailButton = (
  <Component as="button" name="btn_mail" width={58} height={58}>
    <Picture art="tabMail" cover />
    <RedPoint right={-6} top={-4} />
  </Component>
);

const headButton = (
  <Component as="button" name="btn_head" width={124} height={124}>
    <Shape kind="ellipse" fill="#213f54" left={12} right={12} top={12} bottom={12} />
    <MaskShape name="round" kind="ellipse" left={12} right={12} top={12} bottom={12} />
    <Loader name="roleLoad" fit="cover" left={12} right={12} top={12} bottom={12} mask="round" />
    <Picture art="head5" cover />
    <Loader name="loader_kuang" fit="stretch" cover />
    <RedPoint right={2} top={4} />
  </Component>
);

/** Who the player is, what comes in, and what is in the purse. */
export default (
  <Component width={750} height={150}>
    <Shape fill={colours.shade} left={0} right={0} top={-60} height={62} touchable={false} />
    <Picture art="topBar" cover touchable={false} />
    <Row cover pad={[8, 12, 0, 8]} gap={10} align="start">
      {headButton}
      <Column grow={1} gap={2} margin={[8, 0, 0, 0]}>
        <Row gap={10}>
          <Text name="txt_vip" look="number" size={20} color="#ffd86a" width={58}>
            vip0
          </Text>
          <Text name="roleName" look="onPicture" width={240}>
            掌櫃
          </Text>
        </Row>
        <RichText name="txt_lvl" look="onPicture" size={20} wrap={false} width={250}>
          Lv.1
        </RichText>
        <Row gap={6}>
          <Picture art="income" width={34} height={34} />
          <Text name="txt_moneySpeed" look="number" size={22} width={110}>
            0/秒
          </Text>
          <RoundButton name="btn_tip" sign="help" width={38} height={38} />
          <Text
            name="txt_roleTitle"
            look="onPicture"
            size={19}
            color="#9fe0b4"
            width={100}
            margin={[0, 0, 0, 12]}
          />
        </Row>
      </Column>
      <Column gap={6} margin={[6, 0, 0, 0]}>
        <Row gap={8}>
          <Row name="groupSilver">
            <Money art="silver" name="txt_silver" />
          </Row>
          {mailButton}
        </Row>
        <Row name="groupGold" gap={8}>
          <Money art="gold" name="txt_gold" />
          <RoundButton name="btn_add" sign="plus" margin={[0, 5]} />
        </Row>
      </Column>
    </Row>
  </Component>
);
