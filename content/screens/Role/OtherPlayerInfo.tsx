import {
  Component,
  Desk,
  Fact,
  List,
  Loader,
  Mark,
  Place,
  RichText,
  Row,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";
import { NamePlate, WornTitle } from "../kit/profile";

/** Height of the desk without titles; `fitDesk` lifts its edge for them. */
const DESK = 304;

/** A title that the player has won. */
export const OtherTitleItemUnit = (
  <Component width={208} height={52}>
    <Loader name="loader_bg" fit="stretch" cover />
    <Loader name="loader_icon" fit="stretch" cover />
    <Text
      name="txt_title"
      look="onPicture"
      size={22}
      align="center"
      left={30}
      right={30}
      top={0}
      bottom={4}
    />
  </Component>
);

/** The titles of one kind, three in a row. */
export const OtherTitleItem = (
  <Component width={654} height={100}>
    <Text name="txt_name" look="onDarkSmall" left={4} top={0} height={30} width={400} />
    <List
      name="list"
      item="OtherTitleItemUnit"
      layout="flowAcross"
      columns={3}
      gap={[15, 8]}
      left={0}
      top={36}
      width={654}
      height={52}
    />
  </Component>
);

/** Another player in the robing room, before a painting that looks like them. */
export default (
  <Place
    title="名片"
    scene={[
      <Scene name="robing" above={DESK} foot={340} />,
      <Row left={0} width={750} bottom={DESK} height={0}>
        <Component
          name="comp_body"
          left={175}
          width={400}
          top={-652}
          height={608}
          pivot={[0.5, 1]}
          touchable={false}
        />
      </Row>,
    ]}
  >
    <WornTitle left={255} top={104} />
    <Desk
      height={DESK}
      fits
      head={
        <NamePlate
          left={24}
          right={24}
          top={22}
          act={<Mark name="btn_copy" sign="Copy" />}
          copy="btn_copy2"
        />
      }
      pad={[48, 24, 4, 24]}
      gap={12}
      foot={[
        <Spring />,
        <Use name="btn_BF" item="UILibNew/button_gold" width={250} height={98}>
          拜訪
        </Use>,
      ]}
    >
      <Row name="group_facts" height={88} gap={10}>
        <Row grow={1} height={88} art="insetDark" pad={[0, 16]} gap={8}>
          <Text name="txt_lvl" look="number" size={36} color="#ffdf7a" align="center" width={48} />
          <Text name="txt_grade" look="songDark" grow={1} />
        </Row>
        <Row grow={1} height={88} art="insetDark" pad={[0, 16]} center>
          <RichText name="txt_reputation" look="number" wrap={false} grow={1} align="center" />
        </Row>
        <Row grow={1} height={88} art="insetDark" pad={[0, 16]} center>
          <Fact art="income" name="txt_money" look="number" grow={1} />
        </Row>
      </Row>
      <List name="list" item="OtherTitleItem" virtual scroll="vertical" gap={10} width={702} grow={1} />
    </Desk>
  </Place>
);
