import {
  Button,
  Component,
  CostButton,
  Desk,
  List,
  Loader,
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
} from "../kit";
import { BEHIND, Fact, Pennant } from "../kit/pets";

/** Height of the desk for a pet with a single skill; `fitDesk` lifts its edge, on which the scene hangs, for more. */
const DESK = 348;
/** The greatest height of the desk, for a pet with many skills. */
const MOST = 478;

/** The screen on which a pet grows and learns. */
export default (
  <Place
    title="猛獸"
    scene={[
      <Scene name="garden_autumn" height={1160} above={DESK} />,
      <Stand above={DESK + BEHIND} soles={0} />,
    ]}
  >
    <Component name="comp_swipe" left={130} right={130} top={150} bottom={MOST + 60} opaque />
    <Pennant />
    <Row
      name="group_awake"
      left={250}
      width={250}
      top={104}
      height={40}
      art="caption"
      center
      gap={4}
      touchable={false}
    >
      <Picture art="star" width={30} height={30} />
      <Text name="txt_awake" look="onDarkSmall" color="#ffdf7a" fit="both">
        觉醒等级:2
      </Text>
    </Row>
    <SceneButton name="btn_info" art="signDetail" title="詳情" left={126} top={104} />
    <SceneButton name="btn_equip" title="英雄" right={14} top={108}>
      <Use name="head" item="UILibNew/HeadItem_round" left={4} top={-8} touchable={false} />
    </SceneButton>
    <SceneButton name="btn_awake" art="signAwake" title="覺醒" right={14} top={238} />
    <RoundButton name="btn_left" sign="previous" left={18} bottom={MOST + 84} />
    <RoundButton name="btn_right" sign="next" right={18} bottom={MOST + 84} />
    <Desk
      height={DESK}
      fits
      head={
        <Row left={24} right={24} top={-9} height={88} art="plaque" pad={[0, 34, 10, 34]} justify="between">
          <Row name="group_facts" gap={66}>
            <Fact name="txt_lv" width={130}>
              等級
            </Fact>
            <Fact name="txt_talent" width={150} color="#ffdf7a">
              資質
            </Fact>
          </Row>
          <Row name="group_bonus" gap={8} width={220}>
            <Loader name="loader_job" width={46} height={46} />
            <Text name="txt_job" look="songDark" width={56} />
            <Text name="txt_plus" look="songDark" size={30} color="#a8e58c" grow={1} />
          </Row>
        </Row>
      }
      foot={[
        <Button name="btn_release" look="paper" small>
          放歸
        </Button>,
        <Spring />,
        <CostButton name="btn_lvUp">升級</CostButton>,
      ]}
    >
      <List
        name="list_skill"
        item={["petSkillItem", "petAddItem"]}
        scroll="vertical"
        selection="none"
        gap={4}
        grow={1}
      />
    </Desk>
  </Place>
);
