import type { texts } from "../../art/look";
import { Component, Loader, Picture, Reach, RedPoint, Text, Use } from "../kit";

type Look = keyof typeof texts;

/** A pressed button sinks by this much, and its text with it. */
const sinks = { move: { down: [0, 5] as [number, number] } };
const lettering = { button: { ...sinks, color: { off: "#54402c" }, outline: { off: 0 } } };
const states = { button: ["up", "down", "off"] };

/** The plate of a button: "buttonGold", "buttonGoldDown" while pressed, and "buttonGoldOff" while disabled. */
const Plate = ({ art, off = art }: { art: string; off?: string }) => (
  <Picture art={art} cover at={{ button: { icon: { down: `${art}Down`, off: `${off}Off` } } }} />
);

function labelled(art: string, look: Look, width: number, height: number, textSize?: number) {
  return (
    <Component as="button" width={width} height={height} controllers={states}>
      <Plate art={art} off={art.endsWith("Small") ? "buttonPaperSmall" : "buttonPaper"} />
      <Loader name="icon" left={24} right={24} top={10} bottom={18} at={{ button: sinks }} />
      <Text
        name="title"
        look={look}
        size={textSize}
        align="center"
        left={18}
        right={18}
        top={4}
        bottom={14}
        at={lettering}
      />
      <RedPoint right={0} top={-3} />
    </Component>
  );
}

export const button_gold = labelled("buttonGold", "buttonGold", 220, 86);
export const button_jade = labelled("buttonJade", "buttonJade", 220, 86);
export const button_red = labelled("buttonRed", "buttonRed", 220, 86);
export const button_paper = labelled("buttonPaper", "buttonGold", 220, 86);
export const button_gold_small = labelled("buttonGoldSmall", "buttonSmall", 150, 66);
export const button_jade_small = labelled("buttonJadeSmall", "buttonJade", 150, 66, 24);
export const button_red_small = labelled("buttonRedSmall", "buttonRed", 150, 66, 24);
export const button_paper_small = labelled("buttonPaperSmall", "buttonSmall", 150, 66);

/** A button with its price in a groove below the text. */
function priced(art: string, look: Look) {
  return (
    <Component as="button" width={252} height={112} controllers={states}>
      <Plate art={art} off="buttonPaperCost" />
      <Text
        name="title"
        look={look}
        size={32}
        align="center"
        left={18}
        right={18}
        top={8}
        height={46}
        at={lettering}
      />
      <Picture
        name="img_cost"
        art="costSeat"
        left={50}
        right={36}
        top={56}
        height={32}
        at={{ button: sinks }}
      />
      <Use
        name="cost"
        item="costInButton"
        left={32}
        right={40}
        top={48}
        touchable={false}
        at={{ button: sinks }}
      />
      <RedPoint right={0} top={-3} />
    </Component>
  );
}

export const button_gold_cost = priced("buttonGoldCost", "buttonGold");
export const button_jade_cost = priced("buttonJadeCost", "buttonJade");
export const button_red_cost = priced("buttonRedCost", "buttonRed");
export const button_paper_cost = priced("buttonPaperCost", "buttonGold");

function round(art: string, isSmall = false) {
  return (
    <Component as="button" controllers={states}>
      {isSmall && <Reach />}
      <Picture art={art} at={{ button: { icon: { down: `${art}Down`, off: `${art}Off` } } }} />
      <RedPoint right={-4} top={-4} />
    </Component>
  );
}

export const round_close = round("close");
export const round_back = round("back");
export const round_help = round("help", true);
export const round_plus = round("plus", true);
export const round_minus = round("minus", true);
export const round_next = round("next", true);
export const round_previous = round("previous", true);
export const round_search = round("search", true);
export const round_refresh = round("refresh", true);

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
