import { Button } from "./buttons";
import { CandidateList, JobTabs, SeatList } from "./choosing";
import { Column, Component, List, Picture, Row, Text, Use } from "./elements";
import { Popup } from "./frames";
import { Cost } from "./pieces";
import type { Children } from "./ScreenElement";

interface WarAppointmentProps {
  title: string;
  /** Further choices, and the button that sends the heroes out. */
  children: Children;
}

/** The popup in which the player chooses who goes out to fight: the client's `WarTeam` fills it. */
export const WarAppointment = ({ title, children }: WarAppointmentProps) => (
  <Popup title={title} width={700} height={1080} gap={8}>
    <Row height={146} art="insetDark" pad={[10, 0, 6, 0]} justify="center">
      <SeatList width={606} gap={6} scroll="none" />
    </Row>
    <Row height={54} pad={[0, 8, 0, 10]} gap={10}>
      <Text name="txt_power" look="heading" size={28} grow={1}>
        陣容總戰力：0
      </Text>
      <Button name="btn_clear" look="paper" small width={120} height={52}>
        清空
      </Button>
    </Row>
    <Row justify="center">
      <JobTabs />
    </Row>
    <Row flow="stack" grow={1} art="inset">
      <CandidateList align="center" left={14} right={14} top={8} bottom={8} />
    </Row>
    {children}
  </Popup>
);

/** How many wanted letters the player has of each kind: the client's `showStock` fills it. */
export const LetterStock = () => (
  <Row gap={10}>
    <Cost name="btn_letter0" width={130} />
    <Cost name="btn_letter1" width={130} />
  </Row>
);

interface LetterPopupProps {
  title: string;
  /** How many lines of text explain the chosen letter. */
  lines: number;
  children: string;
}

/** Lets the player choose one of several letters: the client's `LetterChoice` fills the list. */
export const LetterPopup = ({ title, lines, children }: LetterPopupProps) => (
  <Popup title={title} width={680} close="btn_close">
    <List
      name="list"
      item="wantedItemSelect"
      layout="row"
      selection="single"
      align="center"
      gap={14}
      width={568}
      height={236}
      self="center"
    />
    <Column art="inset" pad={[16, 22]} gap={6}>
      {Array.from({ length: lines }, (_, line) => (
        <Row gap={10} height={36}>
          <Picture art="tick" width={26} height={26} />
          <Text name={`txt_des${line}`} size={24} grow={1} />
        </Row>
      ))}
    </Column>
    <Row justify="center">
      <Button name="btn_ok" look="red" width={240}>
        {children}
      </Button>
    </Row>
  </Popup>
);

interface TownsmanProps {
  width?: number;
  height?: number;
  /** Behind the name. */
  time?: Children;
  /** Below the name. */
  lines: Children;
  /** What can be done, at the right edge. */
  children?: Children;
}

/** A player whom the town talks about; `showPlayer` fills head and name. */
export const Townsman = ({ width = 636, height = 142, time, lines, children }: TownsmanProps) => (
  <Component as="button" width={width} height={height} opaque>
    <Picture art="row" cover />
    <Row cover pad={[0, 18, 8, 18]} gap={14}>
      <Use name="btn_head" item="UILibNew/HeadItem_row" />
      <Column grow={1}>
        <Row gap={8} height={38}>
          <Text name="txt_name" width={time ? 148 : 170} />
          <Text name="txt_title" look="small" grow={1} />
          {time}
        </Row>
        {lines}
      </Column>
      {children}
    </Row>
  </Component>
);
