import {
  Button,
  Component,
  Desk,
  DropDown,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Spring,
} from "../kit";
import { PetCards } from "../kit/pets";

const edge = "27%";

/** All pets of the player; the best of them sits in the garden. */
export default (
  <Place
    title="猛獸"
    tint="Leaf"
    controllers={{ c_noItem: ["list", "nobody"] }}
    scene={[
      <Scene name="garden_summer" height={1160} stands={edge} foot={20} />,
      <Component name="comp_pet" left={225} width={300} top={110} height="19%" touchable={false} />,
    ]}
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <SceneButton name="btn_boss" art="signKing" title="獸王" left={96} top={112} />
    <SceneButton name="btn_atlas" art="signAtlas" title="圖鑑" right={16} top={112} />
    <Desk edge={edge} tabbed pad={[14, 24, 0, 24]}>
      <PetCards />
      <Row height={78} gap={14}>
        <DropDown name="combo_quality" width={168} />
        <Spring />
        <Button name="btn_resolve" look="paper" small>
          放歸
        </Button>
        <Button name="btn_get" small sound="">
          獲取
        </Button>
      </Row>
    </Desk>
  </Place>
);
