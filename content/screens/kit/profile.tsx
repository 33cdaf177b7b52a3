import { Mark } from "./buttons";
import { Component, Loader, Row, Text } from "./elements";
import type { Common } from "./hosts";
import type { Children } from "./ScreenElement";

/** The title that a player wears, on its ribbon: `showWornTitle` fills it. */
export const WornTitle = (place: Common) => (
  <Component name="group_title" width={240} height={60} touchable={false} {...place}>
    <Loader name="loader_titleBg" fit="stretch" cover />
    <Loader name="loader_titleIcon" fit="stretch" cover />
    <Text name="txt_title" look="onPicture" align="center" left={36} right={36} top={0} bottom={6} />
  </Component>
);

interface NamePlateProps extends Common {
  /** The button beside the name, such as the one for renaming. */
  act: Children;
  /** Name of the button that copies the id. */
  copy: string;
}

/** A player's name and id, across the edge of the desk. `showName` keeps the button right behind the name. */
export const NamePlate = ({ act, copy, ...place }: NamePlateProps) => (
  <Row left={48} right={48} height={88} art="plaque" pad={[0, 22, 10, 34]} gap={8} {...place}>
    <Text name="txt_name" look="onDark" size={32} color="#ffffff" width={250} />
    {act}
    <Row grow={1} />
    <Text look="onDarkSmall" width={28}>
      ID
    </Text>
    <Text name="txt_id" look="number" width={130} align="right" />
    <Mark name={copy} sign="Copy" />
  </Row>
);
