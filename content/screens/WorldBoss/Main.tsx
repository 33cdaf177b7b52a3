import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { ABOVE, bowls, grip, lookout } from "../../art/places/ruinGate";
import {
  Button,
  Column,
  Component,
  Fire,
  Foot,
  hop,
  Loader,
  Picture,
  Place,
  placeArt,
  SceneButton,
  Stack,
  Text,
  Use,
} from "../kit";

/** Turns a height in the painting into one from the middle of the screen. */
const from = (y: number) => y - screen.height / 2;

/** The giant breathes; its head lies on the wall. */
const breath: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [8, 0].map((y, i) => ({
    ...{ at: i * 1600, target: "giant", what: "place" as const, relative: true },
    ...{ to: [0, y] as [number, number], duration: 1600, ease: "sineInOut" as const },
  })),
};

/** The gate hangs in the middle, so that it stands free on every screen. */
const Gate = () => (
  <Component
    name="comp_scene"
    left={0}
    width={screen.width}
    top="50%"
    height={0}
    controllers={{ gate: ["awake", "rising", "fallen", "den"] }}
  >
    <Loader name="loader_bg" left={0} top={from(-ABOVE)} width={screen.width} height={screen.tall} />
    <Component
      left={lookout.left}
      top={from(lookout.top)}
      width={lookout.width}
      height={lookout.height}
      transitions={{ breath }}
      at={{ gate: { show: ["awake", "rising"], move: { rising: [0, 110] }, tween: 900 } }}
    >
      <Loader
        name="giant"
        art={placeArt("giantLookout")}
        left={0}
        top={0}
        width={lookout.width}
        height={lookout.height}
      />
    </Component>
    <Loader
      name="loader_gate"
      art={placeArt("ruinGate")}
      left={0}
      top={from(-ABOVE)}
      width={screen.width}
      height={screen.tall}
    />
    <Loader
      art={placeArt("giantGrip")}
      left={grip.left}
      top={from(grip.top)}
      width={grip.width}
      height={grip.height}
      at={{ gate: { show: ["awake", "rising"] } }}
    />
    {bowls.map(([x, y], i) => (
      <Fire
        left={x - 52}
        top={from(y - 154)}
        scale={0.9}
        late={i}
        at={{ gate: { show: ["awake", "rising", "fallen"] } }}
      />
    ))}
  </Component>
);

/** The button of the boxes; it shakes while somebody has left one to open. */
export const btn_box = (
  <SceneButton title="寶箱" transitions={{ t0: hop("icon") }}>
    <Picture name="icon" art="chest3" left={20} top={8} width={70} height={68} pivot={[0.5, 1]} />
  </SceneButton>
);

const inMode = (mode: "boss" | "hunt") => ({ c2: { show: mode } });
const when = (...states: string[]) => ({ c1: { show: states } });

/** The gate of the ruin, where the giant lives and beasts hide. */
export default (
  <Place
    title="天災首領"
    tint="Jade"
    scene={<Gate />}
    controllers={{
      c1: ["waiting", "running", "defeated", "over", "waitingForHunt"],
      c2: ["boss", "hunt"],
    }}
  >
    <Column left={12} top={104} gap={4}>
      <SceneButton name="btn_rank" art="power" title="傷害榜" />
      <SceneButton name="btn_exchange" art="signShop" title="兌換" />
    </Column>
    <SceneButton name="btn_call" art="signCall" title="召喚" right={12} top={104} at={inMode("boss")} />
    <Use name="btn_box" item="btn_box" right={12} top={104} at={inMode("hunt")} />

    <Use name="item_player" item="victor" left={115} top="16%" at={when("defeated")} />

    <Column
      left={34}
      right={34}
      bottom={124}
      height={112}
      art="plaque"
      pad={[14, 34, 22, 34]}
      gap={4}
      justify="center"
    >
      <Text name="txt_des_0" look="onDark" size={26} align="center">
        派出英雄討伐首領，傷害越高，獎勵越豐厚。
      </Text>
      <Text name="txt_des_1" look="onDarkSmall" align="center">
        首領倒下後，所有出力者按傷害排名領賞。
      </Text>
    </Column>

    <Foot left={0} right={0} bottom={0}>
      <Stack grow={1} height={48}>
        <Text name="txt_time" look="onDark" size={26} cover at={when("waiting", "waitingForHunt")}>
          准备中:01:59:59
        </Text>
        <Text name="txt_endDes" look="onDark" size={26} cover at={when("over")}>
          首領已離去
        </Text>
        <Text
          look="onDark"
          size={26}
          color="#a8e58c"
          cover
          at={{ ...when("running"), c2: { text: { boss: "討伐進行中", hunt: "狩獵進行中" } } }}
        >
          討伐進行中
        </Text>
        <Text
          look="onDark"
          size={26}
          color="#ffdf7a"
          cover
          at={{ ...when("defeated"), c2: { text: { boss: "首領已倒下", hunt: "猛獸已清剿" } } }}
        >
          首領已倒下
        </Text>
      </Stack>
      <Stack width={300} height={98}>
        <Button
          name="btn_state"
          width={300}
          height={98}
          fontSize={36}
          at={{ c1: { grayed: { waiting: true, over: true, waitingForHunt: true } } }}
        />
        <Text
          look="heading"
          size={36}
          align="center"
          cover
          touchable={false}
          at={{
            ...when("running", "defeated", "over", "waitingForHunt"),
            c2: { text: { boss: "進入古跡", hunt: "進入狩獵" } },
          }}
        >
          進入古跡
        </Text>
      </Stack>
    </Foot>
  </Place>
);
