import { Button, Component, Loader, Picture, RoundButton, Row, Text } from "../kit";

const chosen = { button: { show: "selected" } };

/** A tab that turns to a page of the table. */
export const pageTab = (
  <Component as="button" width={112} height={50} controllers={{ button: ["up", "selected"] }}>
    <Picture art="caption" cover />
    <Picture art="incomePlate" cover at={chosen} />
    <Text name="title" look="songDark" size={24} align="center" left={6} right={6} top={3} height={38} />
  </Component>
);

const house = (name: string, left: number) => (
  <Loader name={name} left={left} top={14} width={128} height={128} fit="contain" />
);

const rising = { c1: { show: "rising" } };

/** What a building does for its neighbours, and what two of them would do once they are merged. */
export const BuildHalo = (
  <Component width={718} height={252} controllers={{ c1: ["rising", "full"] }}>
    <Picture art="tableSheet" cover />
    {house("buildLoad1", 20)}
    <Row left={20} width={128} top={146} height={38} justify="center">
      <Text name="txt_val1" look="good" fit="both" />
    </Row>
    <Row cover at={rising}>
      <Picture art="plus" left={146} top={58} width={32} height={32} />
      {house("buildLoad3", 176)}
      <Picture art="next" left={312} top={54} width={40} height={40} />
      {house("buildLoad2", 360)}
      <Row left={360} width={128} top={146} height={38} justify="center">
        <Text name="txt_val2" look="good" fit="both" />
      </Row>
      <Text look="small" left={520} width={100} top={34} height={34}>
        其他同級
      </Text>
      <Text name="txt_buildNum" look="song" left={622} width={60} top={34} height={34} />
      <Button name="btn_onekeyUp" left={500} top={86} width={200}>
        一鍵合併
      </Button>
    </Row>
    <Row left={20} width={460} top={183} height={56} gap={8}>
      <RoundButton name="btn_tip2" sign="help" scale={0.8} />
      <Text look="small" grow={1}>
        光環範圍內的產業獲得額外收益
      </Text>
    </Row>
    <Row left={176} right={30} top={60} height={40} at={{ c1: { show: "full" } }}>
      <Text look="song" fit="both">
        已達最高級
      </Text>
    </Row>
  </Component>
);
