import { Component, Desk, DropDown, Place, Scene, Spring } from "../kit";
import { PetCards } from "../kit/pets";

const edge = "27%";

/** The garden of another player. */
export default (
  <Place
    title="猛獸"
    tint="Leaf"
    controllers={{ c_noItem: ["list", "nobody"] }}
    scene={[
      <Scene name="garden_autumn" height={1160} stands={edge} foot={20} />,
      <Component name="comp_pet" left={225} width={300} top={110} height="19%" touchable={false} />,
    ]}
  >
    <Desk
      edge={edge}
      pad={[14, 24, 0, 24]}
      foot={[<Spring />, <DropDown name="combo_quality" width={168} />]}
    >
      <PetCards />
    </Desk>
  </Place>
);
