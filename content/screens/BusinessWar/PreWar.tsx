import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { castleSize } from "../../art/places/warMap";
import {
  Button,
  CheckBox,
  Column,
  Component,
  CostButton,
  Foot,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RichText,
  Row,
  Scene,
  Shape,
  Spring,
  Stack,
  Text,
  Use,
  VipChip,
} from "../kit";

/** The middle of each isle on a screen of the usual height. */
const isles = [
  [112, 306],
  [352, 292],
  [606, 320],
  [122, 532],
  [366, 526],
  [618, 546],
] as const;
/** Below the eave and above the desk. */
const MAP = { top: 95, height: 577 };
const DESK = 662;
const shown = (target: string, at: number, to: number, duration: number): TransitionStep => ({
  ...{ at, target, what: "alpha", to, duration },
});

/** Somebody is found: the stronghold rises out of the mist and a face looks out … */
const t0: TransitionData = {
  steps: [
    shown("img_mist", 0, 0, 400),
    shown("icon", 0, 1, 300),
    { at: 0, target: "icon", what: "place", from: [0, 26], to: [0, 0], relative: true, duration: 300 },
    {
      at: 200,
      target: "btn_head",
      what: "scale",
      from: [0, 0],
      to: [1.25, 1.25],
      duration: 260,
      ease: "backOut",
    },
  ],
};
/** … which then gives way to the owner's seal at the wall. */
const t1: TransitionData = {
  steps: [
    { at: 0, target: "btn_head", what: "scale", to: [0, 0], duration: 180, ease: "quadIn" },
    { at: 100, target: "btn_owner", what: "scale", from: [0, 0], to: [1, 1], duration: 260, ease: "backOut" },
  ],
};

/** Of a rival, without the frame that players choose. */
export const rivalFace = (
  <Component width={92} height={92} touchable={false}>
    <MaskShape name="round" kind="ellipse" left={6} top={6} width={80} height={80} />
    <Shape kind="ellipse" fill="#2f8590" left={6} top={6} width={80} height={80} />
    <Loader name="loader_head" fit="cover" left={6} top={6} width={80} height={80} mask="round" />
    <Picture art="faceRing" cover />
  </Component>
);

/** A card comes in. */
const dealt: TransitionData = {
  steps: [
    { at: 0, what: "alpha", from: 0, to: 1, duration: 220 },
    { at: 0, what: "place", from: [0, 40], to: [0, 0], relative: true, duration: 220, ease: "quadOut" },
  ],
};

/** Where somebody may be found. */
export const btn_castle_item = (
  <Component
    as="button"
    width={castleSize.width}
    height={castleSize.height}
    controllers={{ c1: ["mist", "found"] }}
    transitions={{ t0, t1 }}
  >
    <Loader name="icon" cover at={{ c1: { show: "found" } }} />
    <Picture name="img_mist" art="mist" left={0} top={castleSize.centre[1] - 110} />
    <Use name="btn_owner" item="rivalFace" left={126} top={186} pivot={[0.5, 0.5]} />
    <Use name="btn_head" item="rivalFace" left={74} top={40} pivot={[0.5, 0.5]} />
  </Component>
);
const Castle = ({ index }: { index: number }) => {
  const [x, y] = isles[index] as readonly [number, number];
  const { centre } = castleSize;
  return (
    <Use
      name={`btn_castle_${index}`}
      item="btn_castle_item"
      left={x - centre[0]}
      top={y - centre[1]}
      icon={`resource/assets/image/place/castle_${index}.png`}
      touchable={false}
    />
  );
};

/** A rival to choose. */
export const btn_match_player = (
  <Component
    as="button"
    width={238}
    height={150}
    controllers={{ button: ["up", "selected"] }}
    transitions={{ t1: dealt }}
    opaque
  >
    <Picture art="rival" cover at={{ button: { show: "up" } }} />
    <Picture art="rivalOn" cover at={{ button: { show: "selected" } }} />
    <Row cover pad={[0, 12, 6, 16]} gap={6}>
      <Use name="btn_head" item="rivalFace" />
      <Column grow={1} gap={2}>
        <Text
          name="txt_name"
          look="onDark"
          size={26}
          height={34}
          at={{ button: { color: { selected: "#4a1f14" } } }}
        />
        <Row height={30} gap={6}>
          <VipChip />
          <Text
            name="txt_count"
            look="onDarkSmall"
            size={22}
            width={48}
            at={{ button: { color: { selected: "#7a4a30" } } }}
          />
        </Row>
        <Text
          name="txt_power"
          look="number"
          size={26}
          color="#ffdf7a"
          height={36}
          at={{ button: { color: { selected: "#8f2a18" }, outline: { selected: 0 } } }}
        />
      </Column>
    </Row>
  </Component>
);

