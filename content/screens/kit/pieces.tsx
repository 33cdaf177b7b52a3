import type { texts } from "../../art/look";
import type { ButtonLook } from "./buttons";
import { Column, Component, Input, List, Picture, Row, Text, Use } from "./elements";
import type { Common, InputProps, ListProps, UseProps } from "./hosts";
import type { Children } from "./ScreenElement";

type Named = Common & { children?: Children };

/** The item cell with picture, quality, count and tooltip. */
export const ItemCell = (props: Common) => <Use item="UILibNew/GridItem" {...props} />;

/** An item on a shelf, whose front carries the name. */
export const ShelvedItem = ({ niche }: { niche?: string }) => (
  <Component as="button" width={140} height={178} controllers={{ button: ["up", "selected"] }} opaque>
    {niche && <Picture art={niche} left={0} right={0} top={0} height={124} />}
    <Picture art="cabinetBoard" left={0} right={0} top={122} height={52} />
    <ItemCell name="gridItem" left={12} top={10} touchable={false} />
    <Picture art="cellOn" left={12} top={10} width={116} height={116} at={{ button: { show: "selected" } }} />
    <Text name="title" look="onDark" size={22} align="center" left={2} right={2} top={131} height={32} />
  </Component>
);

/** A player's head; a tap on it may open the player's profile. */
export const PlayerHead = ({ small, ...props }: Common & { small?: boolean }) => (
  <Use item={small ? "UILibNew/HeadItem_1" : "UILibNew/HeadItem"} {...props} />
);

interface CostProps extends Common {
  /** Adds a plus, which leads to where the player can get more. */
  add?: boolean;
  /** For paper, without the dark plate. */
  plain?: boolean;
}

/** An item with the amount that the player has, needs, or both. */
export const Cost = ({ add, plain, ...props }: CostProps) => (
  <Use item={`UILibNew/${add ? "btnResAdd" : plain ? "btnResCostNoBG" : "btnResCost"}`} {...props} />
);

/**
 * A button that shows what it costs:
 *
 *     this.parts.btn_up.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, 500);
 */
export const CostButton = ({ look = "gold", ...button }: Named & { look?: ButtonLook }) => (
  <Use item={`UILibNew/button_${look}_cost`} {...button} />
);

/** A field to write in. */
export const Field = ({ width, height = 68, grow, self, left, right, top, bottom, ...input }: InputProps) => (
  <Row art="field" pad={[4, 20]} {...{ width, height, grow, self, left, right, top, bottom }}>
    <Input grow={1} {...input} />
  </Row>
);

/** A small heading with ornaments at its sides. */
export const Heading = ({ children, name, ...place }: Named) => (
  <Row art="heading" height={48} pad={[0, 60]} justify="center" {...place}>
    <Text name={name} look="heading" size={26} align="center" grow={1}>
      {children}
    </Text>
  </Row>
);

/** A label and its value, in a field of its own. */
export const Reading = ({ name, children, ...place }: Named) => (
  <Row height={48} art="inset" pad={[0, 16]} gap={8} {...place}>
    <Text look="small" fit="both">
      {children}
    </Text>
    <Text name={name} look="song" size={28} align="right" grow={1} />
  </Row>
);

interface FactProps extends Named {
  art?: string;
  label?: string;
  look?: keyof typeof texts;
}

/** A number behind its icon or label; it takes the remaining room. */
export const Fact = ({ art, label, look = "body", name, children, ...place }: FactProps) => (
  <Row gap={8} {...place}>
    {art && <Picture art={art} width={36} height={36} />}
    {label && <Text look="small">{label}</Text>}
    <Text name={name} look={look} grow={1}>
      {children}
    </Text>
  </Row>
);

/** A list of tabs; code fills it and opens a page for the one selected. */
export const TabList = (props: ListProps) => (
  <List
    item="UILibNew/tabButton"
    layout="row"
    selection="single"
    gap={4}
    count={3}
    height={70}
    stays
    {...props}
  />
);

/** Records or people under each other, of which only those in view are drawn. */
export const Rows = (props: ListProps) => (
  <List name="list" layout="column" virtual scroll="vertical" selection="none" gap={6} {...props} />
);

interface NobodyProps extends Named {
  /** The picture of what is missing. */
  art: string;
  dark?: boolean;
}

/** A picture and a text in place of an empty list. */
export const Nobody = ({ art, dark, children, ...place }: NobodyProps) => (
  <Column cover center gap={10} touchable={false} {...place}>
    <Picture art={art} alpha={0.85} />
    <Text look={dark ? "onDarkSmall" : "small"} align="center" width={440}>
      {children}
    </Text>
  </Column>
);

interface TabProps extends Named {
  controller: string;
  index: number;
}

/** A tab that turns the page of a controller by itself, without code. */
export const Tab = ({ controller, index, ...props }: TabProps) => (
  <Use item="UILibNew/tabButton" mode="radio" page={{ controller, index }} {...props} />
);

interface TabsProps extends Common {
  /** The controller with one page for each tab, in their order. */
  controller: string;
  /** Title by button name. */
  tabs: Record<string, string>;
}

/** Tabs that turn the pages of a controller by themselves. */
export const Tabs = ({ controller, tabs, ...place }: TabsProps) => (
  <Row gap={4} {...place}>
    {Object.entries(tabs).map(([name, title], index) => (
      <Tab name={name} controller={controller} index={index} grow={1}>
        {title}
      </Tab>
    ))}
  </Row>
);

type BarOptions = Pick<UseProps, "value" | "max" | "min">;

export const Progress = ({
  look = "gold",
  ...props
}: Common & BarOptions & { look?: "gold" | "jade" | "red" }) => (
  <Use item={`UILibNew/progress_${look}`} {...props} />
);

export const Slider = (props: Common & BarOptions) => <Use item="UILibNew/slider" {...props} />;

export const DropDown = (props: Common & Pick<UseProps, "choices">) => (
  <Use item="UILibNew/dropDownField" {...props} />
);

/** The badge for something new, hidden until code shows it. */
export const RedPoint = (props: Common) => (
  <Picture name="redPoint" art="badge" right={-6} top={-6} visible={false} {...props} />
);

/** The hint that a tap anywhere closes the popup. Views find it by its name, and show it when that is true. */
export const ClosingHint = ({ children = "點擊任意處關閉", ...props }: Named) => (
  <Row
    name="group_clickTip"
    left={0}
    right={0}
    bottom={22}
    center
    touchable={false}
    visible={false}
    stays
    {...props}
  >
    <Row art="chip" pad={[2, 22, 5, 22]}>
      <Text look="onDarkSmall">{children}</Text>
    </Row>
  </Row>
);

/** What the player got, four in a row. */
export const AwardList = (props: ListProps) => (
  <List
    layout="flowAcross"
    columns={4}
    virtual
    scroll="vertical"
    align="center"
    gap={[40, 30]}
    left={60}
    right={60}
    {...props}
  />
);
