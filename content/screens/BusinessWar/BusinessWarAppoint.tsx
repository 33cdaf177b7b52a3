import { Button, CheckBox, Popup, Row, Spring, Text } from "../kit";
import { CandidateList, JobTabs, SeatList } from "../kit/choosing";

/** Who goes to war. */
export default (
  <Popup title="選擇出戰英雄" width={700} height={1080} gap={8}>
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
    <Row height={90} pad={[0, 0, 0, 8]}>
      <CheckBox name="btn_times">使用次數×3</CheckBox>
      <Spring />
      <Button name="btn_fight" width={240}>
        出戰
      </Button>
    </Row>
  </Popup>
);