const lensSearch: TransitionData = {
  steps: [
    shown("img_magni", 0, 1, 150),
    ...[
      [60, 40],
      [330, 20],
      [560, 70],
      [480, 270],
      [230, 250],
      [70, 290],
    ].map(
      (to, i): TransitionStep => ({
        ...{ at: i * 330, target: "img_magni", what: "place", to: [to[0] ?? 0, (to[1] ?? 0) + MAP.top] },
        ...{ duration: 330, ease: "sineInOut" },
      }),
    ),
    shown("img_magni", 1900, 0, 250),
  ],
};

/** The strongholds, and the way to one of them. */
export const rivalMap = (
  <Component
    width={screen.width}
    height={MAP.top + MAP.height}
    transitions={{ t0: lensSearch }}
    touchable={false}
  >
    {[0, 1, 2].map((index) => (
      <Castle index={index} />
    ))}
    <Component name="comp_way" cover />
    {[3, 4, 5].map((index) => (
      <Castle index={index} />
    ))}
    <Picture name="img_magni" art="lens" left={60} top={MAP.top + 40} alpha={0} />
  </Component>
);

/** The map with the strongholds of those who can be attacked. */
export default (
  <Place
    title="選擇對手"
    tint="Jade"
    scene={
      <Scene name="warMap" stands={0} foot={screen.tall}>
        <Use
          name="comp_map"
          item="rivalMap"
          left={0}
          top={0}
          pivot={[0.5, MAP.top / (MAP.top + MAP.height)]}
        />
      </Scene>
    }
  >
    <Row right={20} top={102} gap={10}>
      <Use name="res_btn_0" item="UILibNew/btnResCost" width={176} />
      <Use name="res_btn_1" item="UILibNew/btnResCost" width={176} />
    </Row>
    <Component
      name="comp_desk"
      left={0}
      right={0}
      bottom={0}
      height={DESK}
      controllers={{ c1: ["open", "full"] }}
    >
      <Picture art="desk" left={0} right={0} top={0} bottom={0} />
      <Row left={48} right={48} top={-14} height={88} art="plaque" pad={[0, 38, 10, 38]} gap={12}>
        <Text look="onDarkSmall" fit="both">
          我方實力
        </Text>
        <Picture art="power" width={44} height={44} />
        <Text name="txt_power" look="number" size={44} color="#ffdf7a" grow={1}>
          48215900
        </Text>
      </Row>
      <List
        name="list_player"
        item="btn_match_player"
        layout="flowAcross"
        selection="single"
        columns={3}
        gap={[4, 4]}
        left={14}
        right={14}
        top={74}
        bottom={284}
      />
      <Row left={24} right={24} bottom={136} height={142} art="insetDark" pad={[0, 12, 0, 18]} gap={12}>
        <Stack width={92} height={92}>
          <Picture art="warDrum" left={0} top={-4} width={92} height={92} />
          <Row art="chip" left={16} top={66} width={64} height={30} center>
            <Text name="txt_count" look="number" size={22} color="#ffe08a" align="center" width={60}>
              x3
            </Text>
          </Row>
        </Stack>
        <Column grow={1} gap={6}>
          <Text name="txt_addition" look="number" size={26} color="#a8e58c" height={36}>
            當前加成：15%
          </Text>
          <RichText name="txt_effect" look="onDarkSmall" size={22} height={32} wrap={false}>
            每次鼓舞提升英雄實力5%
          </RichText>
        </Column>
        <CostButton name="btn_inspire" look="red" width={250} at={{ c1: { show: "open" } }}>
          鼓舞
        </CostButton>
        <Text look="onDarkSmall" right={40} top={50} width={200} align="center" at={{ c1: { show: "full" } }}>
          士氣已達極盛
        </Text>
      </Row>
      <Foot left={0} right={0} bottom={0}>
        <CheckBox name="btn_jl10" color="#fff1cf">
          鼓舞十次
        </CheckBox>
        <Spring />
        <Button name="btn_fight" width={246} height={98} fontSize={36}>
          出戰
        </Button>
      </Foot>
    </Component>
  </Place>
);
