import { Component, Loader, Picture, RedPoint, Text } from "../kit";

const middle: [number, number] = [0.5, 0.5];

const Sign = ({ locked }: { locked?: boolean }) => (
  <Loader
    name="loader_icon"
    left={8}
    top={-3}
    width={76}
    height={76}
    pivot={middle}
    at={locked ? { c1: { grayed: { locked: true } } } : undefined}
  />
);

const Name = ({ locked }: { locked?: boolean }) => (
  <Text
    name="title"
    look="onPicture"
    size={22}
    align="center"
    left={-8}
    right={-8}
    top={68}
    height={30}
    at={locked ? { c1: { color: { locked: "#cfd6d2" } } } : undefined}
  />
);

const NewsPoint = () => <RedPoint right={0} top={-6} />;

/** An entry of the main screen: the feature's sign and its name. */
const entry = (
  <Component as="button" width={92} height={96}>
    <Sign />
    <Name />
    <NewsPoint />
  </Component>
);

export const MainLeftIcon = entry;
export const MainRightIcon = entry;

/** The entry of an offer, which may tell how long it lasts. */
export const MainUpIcon = (
  <Component as="button" width={92} height={118}>
    <Sign />
    <Name />
    <Text
      name="txt_time"
      look="number"
      size={22}
      color="#ffdf7a"
      align="center"
      left={-8}
      right={-8}
      top={94}
    />
    <NewsPoint />
  </Component>
);

export const MainLeftIconItemManor = (
  <Component as="button" width={92} height={96} controllers={{ c1: ["open", "locked"] }}>
    <Sign locked />
    <Picture art="lock" left={54} top={40} width={30} height={34} at={{ c1: { show: "locked" } }} />
    <Name locked />
    <NewsPoint />
  </Component>
);

export const ActivityIconItem = (
  <Component as="button" width={150} height={150}>
    <Loader name="loader_icon" left={19} top={0} width={112} height={112} />
    <Text name="title" look="song" align="center" left={0} right={0} top={114} height={34} />
    <RedPoint name="img_redPoint" right={14} top={-2} />
  </Component>
);
