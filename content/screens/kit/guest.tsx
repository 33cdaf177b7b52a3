import { Column, RichText, Row, Text } from "./elements";
import type { Common } from "./hosts";
import { Progress } from "./pieces";
import type { Children } from "./ScreenElement";

interface GuestRankProps extends Common {
  /** Names of the texts: the level, and what the next one asks for. */
  level: string;
  next: string;
  /** Text before what the next level asks for. */
  lead?: string;
  children?: Children;
}

/** The player's level as a guest of honour, and the way to the next one. */
export const GuestRank = ({ level, next, lead, children, ...place }: GuestRankProps) => (
  <Row height={96} gap={14} {...place}>
    <Row width={74} height={74} art="levelSeal" pad={[0, 4, 2, 4]}>
      <Text name={level} look="number" size={30} color="#ffe08a" align="center" grow={1}>
        0
      </Text>
    </Row>
    <Column grow={1} gap={4}>
      <Row name="group_next" height={36} gap={8}>
        {lead && (
          <Text look="onDark" fit="both">
            {lead}
          </Text>
        )}
        <RichText name={next} look="onDark" grow={1} wrap={false} />
      </Row>
      <Progress name="progressBar" look="gold" width="100%" height={34} />
    </Column>
    {children}
  </Row>
);
