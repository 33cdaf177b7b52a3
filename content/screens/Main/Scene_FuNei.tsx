import { screen } from "../../art/look";
import { Component, Entrance, inScene, Picture, painting } from "../kit";

/** Width of one court with its great hall; three stand side by side. */
const court = 714;
const width = 3 * court;

/** A person who lives here; the view makes them move. */
const inhabitant = (name: string, x: number, y: number) => (
  <Component as="button" name={name} opaque {...inScene(x - 36, y - 110, 72, 124)} />
);

/** The inner estate: wider than the screen, from the stables to the wedding hall. */
export default (
  <Component
    as="scroll"
    options={{ scroll: "horizontal", bounce: false }}
    width={screen.width}
    height={screen.height}
    opaque
  >
    {painting("courts", "#a4abc4", court, screen.tall, 3)}
    <Component name="comp_people" {...inScene(0, 0, width, screen.tall)} touchable={false} />
    <Component name="btn_tst" left={court - 18} top={0} width={screen.width} height={10} touchable={false} />
    <Entrance name="btn_pets" title="獸苑" sign="Pets" x={350} y={806} wide={330} high={330} />
    <Entrance name="btn_castle" title="正廳" sign="Home" x={court + 350} y={806} wide={330} high={380} />
    <Entrance
      name="btn_marry"
      title="喜堂"
      sign="Wedding"
      x={2 * court + 350}
      y={806}
      wide={330}
      high={350}
    />
    <Entrance name="btn_room" title="織房" sign="Weaving" x={562} y={1060} wide={210} high={230} />
    <Entrance name="btn_student" title="學堂" sign="School" x={court + 125} y={1060} wide={210} high={230} />
    <Entrance name="btn_wife" title="貴族閣" sign="Friends" x={court + 541} y={1060} wide={210} high={230} />
    <Entrance name="btn_email" title="世交" sign="Kin" x={2 * court + 125} y={1060} wide={210} high={230} />
    <Component as="button" name="btn_ma" opaque {...inScene(196, 776, 108, 112)}>
      <Picture art="donkey" left={0} top={0} />
    </Component>
    {inhabitant("btn_child", court + 308, 920)}
    {inhabitant("btn_nu", court + 406, 914)}
    <Component name="comp_petals" left={0} top={0} bottom={0} width={width} touchable={false} />
    <Component name="comp_bidr_layer" left={0} top={0} width={width} height={500} touchable={false} />
  </Component>
);
