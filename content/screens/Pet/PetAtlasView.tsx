import {
  Button,
  Component,
  Desk,
  List,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stand,
} from "../kit";
import { BEHIND, Fact, Pennant } from "../kit/pets";

const DESK = 478;

/** All pets that there are. */
export default (
  <Place
    title="圖鑑"
    tint="Rose"
    scene={[
      <Scene name="garden_spring" height={1160} above={DESK} />,
      <Stand above={DESK + BEHIND} soles={0} />,
    ]}
  >
    <Component name="comp_swipe" left={130} right={130} top={150} bottom={DESK + 60} opaque />
    <Pennant />
    <SceneButton name="btn_info" art="signDetail" title="詳情" right={14} top={108} />
    <RoundButton name="btn_left" sign="previous" left={18} bottom={DESK + 84} />
    <RoundButton name="btn_right" sign="next" right={18} bottom={DESK + 84} />
    <Desk
      height={DESK}
      head={
        <Row left={84} right={84} top={-9} height={88} art="plaque" pad={[0, 34, 10, 34]} justify="around">
          <Fact name="txt_skills" width={150}>
            技能
          </Fact>
          <Fact name="txt_talent" width={150} color="#ffdf7a">
            資質
          </Fact>
        </Row>
      }
      foot={[<Spring />, <Button name="btn_get">獲取</Button>]}
    >
      <List
        name="list_pet"
        item="petHeadItem"
        layout="flowAcross"
        columns={6}
        scroll="vertical"
        selection="single"
        gap={[15, 14]}
        pad={[12, 0, 8, 2]}
        grow={1}
      />
    </Desk>
  </Place>
);
