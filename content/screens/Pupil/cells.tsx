import { Column, Component, Loader, MaskShape, Picture, RedPoint, Row, Text } from "../kit";

const ranks = [1, 2, 3, 4, 5, 6];
const taken = { c_status: { show: ["learning", "unnamed", "ready"] } };
const byRank = (art: string) => ({
  quality: { icon: Object.fromEntries(ranks.slice(1).map((rank) => [`q${rank}`, `${art}${rank}`])) },
});

/** One of the five seats: the child who learns there, and how far it has come. */
export const pupil_Item = (
  <Component
    as="button"
    width={134}
    height={138}
    controllers={{
      button: ["up", "selected"],
      c_status: ["locked", "empty", "learning", "unnamed", "ready"],
      quality: ranks.map((rank) => `q${rank}`),
    }}
  >
    <Picture
      art="chosen"
      left={-4}
      top={-12}
      width={142}
      height={142}
      at={{ button: { show: "selected" } }}
    />
    <Picture
      art="seatLocked"
      left={11}
      top={2}
      width={112}
      height={112}
      at={{ c_status: { show: "locked" } }}
    />
    <Picture
      art="seatEmpty"
      left={11}
      top={2}
      width={112}
      height={112}
      at={{ c_status: { show: "empty" } }}
    />
    <Component name="comp_head" left={9} top={0} width={116} height={116} at={taken}>
      <MaskShape name="round" kind="ellipse" left={12} right={12} top={12} bottom={12} />
      <Picture art="cardGround3" left={12} right={12} top={12} bottom={12} mask="round" />
      <Loader name="loader_head" fit="stretch" cover mask="round" />
    </Component>
    <Picture art="head1" left={9} top={0} width={116} height={116} at={{ ...taken, ...byRank("head") }} />
    <Row left={11} right={11} top={100} height={34} justify="center" pad={[0, 0, 4, 0]}>
      <Picture art="silkWood" cover at={{ c_status: { show: ["locked", "empty"] } }} />
      <Picture art="silkJade" cover at={{ c_status: { show: "learning" } }} />
      <Picture art="silkRed" cover at={{ c_status: { show: ["unnamed", "ready"] } }} />
      <Text
        name="txt_state"
        look="number"
        size={22}
        color="#ffeec2"
        align="center"
        width={96}
        at={{
          c_status: { text: { empty: "空席", learning: "教養中", unnamed: "待起名", ready: "可出師" } },
        }}
      />
    </Row>
    <RedPoint right={6} top={0} />
  </Component>
);

interface FactProps {
  label: string;
  name: string;
  color?: string;
}

const Fact = ({ label, name, color }: FactProps) => (
  <Row gap={10} height={34}>
    <Text look="onDarkSmall" width={110}>
      {label}
    </Text>
    <Text name={name} look="onDark" color={color} align="right" grow={1} />
  </Row>
);

const GAIN = "#a8e58c";

/** Details about a child. */
export const PupilDetailView = (
  <Component width={400} touchable={false}>
    <Column art="tooltip" pad={[24, 28]} gap={6}>
      <Fact label="姓名" name="txt_name" color="#ffdf7a" />
      <Fact label="摯親" name="txt_teacher" />
      <Fact label="資質" name="txt_quality" />
      <Fact label="所學" name="txt_job" />
      <Fact label="學堂" name="txt_teach" />
      <Fact label="每課所得" name="txt_basic" />
      <Fact label="資質加成" name="txt_effect" color={GAIN} />
      <Fact label="額外所得" name="txt_addition" color={GAIN} />
    </Column>
  </Component>
);

/** What a grown child's income is made of. */
export const PupilAdultDetail = (
  <Component width={430} touchable={false}>
    <Column art="tooltip" pad={[24, 28]} gap={4}>
      <Fact label="基礎" name="txt_basic" color="#ffdf7a" />
      <Fact label="資質" name="txt_quality" color={GAIN} />
      <Fact label="摯親" name="txt_teacher" color={GAIN} />
      <Fact label="學堂" name="txt_teach" color={GAIN} />
      <Fact label="獨身" name="txt_single" color={GAIN} />
      <Fact label="職業" name="txt_job" color={GAIN} />
      <Fact label="錢莊" name="txt_bank" />
      <Fact label="英雄" name="txt_menke" />
      <Fact label="貴族" name="txt_zhiji" />
    </Column>
  </Component>
);
