import {
  CandidateList,
  Column,
  Component,
  JobTabs,
  LadderRow,
  List,
  PlayerRow,
  Row,
  SeatList,
  TargetRow,
  Text,
  Use,
} from "../kit";

/** Players in a list. */
export const playerItem = (
  <PlayerRow ranked>
    <Text name="txt_value" look="heading" align="right" width={150} />
  </PlayerRow>
);

export const targetItem = <TargetRow />;

export const ladderItem = <LadderRow />;

const holders = ["comp_hero", "comp_confidant", "comp_pet", "comp_pupil", "comp_player"];

/** Figures of people, to compare their looks. */
export const people = (
  <Component width={702} height={1090}>
    <Column cover gap={12}>
      <Row justify="between">
        {holders.map((name) => (
          <Component name={name} width={130} height={260} />
        ))}
      </Row>
      <List name="list_players" item="playerItem" gap={4} height={204} scroll="vertical" />
      <Row flow="stack" height={560}>
        {[2, 1, 3].map((place, i) => (
          <Use
            name={`btn_top${place}`}
            item={`UILibNew/topPlace${place}`}
            left={i * 220 - 10}
            bottom={0}
            scale={0.85}
          />
        ))}
      </Row>
    </Column>
  </Component>
);

/** Rows of targets and ladders, and the pieces that choose people. */
export const tasks = (
  <Component width={702} height={900}>
    <Column cover gap={12}>
      <List name="list_targets" item="targetItem" gap={4} height={228} scroll="vertical" />
      <List name="list_ladder" item="ladderItem" gap={0} height={228} scroll="vertical" />
      <JobTabs />
      <CandidateList grow={1} />
      <SeatList />
      <Text name="txt_total" look="songDark" align="center" />
    </Column>
  </Component>
);
