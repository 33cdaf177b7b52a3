import {
  Button,
  Column,
  Component,
  Fact,
  Loader,
  MaskShape,
  Picture,
  PlayerHead,
  RichText,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

/** The portrait of a hero: ground and frame by quality, the half figure between them. */
export const item_hero_bg = (
  <Component as="button" width={220} height={320}>
    <Loader name="loader_ground" art="cardGround1" fit="stretch" left={6} right={6} top={6} bottom={6} />
    <MaskShape name="graph_mask" left={8} right={8} top={8} bottom={8} radius={14} />
    <Loader
      name="loader_half"
      fit="cover"
      valign="top"
      left={8}
      right={8}
      top={8}
      bottom={8}
      mask="graph_mask"
    />
    <Loader name="loader_up" fit="stretch" cover touchable={false} />
    <Loader name="loader_kuang" art="cardFrame1" fit="stretch" cover touchable={false} />
    <Loader name="loader_quality" left={10} top={8} width={92} height={34} touchable={false} />
    <Loader name="loader_job" right={10} top={10} width={44} height={44} touchable={false} />
  </Component>
);

/** Another player, and what can be done with them. */
export const RoleHeadInfo = (
  <Component width={540} opaque>
    <Column art="popup" pad={[44, 40, 46, 40]} gap={18}>
      <Row gap={18} align="start">
        <Column grow={1} gap={10}>
          <Row gap={14}>
            <PlayerHead name="btn_head" />
            <Column grow={1} gap={8}>
              <Text name="txt_name" look="heading" />
              <Text name="txt_title" look="good" />
            </Column>
          </Row>
          <Row gap={8}>
            <Text look="small">公會</Text>
            <RichText name="txt_guildName" size={24} wrap={false} grow={1} />
          </Row>
          <Row gap={8}>
            <Fact label="編號" name="txt_playId" grow={1} />
            <Button name="btn_copy" look="paper" small width={92} height={50}>
              複製
            </Button>
          </Row>
        </Column>
        <Component as="button" name="btn_spine" width={150} height={240} touchable={false} />
      </Row>
      <Row gap={4} justify="center">
        <Button name="btn_playInfo" small>
          資料
        </Button>
        <Button name="btn_visit" look="jade" small>
          拜訪
        </Button>
        <Button name="btn_marry" look="red" small>
          提親
        </Button>
      </Row>
      <Row gap={12} justify="center">
        <Button name="btn_banquet" look="paper" small>
          宴請
        </Button>
        <Button name="btn_jubao" look="paper" small>
          舉報
        </Button>
      </Row>
    </Column>
    <RoundButton name="btn_close" sign="close" right={-8} top={-8} />
  </Component>
);

const medals = [1, 2, 3].map((place) => (
  <Picture name={`img_rank${place}`} art={`GYZY_paihangbang_00${place}`} left={18} top={22} visible={false} />
));

/** A place on a board: of a player, or of a guild with its flag. */
export const RankInfoItem0 = (
  <Component as="button" width={690} height={120} controllers={{ c1: ["player", "guild"] }} opaque>
    <Picture name="img_rank_bg" art="row" cover />
    <Loader name="loader_kuang" fit="stretch" cover visible={false} />
    {medals}
    <Text name="txt_rank" look="heading" align="center" left={14} top={34} width={80} height={44} />
    <Row left={104} right={24} top={8} bottom={16} gap={16}>
      <Row flow="stack" width={92} height={92}>
        <PlayerHead small name="btn_head" at={{ c1: { show: "player" } }} />
        <Loader name="loader_flag" width={92} height={92} at={{ c1: { show: "guild" } }} />
      </Row>
      <Column grow={1}>
        <Row gap={8}>
          <Text name="txt_name" grow={1} />
          <Row name="group_vip" art="quality5" width={70} height={30} visible={false} />
        </Row>
        <Use name="titleCom" item="titleCom" width={200} height={34} self="start" />
        <Text name="txt_server" look="tiny" />
      </Column>
      <Column width={170} gap={4}>
        <Text name="txt_business" look="small" align="right">
          實力
        </Text>
        <Text name="txt_value" look="heading" align="right" />
      </Column>
    </Row>
  </Component>
);

/** A tooltip of lines, each with its name before it. */
const facts = (lines: [label: string, name: string][], pages?: string[]) => (
  <Component width={380} touchable={false} controllers={pages && { c1: pages }}>
    <Column art="tooltip" pad={22} gap={10}>
      {lines.map(([label, name]) => (
        <Row gap={12}>
          <Text look="onDarkSmall" width={70}>
            {label}
          </Text>
          <Text name={name} look="onDark" size={24} wrap grow={1} height={34}>
            暫無
          </Text>
        </Row>
      ))}
    </Column>
  </Component>
);

export const ServantLoveDes = facts(
  [
    ["品質", "txt_quality"],
    ["身份", "txt_beauty"],
    ["獲取", "txt_get"],
  ],
  ["confidant", "hero"],
);

export const BosomLoveSkillDes = facts([
  ["品質", "txt_quality"],
  ["職業", "txt_job"],
  ["獲取", "txt_des"],
]);

export const ServantSkillDes = (
  <Component width={400} touchable={false}>
    <Column art="tooltip" pad={22} gap={10}>
      <Text name="txt_name" look="onDark" color="#ffe08a" />
      <RichText name="txt_des" look="onDarkSmall" height={96} valign="top" />
    </Column>
  </Component>
);
