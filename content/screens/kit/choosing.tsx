import { Button } from "./buttons";
import { Component, List, Loader, Picture, Row, Spring, Text, Use } from "./elements";
import { Popup, type PopupProps } from "./frames";
import type { ListProps } from "./hosts";

/** Tabs for everybody, then for each of the five jobs; `PeopleChooser` or `showJobs` fills them. */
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

/** The people to choose from. */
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

/** The seats of the people who have been chosen. */
export const SeatList = (props: ListProps) => (
  <List name="list2" item="UILibNew/seatItem" layout="row" gap={8} height={122} {...props} />
);

/** An item that can be given as a gift. */
export const GiftItem = () => (
  <Component as="button" width={270} height={290} controllers={{ button: ["up", "selected"] }}>
    <Picture
      art="chosen"
      left={-10}
      top={-14}
      width={290}
      height={290}
      at={{ button: { show: "selected" } }}
    />
    <Picture art="card" left={15} right={15} top={10} bottom={10} />
    <Loader name="icon" left={70} top={34} width={130} height={130} />
    <Text
      name="title"
      look="heading"
      size={26}
      align="center"
      wrap
      left={26}
      right={26}
      top={180}
      height={80}
    />
  </Component>
);

/** Lets the player give one of two items, drawn by the package's "selectGiftItem": `showGifts(this, …)` fills it. */
export const GiftPopup = ({ children, ...props }: PopupProps) => (
  <Popup width={660} height={560} controllers={{ gift: ["first", "second"] }} {...props}>
    <Row justify="center" gap={20}>
      {[0, 1].map((index) => (
        <Use
          name={`btn_gift${index + 1}`}
          item="selectGiftItem"
          mode="radio"
          page={{ controller: "gift", index }}
        />
      ))}
    </Row>
    <Spring />
    <Row justify="center">
      <Button name="btn_select" width={240}>
        {children}
      </Button>
    </Row>
  </Popup>
);
