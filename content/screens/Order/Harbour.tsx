import { Component, Loader, Row, Shape } from "../kit";

/** Height of the table with its tabs; the quay is seen above them. */
const table = 546;

/** The harbour above the table: it keeps its distance to the table's edge, and the ship grows with the room above it. */
export default (
  <Component width={750} height={1334} opaque>
    <Shape fill="#2b2f62" cover />
    <Loader
      name="loader_scene"
      art="resource/assets/image/place/harbour.jpg"
      left={0}
      bottom={table - 40}
      width={750}
      height={1220}
      pivot={[0.5, 1]}
      touchable={false}
    />
    <Component name="comp_birds" left={0} right={0} bottom={table + 300} height={420} touchable={false} />
    <Component
      name="comp_ship"
      left={0}
      width={750}
      height={670}
      bottom={table + 64}
      pivot={[0.5, 1]}
      touchable={false}
    >
      <Loader
        name="loader_ship"
        art="resource/assets/image/place/harbourShip.png"
        left={0}
        top={0}
        width={750}
        height={670}
      />
    </Component>
    <Row left={0} width={750} bottom={table} height={200} touchable={false}>
      <Loader
        art="resource/assets/image/place/harbourCrates.png"
        left={200}
        top={10}
        width={200}
        height={180}
      />
      {[386, 452, 156].map((left, i) => (
        <Loader name={`loader_goods${i}`} left={left} top={112 - (i % 2) * 6} width={76} height={76} />
      ))}
      <Component name="comp_people" left={0} right={0} bottom={0} height={110} />
    </Row>
    <Component
      name="loader_model"
      left={470}
      width={280}
      bottom={table - 90}
      height={400}
      pivot={[0.6, 1]}
      touchable={false}
    />
  </Component>
);
