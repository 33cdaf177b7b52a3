import { Component, Loader, Picture, RedPoint, Row, Text } from "../kit";

const middle: [number, number] = [0.5, 0.5];

const Caption = () => (
  <Row left={0} right={0} top={65} height={32} art="caption" pad={[0, 8]}>
    <Text name="title" look="onDarkSmall" size={18} align="center" grow={1} />
  </Row>
);

const NewsPoint = () => <RedPoint right={0} top={-4} />;

/** An entry of the main screen: the feature's picture on a seat, and its name. */
const entry = (
  <Component as="button" width={92} height={96}>
    <Picture art="iconSeat" left={7} top={0} width={78} height={78} />
    <Loader name="loader_icon" left={13} top={6} width={66} height={66} pivot={middle} />
    <Caption />
    <NewsPoint />
  </Component>
);

export const MainLeftIcon = entry;
export const MainRightIcon = entry;

export const MainUpIcon = (
  <Component as="button" width={92} height={112}>
    <Picture art="iconSeat" left={7} top={0} width={78} height={78} />
    <Loader name="loader_icon" left={13} top={6} width={66} height={66} pivot={middle} />
    <Caption />
    <Text
      name="txt_time"
      look="number"
      size={17}
      align="center"
      left={-6}
      right={-6}
      top={92}
      visible={false}
    />
    <NewsPoint />
  </Component>
);

export const MainLeftIconItemManor = (
  <Component as="button" width={92} height={96} controllers={{ c1: ["open", "locked"] }}>
    <Picture art="iconSeat" left={7} top={0} width={78} height={78} />
    <Loader
      name="loader_icon"
      left={13}
      top={6}
      width={66}
      height={66}
      at={{ c1: { grayed: { locked: true } } }}
    />
    <Picture art="lock" left={56} top={38} width={30} height={34} at={{ c1: { show: "locked" } }} />
    <Caption />
    <NewsPoint />
  </Component>
);

export const ActivityIconItem = (
  <Component as="button" width={150} height={150}>
    <Picture art="iconSeat" cover />
    <Loader name="loader_icon" left={12} right={12} top={12} bottom={12} />
    <RedPoint name="img_redPoint" right={4} top={4} />
  </Component>
);
