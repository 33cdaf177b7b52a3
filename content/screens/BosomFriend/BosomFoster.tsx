import {
  Button,
  CheckBox,
  Column,
  Component,
  Desk,
  List,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stand,
  Text,
  Use,
  Worth,
} from "../kit";

const DESK = 440;

/** The place over a number from which gains rise. */
const Gains = ({ name }: { name: string }) => (
  <Component name={name} left={160} top={-26} width={1} height={1} scale={1.3} touchable={false} />
);

/** A confidant at home; the player's presents lie on a silk tray. */
export default (
  <Place
    title=""
    tint="Plum"
    scene={[<Scene name="fanRoom" above={DESK} foot={457} />, <Stand above={DESK} soles={74} />]}
  >
    <Component name="comp_swipe" left={120} right={120} top={142} bottom={DESK} opaque />
    <Use name="comp_pennant" item="Servant/heroPennant" left={16} top={84} />
    <RoundButton name="btn_details" sign="help" left={128} top={96} />
    <SceneButton name="btn_skin" art="signDress" title="時裝" left={12} top={280} />
    <Column right={12} top={104} gap={2}>
      <SceneButton name="btn_skill" art="doorSkill" title="技能" />
      <SceneButton name="btn_beauty" art="doorRank" title="封號" />
      <SceneButton name="btn_play" art="doorOuting" title="出遊" />
    </Column>
    <RoundButton name="btn_left" sign="previous" left={130} top="69% -300" />
    <RoundButton name="btn_right" sign="next" right={130} top="69% -300" />
    <Component name="comp_petals" left={0} right={0} bottom={DESK} height={1} touchable={false} />
    <Desk
      height={DESK}
      pad={[12, 24, 10, 24]}
      gap={10}
      head={
        <Row
          grow={1}
          height={79}
          margin={[-9, 24, 0, 24]}
          art="plaque"
          pad={[0, 20, 10, 30]}
          justify="between"
        >
          <Worth of="influence" name="txt_friendship">
            <Gains name="comp_friendship" />
          </Worth>
          <Worth of="honour" name="txt_charm">
            <Gains name="comp_charm" />
          </Worth>
        </Row>
      }
      foot={[
        <CheckBox name="check_ten" color="#fff1cf">
          贈十次
        </CheckBox>,
        <Spring />,
        <Button name="btn_give" width={250}>
          贈送
        </Button>,
      ]}
    >
      <Row height={52} art="partingPlum" center pad={[0, 0, 2, 0]}>
        <Text look="songDark" size={28} fit="both">
          贈禮
        </Text>
      </Row>
      <Row grow={1} art="silkPanel" pad={[16, 28, 0, 28]}>
        <List
          name="list_gift"
          item="BosomGiftItem"
          layout="row"
          selection="single"
          gap={4}
          width={646}
          height={166}
        />
      </Row>
    </Desk>
  </Place>
);

/** A present that can be given. */
export const BosomGiftItem = (
  <Component as="button" width={126} height={166} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="chosen" left={-7} top={-4} width={140} height={140} at={{ button: { show: "selected" } }} />
    <Use name="cell" item="UILibNew/GridItem" left={8} top={10} scale={0.95} touchable={false} />
    <Text
      name="txt_name"
      look="onDarkSmall"
      align="center"
      left={-4}
      right={-4}
      top={130}
      height={30}
      at={{ button: { color: { selected: "#fff1cf" } } }}
    />
  </Component>
);
