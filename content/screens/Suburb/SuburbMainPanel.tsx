import { houses as names } from "../../../src/game/main/suburbHouses";
import { column, height, houseFrame, placeOf, sites, width } from "../../art/places/suburb";
import { Component, Entrance, inScene, Place, painting, RoundButton } from "../kit";

/** The sign on the board at the foot of each house. */
const signs: Record<number, string> = {
  0: "Manor",
  1: "Ranks",
  2: "Feast",
  3: "Market",
  4: "Port",
  5: "Guild",
  6: "War",
  7: "Travel",
  8: "Senate",
  9: "Inspection",
  10: "Plaza",
  12: "Ruins",
};

const houses = Object.entries(sites)
  .sort(([, a], [, b]) => a.row - b.row)
  .map(([index, site]) => {
    const { x, y } = placeOf(site);
    // The roofs of the front row reach up to the boards of the last.
    const foot = site.row === 1 ? 102 : 118;
    return (
      <Entrance
        name={`btn${index}`}
        title={names[Number(index)]?.title ?? ""}
        sign={signs[Number(index)] ?? ""}
        x={x}
        y={y + foot}
        wide={270}
        high={300}
        house={{
          ...houseFrame,
          path: `resource/assets/image/place/suburbHouse_${index}.png`,
          y: houseFrame.y + foot,
        }}
      />
    );
  });

/** Outside the estate: a long evening scene whose houses lead to the town's features. */
export default (
  <Place
    title="府外"
    tint="Dusk"
    scene={
      <Component
        name="scene_suburb"
        as="scroll"
        options={{ scroll: "horizontal", bounce: false }}
        cover
        opaque
      >
        {painting("suburb", "#6b6484", width, height, 3)}
        <Component name="comp_people" {...inScene(0, 0, 9 * column, height)} touchable={false} />
        {houses}
        <Component as="button" name="btn11" left={0} top={0} width={1} height={1} visible={false} />
      </Component>
    }
  >
    <RoundButton name="btn_back" sign="back" left={18} bottom={142} />
  </Place>
);
