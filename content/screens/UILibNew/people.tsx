import {
  BoardRow,
  Column,
  Component,
  Loader,
  MaskShape,
  Picture,
  Row,
  Shape,
  Text,
  Use,
  VipChip,
} from "../kit";

/** The portrait of a hero: ground and frame by quality, the half figure between them. A missing hero is a shadow. */
export const item_hero_bg = (
  <Component as="button" width={220} height={290} controllers={{ who: ["known", "missing"] }} opaque>
    <Picture art="cardShadow" left={-4} right={-22} top={0} bottom={-14} touchable={false} />
    <Component name="comp_picture" cover touchable={false} at={{ who: { grayed: { missing: true } } }}>
      <Loader name="loader_ground" fit="stretch" left={4} right={4} top={4} bottom={4} />
      <MaskShape name="graph_mask" left={9} right={9} top={10} bottom={10} radius={12} />
      <Loader name="loader_half" left={0} top={12} width={220} height={353} mask="graph_mask" />
      <Loader name="loader_kuang" fit="stretch" cover />
    </Component>
    <Shape
      fill="#0c2a34"
      fillAlpha={0.56}
      radius={14}
      left={6}
      right={6}
      top={6}
      bottom={6}
      touchable={false}
      at={{ who: { show: "missing" } }}
    />
    <Loader name="loader_up" left={0} top={0} width={220} height={40} touchable={false} />
    <Loader
      name="loader_quality"
      fit="grow"
      left={6}
      top={14}
      touchable={false}
      at={{ who: { alpha: { missing: 0.75 } } }}
    />
    <Loader
      name="loader_job"
      right={13}
      top={13}
      width={46}
      height={46}
      touchable={false}
      at={{ who: { alpha: { missing: 0.6 } } }}
    />
  </Component>
);

export const RankInfoItem0 = <BoardRow />;

/** One of the first three on a board, as a figure on its plinth. */
function topPlace(place: number) {
  const [figure, plateTop, plate] = place === 1 ? [338, 30, 208] : [306, 20, 196];
  const feet = figure + 44;
  const middle = (width: number) => ({ left: 136 - width / 2, width });
  return (
    <Component as="button" width={272} height={feet + (place === 1 ? 192 : 136)} opaque>
      <Picture art={`plinth${place}`} left={0} top={feet - 32} />
      <Component name="comp_figure" {...middle(200)} top={44} height={figure + 4} touchable={false} />
      <Row name="group_title" {...middle(190)} top={0} height={40} art="quality6" center pad={[0, 8, 3, 8]}>
        <Text name="txt_title" look="number" size={22} color="#ffeec2" align="center" grow={1} />
      </Row>
      <Use name="titleCom" item="UILibNew/titleLine" left={56} top={4} />
      <Component name="comp_plate" {...middle(plate)} top={feet + plateTop} height={88}>
        <Picture art={`plate${place}`} cover />
        <Text
          name="txt_name"
          look="onDark"
          color="#ffffff"
          align="center"
          left={38}
          right={14}
          top={7}
          height={34}
        />
        <Row right={-8} top={-23}>
          <VipChip />
        </Row>
        <Loader name="loader_r_type" left={34} top={44} width={28} height={28} />
        <Text
          name="txt_value"
          look="number"
          color="#ffdf7a"
          align="center"
          left={42}
          right={14}
          top={43}
          height={30}
        />
      </Component>
      <Loader name="loader_flag" left={28} top={40} width={84} height={84} touchable={false} />
      <Picture art={`place${place}`} left={118 - plate / 2} top={feet + plateTop - 22} />
    </Component>
  );
}

export const topPlace1 = topPlace(1);
export const topPlace2 = topPlace(2);
export const topPlace3 = topPlace(3);

/** A tooltip of lines, each with a label before it. */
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
