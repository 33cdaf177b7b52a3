import { Column, Component, Loader, Picture, Row, Stack, Text, Use } from "./elements";
import type { Arranged, Common } from "./hosts";
import { RedPoint } from "./pieces";
import type { Children } from "./ScreenElement";

/** Height of the desk with the cells, over which the gold washers are seen. */
export const CELLS = 650;

const virtues = {
  pro_loyal: "忠誠",
  pro_prestige: "聲望",
  pro_strength: "體魄",
  pro_faith: "信念",
  pro_toughness: "堅韌",
};

interface VirtuesProps extends Common, Pick<Arranged, "gap"> {
  across?: boolean;
  /** Length of a bar. */
  bar?: number;
  /** For texts on paper. */
  plain?: boolean;
}

/** The five virtues of a captive: `showVirtues(this.parts, captive)` fills them. */
export const Virtues = ({ across, bar = across ? 118 : 144, plain, ...place }: VirtuesProps) => {
  const look = plain ? "small" : "onDarkSmall";
  const bars = Object.entries(virtues).map(([name, title]) =>
    across ? (
      <Column grow={1} gap={2} align="center">
        <Text look={look} fit="both">
          {title}
        </Text>
        <Use name={name} item="virtueBar" width={bar} height={26} />
      </Column>
    ) : (
      <Row gap={6} height={28}>
        <Text look={look} width={46}>
          {title}
        </Text>
        <Use name={name} item="virtueBar" width={bar} height={26} />
      </Row>
    ),
  );
  return across ? (
    <Row gap={10} {...place}>
      {bars}
    </Row>
  ) : (
    <Column gap={1} {...place}>
      {bars}
    </Column>
  );
};

/** A captive's job and name, on silk in the colour of their quality. */
export const CaptiveName = ({ children, ...place }: Common & { children?: Children }) => (
  <Stack width={270} height={76} {...place} touchable={false}>
    <Loader name="loader_quatityBg" art="JY_JB_yanse3" cover />
    <Row cover pad={[0, 44, 8, 16]} gap={8}>
      <Loader name="loader_job" width={44} height={44} />
      <Text name="txt_name" look="onPicture" size={30} grow={1}>
        李文彬
      </Text>
    </Row>
    {children}
  </Stack>
);

/** The speech bubble of a captive; it grows out of the mouth. */
export const Saying = ({ name, text, ...place }: Common & { text: string }) => (
  <Component name={name} width={334} height={132} pivot={[0, 0.25]} touchable={false} {...place}>
    <Picture art="bubble_301" cover />
    <Text name={text} look="body" size={24} wrap valign="middle" left={36} right={20} top={10} bottom={14} />
  </Component>
);

/** The button that collects the gold dust made so far: the class `IncomeClock` fills it, and a text with the amount. */
export const IncomeSeat = (place: Common) => (
  <Component as="button" width={128} height={128} {...place}>
    <Picture art="incomeSeat" cover />
    <Picture name="proval" art="incomeRing" cover fill={{ method: "ring", amount: 0 }} />
    <Loader name="iconLoad" left={30} top={30} width={68} height={68} />
    <RedPoint right={6} top={0} />
  </Component>
);
