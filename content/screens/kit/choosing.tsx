import { List } from "./elements";
import type { ListProps } from "./hosts";

/** All, then the five jobs; `PeopleChooser` or `showJobs` fills it. */
export const JobTabs = (props: ListProps) => (
  <List
    name="list_type"
    item="UILibNew/jobTab"
    layout="row"
    selection="single"
    gap={6}
    width={534}
    height={60}
    {...props}
  />
);

/** Whom one can choose from. */
export const CandidateList = (props: ListProps) => (
  <List
    name="list"
    item="UILibNew/candidateItem"
    layout="flowAcross"
    virtual
    scroll="vertical"
    gap={[8, 10]}
    {...props}
  />
);

/** The places for them. */
export const SeatList = (props: ListProps) => (
  <List name="list2" item="UILibNew/seatItem" layout="row" gap={8} height={122} {...props} />
);
