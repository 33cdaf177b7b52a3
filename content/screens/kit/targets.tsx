import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { Button } from "./buttons";
import { Column, Component, List, Loader, Picture, Row, Text, Use } from "./elements";
import type { Common, ComponentProps, ListProps } from "./hosts";
import { hop } from "./motion";
import { Progress, RedPoint } from "./pieces";
import { Desk, type DeskProps } from "./place";

interface ChestProps extends Omit<ComponentProps, "as" | "art" | "width" | "height"> {
  /** From 1 to 4. */
  grade: number;
  width?: number;
  /** Between the chest and the points that open it. */
  gap?: number;
  /** How the points are written: "heading" looks carved, for paper and stone. */
  look?: "number" | "heading";
}

/** A chest for points. `showChest` fills it: it hops while it can be opened. Children move along with it. */
export const Chest = ({ grade, width = 120, gap = 0, look = "number", children, ...props }: ChestProps) => {
  const height = Math.round((width * 116) / 120);
  const reached = look === "heading" ? "#2f7d3c" : "#a8e58c";
  return (
    <Component
      as="button"
      width={width}
      height={height + gap + 40}
      controllers={{ state: ["waits", "ready", "had"] }}
      transitions={{ t0: hop("comp_chest") }}
      {...props}
    >
      <Picture
        art="chestShine"
        left={-0.36 * width}
        top={-0.4 * width}
        width={1.72 * width}
        height={1.56 * width}
        at={{ state: { show: "ready" } }}
      />
      <Component
        name="comp_chest"
        left={0}
        top={0}
        width={width}
        height={height}
        pivot={[0.5, 1]}
        controllers={{ lid: ["closed", "open"] }}
      >
        <Picture art={`chest${grade}`} cover at={{ lid: { show: "closed" } }} />
        <Picture art={`chestOpen${grade}`} cover at={{ lid: { show: "open" } }} />
        {children}
      </Component>
      <Text
        name="title"
        look={look}
        align="center"
        left={-10}
        right={-10}
        top={height + gap}
        height={40}
        at={{ state: { color: { ready: reached, had: reached } } }}
      />
      <RedPoint visible right={-4} top={8} at={{ state: { show: "ready" } }} />
    </Component>
  );
};

/** The button of a target, by the page of the row's "state": go there, claim, or a stamp once it was claimed. */
export const TargetActs = (place: Common) => (
  <Row flow="stack" width={150} height={80} center {...place}>
    <Button name="btn_go" look="paper" small width={150} at={{ state: { show: "doing" } }}>
      前往
    </Button>
    <Row at={{ state: { show: "complete" } }}>
      <Button name="btn_get" look="jade" small width={150}>
        領取
      </Button>
      <RedPoint visible right={-4} top={-8} />
    </Row>
    <Picture name="img_had" art="had" at={{ state: { show: "end" } }} />
  </Row>
);

/** The great button of a gift, by the page of the screen's "c2": to be claimed, still to come, or had. */
export const ClaimGift = () => (
  <Row flow="stack" width={250} height={94}>
    <Button
      name="btn_get"
      width={250}
      height={94}
      at={{ c2: { show: ["open", "later"], grayed: { later: true } } }}
    >
      領取
    </Button>
    <Picture art="had" left={65} top={5} at={{ c2: { show: "had" } }} />
  </Row>
);

interface TargetRowProps extends Omit<ComponentProps, "as" | "art"> {
  /** With a heading over what has to be done. */
  titled?: boolean;
  /** How many cells for rewards stand side by side. */
  gains?: number;
}

/**
 * A target, its progress and its reward: `showTarget(this, …)` fills it. A row that can be claimed is green and has the
 * one bright button; one that was claimed looks paler.
 */
export const TargetRow = ({ titled, gains = 2, children, ...props }: TargetRowProps) => (
  <Component
    width={702}
    height={titled ? 146 : 112}
    controllers={{ state: ["doing", "complete", "end"] }}
    {...props}
  >
    <Picture art="row" cover at={{ state: { show: ["doing", "end"] } }} />
    <Picture art="rowMine" cover at={{ state: { show: "complete" } }} />
    <Row cover pad={[0, 20, 6, 26]} gap={14} at={{ state: { alpha: { end: 0.74 } } }}>
      <Column grow={1} gap={4}>
        {titled && <Text name="txt_title" look="heading" height={38} />}
        <Text name="txt_desc" look={titled ? "small" : "song"} height={34} />
        <Progress name="pro_bar" look="jade" width="100%" />
      </Column>
      <List
        name="list_reward"
        item="UILibNew/GridItem_row"
        layout="row"
        gap={10}
        width={gains * 90 - 10}
        height={80}
      />
      <TargetActs />
    </Row>
    {children}
  </Component>
);

