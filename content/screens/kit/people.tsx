import { Column, Component, List, Loader, Picture, Row, Stack, Text, Use } from "./elements";
import type { Common, ComponentProps, ListProps } from "./hosts";
import type { Children } from "./ScreenElement";

/** Width of the VIP chip, which a name beside it leaves free. */
const CHIP = 84;

/** A chip with the player's level as a guest of honour (VIP), hidden for players without one. */
export const VipChip = () => (
  <Row name="group_vip" art="chip" width={CHIP} height={30} justify="center" pad={[0, 0, 2, 0]}>
    <Text name="txt_vip" look="number" size={22} color="#ffe08a" align="center" width={76}>
      vip8
    </Text>
  </Row>
);

interface PlayerRowProps extends Omit<ComponentProps, "as" | "art"> {
  /** Leaves room for the rank on a board; the first three get a seal. */
  ranked?: boolean;
  /** Replaces the player's head. */
  head?: Children;
  /** Stands below the name, in place of title and server. */
  line?: Children;
  /** What the list is about, such as an income; stands at the right edge. */
  children?: Children;
}

/**
 * A player in a list: `showPlayer(this, record)` fills it, whatever else stands in the row.
 *
 *     export const MemberItem = <PlayerRow><Text name="txt_income" look="heading" /></PlayerRow>;
 */
export const PlayerRow = ({ ranked, head, line, controllers, children, ...props }: PlayerRowProps) => (
  <Component
    as="button"
    width={702}
    height={100}
    controllers={{ whose: ["other", "mine"], ...controllers }}
    {...props}
    opaque
  >
    <Picture art="row" cover at={{ whose: { show: "other" } }} />
    <Picture art="rowMine" cover at={{ whose: { show: "mine" } }} />
    <Row cover pad={[0, 24, 8, ranked ? 12 : 20]} gap={14}>
      {ranked && (
        <Stack>
          <Text
            name="txt_rank"
            look="heading"
            size={34}
            align="center"
            width={62}
            height={62}
            color="#8a4a24"
          />
          {[1, 2, 3].map((place) => (
            <Picture name={`img_rank${place}`} art={`place${place}`} visible={false} />
          ))}
        </Stack>
      )}
      {head ?? <Use name="btn_head" item="UILibNew/HeadItem_row" />}
      <Column grow={1} gap={2}>
        <Row height={38}>
          <Text name="txt_name" grow={1} margin={[0, CHIP + 10, 0, 0]}>
            沈萬三
          </Text>
          <Row left={100} top={4}>
            <VipChip />
          </Row>
        </Row>
        <Row height={32}>
          {line ?? [
            <Use name="titleCom" item="UILibNew/titleLine" />,
            <Text name="txt_server" look="tiny" left={110} top={3} width={110}>
              12服
            </Text>,
          ]}
        </Row>
      </Column>
      {children}
    </Row>
  </Component>
);

/** A place on a board, of a player or of a guild with its flag: the class `RankdetailItem` fills it. */
export const BoardRow = (props: Omit<ComponentProps, "as" | "art">) => (
  <PlayerRow
    ranked
    controllers={{ c1: ["player", "guild"] }}
    head={
      <Stack width={80} height={80}>
        <Use name="btn_head" item="UILibNew/HeadItem_row" at={{ c1: { show: "player" } }} />
        <Loader name="loader_flag" width={80} height={80} at={{ c1: { show: "guild" } }} />
      </Stack>
    }
    {...props}
  >
    <Text name="txt_value" look="heading" align="right" width={170} />
  </PlayerRow>
);

/** All places of a board, one below the other. */
export const BoardRows = (props: ListProps) => (
  <List
    item="UILibNew/RankInfoItem0"
    layout="column"
    virtual
    scroll="vertical"
    selection="none"
    gap={4}
    {...props}
  />
);

const worths = {
  influence: ["UILibNew/GYZY_yingxiangli", "影響力"],
  honour: ["UILibNew/GYZY_rongyuzhi", "榮譽"],
} as const;

interface WorthProps extends Common {
  of: keyof typeof worths;
  /** Name of the text with the number. */
  name: string;
  color?: string;
  /** Drawn over the row. */
  children?: Children;
}

/** A value of a confidant: its icon, what it is called, and the number. */
export const Worth = ({ of, name, color = "#ffdf7a", children, ...place }: WorthProps) => (
  <Row gap={10} width={286} {...place}>
    <Picture art={worths[of][0]} width={50} height={50} />
    <Text look="onDarkSmall" fit="both">
      {worths[of][1]}
    </Text>
    <Text name={name} look="number" size={36} color={color} grow={1}>
      0
    </Text>
    {children}
  </Row>
);

/** The same value on a small card: only icon and number. */
export const CardWorth = ({ art, name }: { art: "influence" | "charm"; name: string }) => (
  <Row width={98} gap={2}>
    <Picture art={art} width={30} height={30} />
    <Text name={name} look="number" size={22} align="center" grow={1} />
  </Row>
);
