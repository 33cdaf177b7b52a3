import type { TransitionData } from "../../../src/platform/kit/format";
import {
  Button,
  breathe,
  CheckBox,
  Column,
  Component,
  dropIn,
  Foot,
  List,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";

const [free, taken] = [{ c1: { show: "free" } }, { c1: { show: "taken" } }];

/** A seat, as one button: the chair, the guest in it, and a table whose cloth carries the name. */
export const tableItem = (
  <Component
    as="button"
    width={236}
    height={204}
    controllers={{ c1: ["free", "taken"], whose: ["other", "mine"] }}
    transitions={{ t0: breathe("btn_arrow", 1.14, 500), sit: dropIn("btn_head") }}
    opaque
  >
    <Picture name="markBg" art="seatBack" left={43} top={20} />
    <Loader name="btn_head" left={-12} top={4} width={260} height={150} touchable={false} at={taken} />
    <Loader
      name="tableImg1"
      art="seatTableEmpty"
      left={0}
      top={122}
      width={236}
      height={84}
      touchable={false}
    />
    <Loader
      name="tableImg2"
      art="dishes"
      left={0}
      top={74}
      width={236}
      height={66}
      touchable={false}
      at={taken}
    />
    <Row left={8} right={8} top={149} height={36} justify="center" gap={0} at={taken}>
      <Text name="txt_name" look="onDark" color="#ffffff" align="center" grow={1}>
        柳七郎
      </Text>
      <Text name="txt_service" look="onDarkSmall" width={92}>
        【12服】
      </Text>
    </Row>
    <Picture name="btn_arrow" art="joinArrow" left={63} top={16} pivot={[0.5, 0.5]} at={free} />
  </Component>
);

const Fact = ({ name, label }: { name: string; label: string }) => (
  <Row art="fact" height={48} width={204} pad={[0, 18, 5, 18]} gap={4}>
    <Text look="onDarkSmall" fit="both">
      {label}
    </Text>
    <Text name={name} look="number" align="right" grow={1} />
  </Row>
);

/** The dancer sways around her feet. */
const sway: TransitionData = {
  autoPlay: true,
  times: -1,
  steps: [-2, 2, -2].map((to, i) => ({
    at: i * 1500,
    target: "dancer",
    what: "rotation" as const,
    ...(i ? { to, duration: 1500, ease: "sineInOut" as const } : { to }),
  })),
};

/** Seats to both sides of the carpet. */
export const sceneCom = (
  <Component width={750} height={784} transitions={{ sway }} clip>
    <Loader
      name="dancer"
      art="resource/assets/image/place/feastDancer.png"
      left={215}
      top={30}
      width={320}
      height={400}
      pivot={[0.5, 0.94]}
      touchable={false}
    />
    <List
      name="list"
      item="tableItem"
      layout="flowAcross"
      columns={2}
      virtual
      scroll="vertical"
      selection="none"
      gap={[266, -30]}
      pad={[20, 6, 20, 6]}
      cover
    />
  </Component>
);

/** One feast: the host before the moon, what is celebrated, and who has come. */
export default (
  <Place
    title="酒宴"
    tint="Plum"
    scene={<Loader name="loader_bg" left={0} top={0} width={750} height={1624} touchable={false} />}
  >
    <Stack name="group_feast" cover>
      <Use name="sceneCom" item="sceneCom" left={0} right={0} top={430} bottom={182} />
      <Component name="btn_head" as="button" left={225} top={176} width={300} height={250} opaque>
        <Loader name="icon" left={-15} top={-34} width={330} height={190} touchable={false} />
        <Picture art="hostTable" left={0} top={142} />
        <Text
          name="title"
          look="onDark"
          color="#ffffff"
          align="center"
          left={20}
          right={20}
          top={176}
          height={44}
        />
      </Component>
      <Column left={6} top={170} gap={4}>
        <Fact name="txt_num" label="賓客" />
        <Fact name="txt_popularity" label="人氣" />
        <Fact name="txt_time" label="剩餘" />
      </Column>
      <Stack name="group_occasion" left={560} top={150} width={184} height={262} touchable={false}>
        <Loader name="itemBg" width={184} height={262} />
        <Loader name="btn_head2" left={42} top={26} width={100} height={100} />
        <Column left={16} right={16} top={130} gap={-1}>
          <Text name="txt_name2" look="onDark" color="#ffffff" align="center" height={36} />
          <Text name="txt_flovt" look="onDarkSmall" color="#ffe08a" align="center" height={30} />
          <Text name="txt_gdp" look="onDarkSmall" color="#ffe08a" align="center" height={30} />
        </Column>
      </Stack>
    </Stack>
    <RoundButton name="btn_left" sign="previous" left={190} top={334} />
    <RoundButton name="btn_right" sign="next" right={190} top={334} />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Row name="otherGroup" gap={18}>
        <CheckBox name="btn_quickJoin" color="#fff1cf">
          快速赴宴
        </CheckBox>
        <Button name="btn_join" width={240}>
          赴宴
        </Button>
      </Row>
    </Foot>
  </Place>
);
