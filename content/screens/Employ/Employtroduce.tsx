import {
  Button,
  Column,
  Component,
  CostButton,
  Picture,
  Popup,
  RoundButton,
  Row,
  Stack,
  Text,
  Use,
  Vignette,
} from "../kit";

const [WIDTH, HEIGHT] = [292, 392];
const both = { party: { show: "both" } } as const;

/** A contract with a guest, and with those who come along. */
export default (
  <Popup
    title="招募"
    width={710}
    gap={22}
    pad={[76, 40, 40, 40]}
    controllers={{ c1: ["open", "owned"], party: ["both", "alone"] }}
  >
    <Row gap={26} align="start" justify="center" height={538}>
      <Column gap={10} align="center" width={WIDTH} at={{ party: { move: { alone: [159, 0] } } }}>
        <Stack width={WIDTH} height={HEIGHT}>
          <Vignette
            place="snowGate"
            view={[-104, -262, 500, 1083]}
            name="comp_guest"
            holder="comp_hero"
            width={WIDTH}
            height={HEIGHT}
          />
          <Use name="comp_pennant" item="Servant/heroPennant" left={-14} top={-6} />
        </Stack>
        <Row gap={8} height={44} justify="center">
          <Text look="small" fit="both">
            資質
          </Text>
          <Text name="txt_talent" look="heading" size={30} width={60} />
          <Picture art="power" width={36} height={36} />
          <Text name="txt_power" look="heading" size={30} width={80} />
        </Row>
        <Button name="btn_hero" look="paper" small width={220}>
          英雄
        </Button>
      </Column>
      <Column gap={10} align="center" width={WIDTH} at={both}>
        <Vignette
          place="snowGate"
          view={[-104, -262, 500, 1083]}
          name="comp_friend"
          holder="comp_bosom"
          width={WIDTH}
          height={HEIGHT}
        />
        <Text look="small" align="center" height={44}>
          隨行而來
        </Text>
        <Button name="btn_bosom" look="paper" small width={220}>
          貴族
        </Button>
      </Column>
    </Row>
    <Component name="comp_swipe" left={40} right={40} top={76} height={HEIGHT} opaque />
    <Row flow="stack" height={106}>
      <CostButton name="btn_employ" left={190} top={0} at={{ c1: { show: "open" } }}>
        招募
      </CostButton>
      <Text look="good" size={34} align="center" left={0} right={0} top={30} at={{ c1: { show: "owned" } }}>
        已招募
      </Text>
    </Row>
    <RoundButton name="btn_left" sign="previous" left={8} top={260} />
    <RoundButton name="btn_right" sign="next" right={8} top={260} />
  </Popup>
);
