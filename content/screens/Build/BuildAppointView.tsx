import { Button, CandidateList, JobTabs, Popup, Row, SeatList, Text } from "../kit";

/** Lets the player choose the heroes who run a kind of shop. */
export default (
  <Popup title="委任英雄" width={700} gap={8} controllers={{ c1: ["some", "nobody"] }}>
    <Row height={136} art="insetDark" pad={[8, 0, 0, 0]} justify="center">
      <SeatList width={512} scroll="none" />
    </Row>
    <Row height={40} justify="center" gap={8}>
      <Text look="song" fit="both">
        產業總加成
      </Text>
      <Text name="txt_total" look="good" size={30} width={130} />
    </Row>
    <Row justify="center">
      <JobTabs />
    </Row>
    <Row height={384} art="inset" pad={[8, 14]}>
      <CandidateList align="center" grow={1} height={368} />
      <Row cover justify="center" touchable={false} at={{ c1: { show: "nobody" } }}>
        <Text look="small" align="center" fit="both">
          還沒有這一行的英雄
        </Text>
      </Row>
    </Row>
    <Row justify="center">
      <Button name="btn_allDown">委任</Button>
    </Row>
  </Popup>
);
