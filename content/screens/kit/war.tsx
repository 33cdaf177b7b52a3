import { Button } from "./buttons";
import { CandidateList, JobTabs, SeatList } from "./choosing";
import { Row, Text } from "./elements";
import { Popup } from "./frames";
import type { Children } from "./ScreenElement";

interface WarAppointmentProps {
  title: string;
  /** What is decided besides, and the button that sends them out. */
  children: Children;
}

/** Who goes out to fight: `WarTeam` of the client fills it. */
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
