import type { Children } from "../kit";
import {
  Button,
  Component,
  Desk,
  List,
  Loader,
  MaskShape,
  Place,
  RichText,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  SourceButton,
  Spring,
  Stand,
  Text,
  Use,
  Worth,
} from "../kit";

const DESK = 440;

/** A confidant in the room by the lake, and the heroes who are close to them. */
const Profile = ({ head, foot, children }: { head?: Children; foot: Children; children: Children }) => (
  <Place
    title=""
    tint="Plum"
    scene={[<Scene name="fanRoom" above={DESK} foot={492} />, <Stand above={DESK} soles={46} />]}
  >
    <Component name="comp_swipe" left={0} right={0} top={142} bottom={DESK} opaque />
    <Use name="comp_pennant" item="Servant/heroPennant" left={16} top={84} />
    <SceneButton name="btn_hero" title="英雄" right={12} top={108} visible={false}>
      <MaskShape name="round" kind="ellipse" left={17} top={9} width={74} height={74} />
      <Loader name="loader_hero" left={17} top={9} width={74} height={74} mask="round" />
    </SceneButton>
    <RoundButton name="btn_left" sign="previous" left={56} top="34%" />
    <RoundButton name="btn_right" sign="next" right={56} top="34%" />
    <Desk height={DESK} head={head} pad={[head ? 6 : 38, 24, 6, 24]} gap={8} foot={foot}>
      <Row art="insetDark" grow={1} pad={[0, 10, 0, 20]} gap={18}>
        <Text look="songDark" color="#ffe08a" align="center" width={66}>
          羈絆
        </Text>
        <List
          name="list_hero"
          item="UILibNew/HeadItem_1"
          layout="row"
          scroll="horizontal"
          selection="none"
          gap={14}
          height={112}
          grow={1}
        />
      </Row>
      {children}
    </Desk>
  </Place>
);

/** A confidant whom the player could meet. */
export const BosomIntroduce = (
  <Profile
    head={
      <Row grow={1} height={79} margin={[-9, 60, 0, 60]} art="plaque" pad={[0, 40, 10, 50]} justify="between">
        <Worth of="influence" name="txt_friendship" width={260} />
        <Worth of="honour" name="txt_charm" width={240} />
      </Row>
    }
    foot={[
      <Button name="btn_tip" look="paper" small>
        詳情
      </Button>,
      <Spring />,
      <SourceButton />,
    ]}
  >
    <Row art="row" height={96} pad={[4, 14, 12, 24]} gap={12}>
      <Text name="txt_des0" wrap grow={1} height={72} />
      <Button name="btn_beauty" look="jade" small width={132}>
        封號
      </Button>
    </Row>
  </Profile>
);

/** What the player has to do to meet a confidant. */
export const BosomCondition = (
  <Profile
    foot={[
      <Spring />,
      <Button name="btn_go" width={260}>
        前往
      </Button>,
    ]}
  >
    <Row art="row" height={112} pad={[4, 24, 12, 24]} gap={16}>
      <Text look="heading" size={26} align="center" width={66} height={76} wrap>
        結識條件
      </Text>
      <RichText name="txt_condition" grow={1} height={84} />
    </Row>
  </Profile>
);
