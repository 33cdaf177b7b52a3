import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { view } from "../../art/places/warMap";
import {
  Button,
  CheckBox,
  Column,
  Component,
  CostButton,
  Foot,
  List,
  Picture,
  Place,
  RichText,
  Row,
  Scene,
  Spring,
  Stack,
  Text,
  Use,
  VipChip,
} from "../kit";

const DESK = 662;

/** A card comes in. */
const dealt: TransitionData = {
  steps: [
    { at: 0, what: "alpha", from: 0, to: 1, duration: 220 },
    { at: 0, what: "place", from: [0, 40], to: [0, 0], relative: true, duration: 220, ease: "quadOut" },
  ],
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
      <Stack width={92} height={104}>
        <Use name="btn_head" item="rivalFace" left={0} top={0} />
        <Row left={4} top={74}>
          <VipChip />
        </Row>
      </Stack>
      <Column grow={1} gap={2}>
        <Text
          name="txt_name"
          look="onDark"
          size={26}
          height={34}
          at={{ button: { color: { selected: "#4a1f14" } } }}
        />
        <Text
          name="txt_count"
          look="onDarkSmall"
          size={22}
          height={30}
          at={{ button: { color: { selected: "#7a4a30" } } }}
        />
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
          pivot={[0.5, view.top / (view.top + view.height)]}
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
