import { screen } from "../../art/look";
import { Component, Loader, Picture, RedPoint, Row, Text, Use } from "../kit";

/** A tab: its picture rises out of the bar when its scene is the one on show. */
function tab(size: number) {
  return (
    <Component as="button" width={size} height={134} controllers={{ button: ["up", "selected"] }} opaque>
      <Picture
        art="bottomSeatOn"
        left={size / 2 - 58}
        top={-8}
        touchable={false}
        at={{ button: { show: "selected" } }}
      />
      <Loader
        name="icon"
        left={size / 2 - 42}
        top={20}
        width={84}
        height={84}
        pivot={[0.5, 0.8]}
        at={{ button: { scale: { selected: [1.14, 1.14] }, tween: 160 } }}
      />
      <Text
        name="title"
        look="onPicture"
        size={26}
        align="center"
        left={0}
        right={0}
        bottom={3}
        at={{ button: { color: { selected: "#ffe08a" } } }}
      />
      <RedPoint right={size / 2 - 46} top={14} />
    </Component>
  );
}

export const barTab = tab(103);
export const barMiddleTab = tab(120);

/** In the order along the bar; `page` is the id of the scene. */
const tabs = [
  { name: "btn_funei", title: "府內", icon: "tabEstate", page: 0 },
  { name: "btn_hero", title: "英雄", icon: "tabHeroes", page: 2 },
  { name: "btn_guanka", title: "行商", icon: "tabChapters", page: 3 },
  { name: "btn_build", title: "莊園", icon: "tabBuild", page: 1 },
  { name: "btn_fuwai", title: "府外", icon: "tabSuburb", page: 4 },
  { name: "btn_bag", title: "行囊", icon: "tabBag", page: 5 },
];

const pages = ["estate", "map", "heroes", "chapters", "suburb", "bag"];

export default (
  <Component
    width={screen.width}
    height={screen.height}
    controllers={{ c_mainDown: pages, c1: ["normal", "opening"] }}
  >
    <Row
      left={0}
      right={0}
      bottom={0}
      height={138}
      art="bottomBar"
      align="end"
      at={{ c1: { show: "normal" } }}
    >
      {tabs.map(({ name, title, icon, page }) => (
        <Use
          name={name}
          item={name === "btn_build" ? "barMiddleTab" : "barTab"}
          icon={icon}
          mode="radio"
          page={{ controller: "c_mainDown", index: page }}
        >
          {title}
        </Use>
      ))}
      <Use name="btn_set" item="barTab" icon="tabSettings" grow={1}>
        設定
      </Use>
    </Row>
  </Component>
);
