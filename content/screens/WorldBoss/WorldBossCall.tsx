import { screen } from "../../art/look";
import { Button, Column, Cost, Desk, Place, Row, Scene, Spring, Stack, Stand, Text } from "../kit";
import { Fact } from "../kit/pets";

/** Height of the desk; the giant stands at its edge. */
const DESK = 452;

/** A player who has helped to bring the giant down may wake one of his own here. */
export default (
  <Place
    title="召喚"
    tint="Jade"
    controllers={{ c1: ["allowed", "forbidden"] }}
    scene={[
      <Scene
        art="resource/assets/image/bigBg/WorldBoss_Bg_0.jpg"
        above={DESK}
        foot={screen.tall - (screen.height - DESK)}
      />,
      <Stand above={DESK} soles={20} />,
    ]}
  >
    <Desk
      height={DESK}
      gap={14}
      head={
        <Row left={24} right={24} top={-9} height={88} art="plaque" pad={[0, 44, 10, 44]} justify="between">
          <Fact name="txt_quality" width={200} color="#ffdf7a">
            品質
          </Fact>
          <Fact name="txt_intelligence" width={200}>
            資質
          </Fact>
        </Row>
      }
      foot={[
        <Spring />,
        <Stack width={300} height={98}>
          <Button
            name="btn_call"
            width={300}
            height={98}
            fontSize={36}
            at={{ c1: { grayed: { forbidden: true } } }}
          >
            召喚
          </Button>
        </Stack>,
      ]}
    >
      <Row height={96} art="inset" pad={[8, 24]}>
        <Text name="txt_dec" wrap align="center" height={76} grow={1} />
      </Row>
      <Stack grow={1}>
        <Column cover center gap={8} at={{ c1: { show: "allowed" } }}>
          <Text look="onDarkSmall" align="center" width={560}>
            集齊殘魂，便可喚醒一隻隨行。
          </Text>
          <Cost name="item_cost" width={240} />
        </Column>
        <Column cover center at={{ c1: { show: "forbidden" } }}>
          <Text look="onDark" align="center" width={600}>
            參與擊倒首領後，方可召喚。
          </Text>
        </Column>
      </Stack>
    </Desk>
  </Place>
);