/** Light runs along the cord to the seal, which turns over. */
const lightUp: TransitionData = {
  steps: [
    { at: 0, target: "img_cord", what: "scale", from: [1, 0], to: [1, 1], duration: 240 },
    ...["img_seal", "txt_level"].flatMap((target): TransitionStep[] => [
      { at: 0, target, what: "scale", from: [0, 1.1] },
      { at: 160, target, what: "scale", to: [1, 1], duration: 380, ease: "backOut" },
    ]),
    { at: 160, target: "img_glow", what: "alpha", from: 0, to: 1, duration: 160 },
    { at: 320, target: "img_glow", what: "alpha", to: 0, duration: 500 },
  ],
};

/**
 * A level of a ladder: the free reward on paper, the one for players who paid on lacquer. `showLevel(this, …)` fills
 * it; "lightUp" shows that the level has just been reached. Rows touch, so that their cords become one.
 */
export const LadderRow = (props: Omit<ComponentProps, "as" | "art">) => (
  <Component
    width={702}
    height={114}
    controllers={{ level: ["ahead", "reached"] }}
    transitions={{ lightUp }}
    {...props}
  >
    <Picture art="halfFree" left={0} top={0} width={226} height={114} />
    <Picture art="halfPaid" left={314} top={0} width={388} height={114} />
    <Picture art="ladderLine" left={263} top={0} width={14} height={114} />
    <Picture
      name="img_cord"
      art="ladderLineOn"
      left={263}
      top={0}
      width={14}
      height={114}
      pivot={[0.5, 0]}
      at={{ level: { show: "reached" } }}
    />
    <Picture name="img_glow" art="chosen" left={205} top={-11} width={130} height={130} alpha={0} />
    <Picture art="ladderSeat" left={232} top={16} />
    <Picture
      name="img_seal"
      art="ladderSeatOn"
      left={232}
      top={16}
      pivot={[0.5, 0.5]}
      at={{ level: { show: "reached" } }}
    />
    <Text
      name="txt_level"
      look="number"
      size={30}
      color="#d8c8ac"
      align="center"
      left={232}
      width={76}
      top={34}
      height={40}
      pivot={[0.5, 0.5]}
      at={{ level: { color: { reached: "#ffe9a0" } } }}
    />
    {[69, 394, 534].map((left, i) => (
      <Use name={`item_${i}`} item="UILibNew/gainSlot" left={left} top={9} />
    ))}
  </Component>
);

/** A short tab in the head of a desk, on paper when it is chosen. */
export const ChoiceTab = ({ signed }: { signed?: boolean }) => (
  <Component as="button" width={136} height={76} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    {signed && <Loader name="icon" left={12} top={10} width={44} height={44} />}
    <Text
      name="title"
      look="songDark"
      align={signed ? "left" : "center"}
      left={signed ? 58 : 8}
      right={8}
      top={8}
      height={48}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    />
    <RedPoint right={-2} top={-6} />
  </Component>
);

/** A row of such tabs, in the head of a desk. */
export const ChoiceTabs = ({
  height = 76,
  ...props
}: Pick<ListProps, "name" | "item" | "scroll"> & { height?: number }) => (
  <List
    {...props}
    layout="row"
    align="center"
    selection="single"
    gap={5}
    left={0}
    right={0}
    top={86 - height}
    height={height}
    stays
  />
);

interface DeedsDeskProps extends Pick<DeskProps, "edge" | "height"> {
  tab: string;
  /** Height of the tabs, if they rise into the scene. */
  tabHeight?: number;
}

/** A desk with achievements and their rewards, one kind behind each tab. */
export const DeedsDesk = ({ tab, tabHeight, ...desk }: DeedsDeskProps) => (
  <Desk {...desk} pad={[24, 24, 0, 24]} head={<ChoiceTabs name="list_tab" item={tab} height={tabHeight} />}>
    <List name="list" item="achievementItem" gap={-4} grow={1} virtual scroll="vertical" />
  </Desk>
);
