import { screen } from "../../art/look";
import { Component, Loader, Picture, RedPoint, Row, Text } from "../kit";

const image = "resource/assets/image";
const width = 3000;

/** A building of the estate with its name plate, or somebody who lives there; each leads to a feature. */
interface Place {
  name: string;
  title?: string;
  art: string;
  x: number;
  /** Above the lower edge of the screen, whose height varies. */
  bottom: number;
  size: number;
}

const house = (name: string) => `${image}/build/${name}.png`;

const places: Place[] = [
  { name: "btn_pets", title: "獸苑", art: house("B_3003"), x: 120, bottom: 294, size: 350 },
  { name: "btn_student", title: "學堂", art: house("B_4004"), x: 640, bottom: 304, size: 370 },
  { name: "btn_castle", title: "正廳", art: house("B_101005"), x: 1090, bottom: 294, size: 500 },
  { name: "btn_wife", title: "知己閣", art: house("B_505003"), x: 1690, bottom: 294, size: 360 },
  { name: "btn_room", title: "織坊", art: house("B_10003"), x: 2080, bottom: 344, size: 350 },
  { name: "btn_email", title: "世交", art: house("B_205002"), x: 2420, bottom: 244, size: 230 },
  { name: "btn_marry", title: "喜堂", art: house("B_206004"), x: 2600, bottom: 364, size: 370 },
  { name: "btn_ma", art: "carriage", x: 440, bottom: 224, size: 110 },
  { name: "btn_child", art: "tabFamily", x: 960, bottom: 224, size: 110 },
  { name: "btn_nu", art: "tabFriends", x: 2010, bottom: 224, size: 110 },
];

const entrance = ({ name, title, art, x, bottom, size }: Place) => (
  <Component as="button" name={name} left={x} bottom={bottom} width={size} height={size}>
    {!title && <Picture art="iconSeat" cover />}
    <Loader
      name="icon"
      art={art}
      left={title ? 0 : 14}
      right={title ? 0 : 14}
      top={title ? 0 : 8}
      bottom={title ? 0 : 20}
    />
    {title && (
      <Row left={0} right={0} bottom={-6} justify="center">
        <Row art="purse" width={150} height={48} pad={[0, 12, 4, 12]}>
          <Text name="title" look="onDark" align="center" grow={1}>
            {title}
          </Text>
        </Row>
      </Row>
    )}
    <RedPoint left={size / 2 + 52} bottom={20} right={undefined} top={undefined} />
  </Component>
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
    {[0, 1, 2, 3].map((i) => (
      <Loader
        art={`${image}/bigBg/mansion_estate.png`}
        fit="cover"
        flipX={i % 2 === 1}
        left={i * screen.width}
        top={0}
        bottom={0}
        width={screen.width}
        touchable={false}
      />
    ))}
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <Picture art="courtyard" flipX={i % 2 === 1} left={i * 500} bottom={0} touchable={false} />
    ))}
    <Component name="comp_bidr_layer" left={0} top={0} width={width} height={500} touchable={false} />
    <Component name="btn_tst" left={930} top={0} width={screen.width} height={10} touchable={false} />
    {places.map(entrance)}
  </Component>
);
