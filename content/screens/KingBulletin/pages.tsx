import {
  Button,
  breathe,
  type Children,
  Component,
  Loader,
  Picture,
  placeArt,
  RichText,
  RoundButton,
  Row,
  Text,
} from "../kit";
import type { ComponentProps, LoaderProps } from "../kit/hosts";

const RED = "#a8281f";

interface PageProps extends Pick<ComponentProps, "controllers" | "transitions"> {
  /** Where the words begin. */
  words: number;
  size?: number;
  next?: string;
  children?: Children;
}

/** What one page of the sheet has in common with the others: a headline, words and the way on. */
const Page = ({ words, size = 30, next = "下一則", children, ...props }: PageProps) => (
  <Component width={690} height={1010} {...props}>
    <Row left={70} right={70} top={76} height={68} justify="center" gap={18}>
      <Picture art="newsCloud" />
      <Text name="txt_title" look="heading" size={44} color={RED} width={184} align="center">
        臨江邸報
      </Text>
      <Picture art="newsCloud" flipX />
    </Row>
    {children}
    <RichText
      name="txt_des"
      look="heading"
      size={size}
      color="#3d2115"
      lineSpacing={size - 18}
      valign="top"
      wrap
      left={92}
      top={words}
      width={506}
      height={842 - words}
    />
    <Button name="btn_next" left={235} top={850} width={220} height={88} fontSize={36}>
      {next}
    </Button>
  </Component>
);

const Print = ({ of, at }: Pick<LoaderProps, "at"> & { of: string }) => (
  <Loader art={placeArt(of)} left={69} top={150} width={552} height={330} at={at} />
);

/** The first page has the day in its sun. */
export const KingFirst = (
  <Page words={560}>
    <Print of="printTown" />
    <Row left={69} top={480} width={552} height={58} justify="center" gap={12}>
      <Text look="small" size={22}>
        臨江城開埠以來・每場衝榜揭曉即刊
      </Text>
    </Row>
    <Text look="heading" size={26} color={RED} align="center" left={270} top={196} width={150} height={34}>
      開城第
    </Text>
    <Text
      name="txt_day"
      look="heading"
      size={84}
      color={RED}
      align="center"
      left={245}
      top={226}
      width={200}
      height={100}
    />
    <Text look="heading" size={26} color={RED} align="center" left={270} top={322} width={150} height={34}>
      日
    </Text>
  </Page>
);

/** What goes on in town, or when a race comes again. */
export const KingInfo = (
  <Page words={552} controllers={{ about: ["race", "town"] }}>
    <Print of="printRace" at={{ about: { show: "race" } }} />
    <Print of="printGate" at={{ about: { show: "town" } }} />
    <RichText name="txt_time" look="small" align="center" left={92} top={494} width={506} height={34} />
  </Page>
);

interface NamedProps {
  name: string;
  place: string;
  left: number;
  top: number;
  width: number;
  first?: boolean;
}

/** A player in the news; the magnifying glass leads to their profile. */
const Named = ({ name, place, first, ...box }: NamedProps) => (
  <Component name={name} height={62} {...box}>
    <Row cover art={first ? "newsFirst" : "newsOther"} pad={[0, 62, 8, 28]} gap={8}>
      <Text look="number" size={26} color="#ffdf7a" fit="both">
        {place}
      </Text>
      <Text name="title" look="onDark" size={first ? 30 : 26} color="#ffffff" align="center" grow={1} />
    </Row>
    <RoundButton name="btn_check" sign="search" right={12} top={2} width={50} height={50} />
  </Component>
);

/** The leader of a race. Long names and large numbers take a third line. */
export const KingPlayer = (
  <Page words={744} size={26}>
    <Picture art="newsSun" left={69} top={150} />
    <Component name="comp_figure" left={195} top={166} width={300} height={400} touchable={false} />
    <Named first name="btn_first" place="壹" left={185} top={562} width={320} />
    <Text
      name="txt_value"
      look="heading"
      size={26}
      color={RED}
      align="center"
      left={92}
      top={626}
      width={506}
      height={38}
    />
    <Named name="btn_second" place="貳" left={76} top={668} width={264} />
    <Named name="btn_three" place="參" left={350} top={668} width={264} />
  </Page>
);

/** The last page: a gift for having read them all. */
export const KingReward = (
  <Page words={640} next="讀畢">
    <Picture art="newsSun" left={69} top={150} />
    <Component
      as="button"
      name="loader_box"
      left={235}
      top={262}
      width={220}
      height={220}
      controllers={{ c1: ["waiting", "taken"] }}
      transitions={{ t0: breathe("img_gift") }}
    >
      <Picture name="img_gift" art="newsGift" cover pivot={[0.5, 0.8]} at={{ c1: { show: "waiting" } }} />
      <Picture art="newsGiftTaken" cover at={{ c1: { show: "taken" } }} />
      <Picture art="had" left={50} top={90} width={120} height={85} at={{ c1: { show: "taken" } }} />
    </Component>
  </Page>
);
