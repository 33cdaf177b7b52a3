import type { TransitionData } from "../../../src/platform/kit/format";
import {
  CheckBox,
  Column,
  Component,
  Cost,
  CostButton,
  Desk,
  ItemCell,
  Loader,
  MaskShape,
  Picture,
  Place,
  RichText,
  Row,
  Scene,
  SceneButton,
  Spring,
  sway,
  Text,
  Use,
} from "../kit";

/** Height of the desk with its foot, and of the pictures above it. */
const [DESK, YARD] = [292, 1042];
const RING = 11;
const BALL = 214;
/** Size of the balls on the ring, compared to the one in the middle. */
const SMALL = 0.57;

/** Moves by a distance and back again, without end. */
const glide = (by: [x: number, y: number], ms: number, target?: string): TransitionData => ({
  times: -1,
  steps: [by, [0, 0] as [number, number]].map((to, i) => ({
    at: i * ms,
    target,
    what: "place" as const,
    to,
    relative: true,
    duration: ms,
    ease: "sineInOut",
  })),
});

/** What may be won, in a ball of glass. */
export const wish = (
  <Component as="button" width={BALL} height={BALL} transitions={{ t0: glide([0, -10], 1100) }}>
    <Loader name="loader_kuang" art="XY_PP_4" cover />
    <Loader
      name="icon"
      left={44}
      top={44}
      width={126}
      height={126}
      pivot={[0.5, 0.5]}
      mask="round"
      touchable={false}
    />
    <MaskShape name="round" kind="ellipse" left={25} top={25} width={164} height={164} />
    <Picture art="wishGleam" left={0} top={0} touchable={false} />
    <Text
      name="txt_count"
      look="number"
      size={46}
      align="center"
      left={0}
      right={0}
      top={142}
      height={60}
      touchable={false}
    />
    <Component name="comp_effect" left={BALL / 2} top={BALL / 2} width={1} height={1} touchable={false} />
    <Component name="btn_click" as="button" cover opaque />
  </Component>
);

/** The first ball is in the middle, the others are on an oval around it. */
function Wish({ at }: { at: number }) {
  const angle = ((at - 1) / RING) * 2 * Math.PI - Math.PI / 2;
  const half = (at ? SMALL : 1) * (BALL / 2);
  const [x, y] = at ? [375 + 284 * Math.cos(angle), 450 + 222 * Math.sin(angle)] : [375, 450];
  return <Use name={`item_${at}`} item="wish" left={x - half} top={y - half} scale={at ? SMALL : 1} />;
}

/** The light in the ball stands as high as the player's luck. */
export const luckBar = (
  <Component as="button" width={148} height={178} opaque>
    <Picture art="luckSeat" left={0} top={-17} />
    <Component name="comp_circle" left={19.5} top={2.5} width={109} height={109} clip touchable={false}>
      <Picture art="luckWater" left={0} bottom={0} />
    </Component>
    <Component name="comp_surface" left={74} top={57} width={1} height={1} touchable={false}>
      <Picture art="luckSurface" left={-54.5} top={-9} />
    </Component>
    <Picture art="luckGleam" left={19.5} top={2.5} touchable={false} />
    <Text name="title" look="number" size={30} align="center" left={0} right={0} top={37} height={40} />
    <Row left={14} right={14} bottom={0} height={36} art="caption" justify="center">
      <Text look="onDarkSmall" color="#fff1cf" fit="both">
        幸運值
      </Text>
    </Row>
  </Component>
);

/** What somebody has won. */
export const lab_record = (
  <Component as="label" width={366} height={35}>
    <RichText name="title" look="onDark" size={22} wrap={false} left={0} right={0} top={0} height={35} />
  </Component>
);

const lotuses: readonly [x: number, y: number, size: number, drift: number][] = [
  [182, 890, 0.86, 10],
  [566, 884, 0.94, -10],
  [470, 922, 0.74, 8],
  [268, 926, 0.7, -8],
];

const lotus = ([x, y, size, drift]: (typeof lotuses)[number]) => (
  <Component
    left={x - 70 * size}
    top={y - 66 * size}
    width={140}
    height={110}
    scale={size}
    touchable={false}
    transitions={{ drift: { ...glide([drift, 0], 4000, "lotus"), autoPlay: true } }}
  >
    <Picture name="lotus" art="lotus" left={0} top={0} />
  </Component>
);

/** The things that sway in the yard on one side; the other side is a mirror image. */
const Side = ({ right }: { right?: boolean }) => (
  <Component
    left={right ? 750 : 0}
    top={-YARD}
    width={1}
    height={1}
    scale={[right ? -1 : 1, 1]}
    touchable={false}
    transitions={{ branch: sway("twig", 1.2, 2600), lantern: sway("lantern", 3, right ? 1900 : 2200) }}
  >
    <Picture name="twig" art="wishTwig" left={-20} top={80} pivot={[0, 0.1]} />
    <Picture name="lantern" art="lantern" left={46 - 85} top={520} pivot={[0.5, 40 / 176]} />
  </Component>
);

/** The lucky draw: wishes float before the full moon, and the desk tells what others have won. */
export default (
  <Place
    title="幸運奪寶"
    tint="Dusk"
    scene={
      <Scene name="XY_BG2" height={YARD} above={DESK}>
        <Side />
        <Side right />
      </Scene>
    }
  >
    <Component name="comp_pond" left={0} bottom={DESK} width={750} height={YARD} pivot={[0.5, 1]}>
      <Loader art="resource/assets/image/place/wishingPond.png" cover touchable={false} />
      {lotuses.map(lotus)}
      <Component name="btn_mc" left={375} top={896} width={1} height={1} touchable={false} />
      {Array.from({ length: RING + 1 }, (_, i) => (
        <Wish at={RING - i} />
      ))}
      <Component name="comp_effects" left={0} top={0} width={1} height={1} touchable={false} />
    </Component>
    <Use name="bar_lucky" item="luckBar" left={14} bottom={DESK + 14} />
    <SceneButton name="btn_shop" art="signShop" title="商店" right={12} bottom={DESK + 14} />
    <Component name="btn_closeTips" as="button" cover opaque visible={false} />
    <Component
      name="group_tips"
      visible={false}
      touchable={false}
      left={24}
      bottom={DESK + 204}
      width={450}
      height={276}
    >
      <Column cover art="popup" pad={[42, 50, 46, 50]} gap={6}>
        <Text look="heading">幸運值</Text>
        <Text wrap>每許願一次，幸運值增加2點。滿100點時，下一次許願必得圓月中的大獎，幸運值重新累積。</Text>
      </Column>
    </Component>
    <Desk
      height={DESK}
      pad={[30, 18, 0, 24]}
      foot={[
        <Spring />,
        <Row name="group_btn" gap={6}>
          <CostButton name="btn_one" look="paper">
            許願一次
          </CostButton>
          <CostButton name="btn_ten">許願十次</CostButton>
        </Row>,
      ]}
    >
      <Row gap={9} height={116}>
        <Component name="comp_record" width={366} height={105} clip touchable={false} />
        <ItemCell name="item_get" scale={0.82} />
        <Column grow={1} gap={8}>
          <Cost name="comp_gold" add />
          <CheckBox name="btn_sel" color="#fff1cf">
            跳過動畫
          </CheckBox>
        </Column>
      </Row>
    </Desk>
  </Place>
);
