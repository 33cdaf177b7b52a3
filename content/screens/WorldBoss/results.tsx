// The end of a fight against the giant: who brought it down, what it leaves behind, and the closing message.
import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  ClosingHint,
  Column,
  Component,
  Loader,
  Picture,
  Popup,
  Row,
  Stack,
  Text,
  Use,
} from "../kit";
import { middle } from "./layout";

/** First only the giant shows, then the player who brought it down, standing over the rubble. */
export const WorldBossResult = (
  <Component
    panel="screen"
    width={screen.width}
    height={screen.height}
    controllers={{ c1: ["victory", "fall"] }}
    opaque
  >
    <Loader name="loader_BG" fit="cover" valign="top" cover />
    <Component name="btn_spine" left={362} top="61%" width={1} height={1} />
    <Component name="btn_effect" left={375} top="50%" width={1} height={1} />
    <Stack cover at={{ c1: { show: "victory" } }}>
      <Picture art="hoardGlow" left={25} bottom={300} />
      <Component name="btn_spinePlayer" left={75} top={226} width={600} bottom={330} touchable={false} />
      <Column
        name="group_victor"
        left={135}
        right={135}
        bottom={96}
        height={186}
        art="plaque"
        pad={[14, 30, 24, 30]}
        gap={4}
        align="center"
      >
        <Use name="titleCom" item="UILibNew/titleCom" />
        <Text name="txt_playName" look="onPicture" size={36} align="center" width={400} />
        <Text name="txt_rankName" look="onDarkSmall" color="#ffdf7a" align="center" width={400} />
      </Column>
    </Stack>
    <Row
      name="group_up"
      left={75}
      right={75}
      top={36}
      height={92}
      art="plaque"
      pad={[0, 40, 12, 40]}
      at={{ c1: { show: "victory" } }}
    >
      <Text look="title" size={40} align="center" grow={1}>
        首領已被擊倒
      </Text>
    </Row>
    <ClosingHint bottom={42} />
  </Component>
);

const opening: TransitionData = {
  autoPlay: true,
  steps: [
    {
      at: 0,
      target: "comp_glow",
      what: "scale",
      from: [0.2, 0.2],
      to: [1, 1],
      duration: 700,
      ease: "quadOut",
    },
    { at: 0, target: "closed", what: "alpha", to: 1 },
    { at: 0, target: "opened", what: "alpha", to: 0 },
    ...[-5, 5, -5, 5, 0].map((to, i) => ({
      ...{ at: 260 + i * 70, target: "closed", what: "rotation" as const },
      ...{ to, duration: 70 },
    })),
    { at: 620, target: "closed", what: "alpha", to: 0 },
    { at: 620, target: "opened", what: "alpha", to: 1 },
    {
      at: 620,
      target: "opened",
      what: "scale",
      from: [0.8, 0.8],
      to: [1, 1],
      duration: 260,
      ease: "backOut",
    },
  ],
};

/** A box springs open; any tap goes on to what is inside. */
export const HuntBoxEffect = (
  <Component panel="popup" width={screen.width} height={900} transitions={{ opening }} opaque>
    <Component name="comp_glow" left={25} top="50%" width={700} height={0} pivot={middle}>
      <Picture art="hoardGlow" left={0} top={-350} />
    </Component>
    {(["closed", "opened"] as const).map((lid, i) => (
      <Component name={lid} left={165} top="50%" width={420} height={0} pivot={middle} alpha={i ? 0 : 1}>
        <Picture art={i ? "greatChestOpen" : "greatChest"} left={0} top={-203} />
      </Component>
    ))}
    <ClosingHint bottom={90} />
  </Component>
);

/** The message that the time for the boss or for the hunt is up. */
export const WorldBossEnd = (
  <Popup title="活動結束" width={620}>
    <Text look="body" wrap align="center" height={90}>
      {"古跡大門已經關上。\n養足精神，下次再來！"}
    </Text>
    <Row justify="center">
      <Button name="btn_stop" width={240}>
        知道了
      </Button>
    </Row>
  </Popup>
);
