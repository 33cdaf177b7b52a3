import type { texts } from "../../art/look";
import { Component, Loader, Picture, Text } from "../kit";

type Look = keyof typeof texts;

function labelled(art: string, look: Look, width: number, height: number, textSize?: number) {
  return (
    <Component as="button" width={width} height={height} art={art}>
      <Loader name="icon" left={24} right={24} top={10} bottom={18} />
      <Text
        name="title"
        look={look}
        size={textSize}
        align="center"
        left={18}
        right={18}
        top={4}
        bottom={14}
      />
    </Component>
  );
}

export const button_gold = labelled("buttonGold", "buttonGold", 220, 86);
export const button_jade = labelled("buttonJade", "buttonJade", 220, 86);
export const button_red = labelled("buttonRed", "buttonRed", 220, 86);
export const button_paper = labelled("buttonPaper", "buttonGold", 220, 86);
export const button_gold_small = labelled("buttonGoldSmall", "buttonSmall", 150, 62);
export const button_jade_small = labelled("buttonJadeSmall", "buttonJade", 150, 62, 24);
export const button_red_small = labelled("buttonRedSmall", "buttonRed", 150, 62, 24);
export const button_paper_small = labelled("buttonPaper", "buttonSmall", 150, 62);

function round(art: string) {
  return (
    <Component as="button">
      <Picture art={art} />
    </Component>
  );
}

export const round_close = round("close");
export const round_back = round("back");
export const round_help = round("help");
export const round_plus = round("plus");
export const round_minus = round("minus");
export const round_next = round("next");
export const round_previous = round("previous");
export const round_search = round("search");
export const round_refresh = round("refresh");

function box(art: string) {
  return (
    <Component as="button" width={200} height={50} controllers={{ button: ["up", "selected"] }} opaque>
      <Picture art={art} left={0} top={0} width={50} height={50} at={{ button: { show: "up" } }} />
      <Picture
        art={`${art}On`}
        left={0}
        top={0}
        width={50}
        height={50}
        at={{ button: { show: "selected" } }}
      />
      <Text name="title" left={60} right={0} top={0} bottom={0} />
    </Component>
  );
}

export const checkBox = box("check");
export const radioBox = box("radio");
