import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import { depthsHeight, landingHeight, wallSize } from "../../art/places/mineShaft";
import {
  Column,
  Component,
  FootSign,
  Loader,
  Picture,
  Place,
  RichText,
  RoundButton,
  Row,
  Shape,
  Text,
  Use,
} from "../kit";

const scenery = (name: string) => `resource/assets/image/bigBg/${name}`;
/** Heights of the counters and of the tools; the shaft takes the room between them. */
const [TOP, FOOT] = [170, 284];
const { width: W, height: WALL } = wallSize;

/** The button of the great blow swells and shrinks while the blow is ready. */
const t_ready: TransitionData = {
  times: -1,
  steps: [
    {
      at: 0,
      what: "scale",
      from: [1, 1],
      to: [1.05, 1.05],
      duration: 420,
      ease: "sineInOut",
    },
    { at: 420, what: "scale", to: [1, 1], duration: 420, ease: "sineInOut" },
  ],
};

/** Six wheels between two gears; the wheels turn upwards. */
export const btn_schudel = (
  <Component as="button" width={270} height={72}>
    <Component name="btn_effect" left={0} top={0} width={270} height={72} touchable={false} />
    <Picture art="odometer" left={29} top={2} />
    {Array.from({ length: 6 }, (_, i) => (
      <Use name={`lbl_inter_${i}`} item="wheel" left={46 + i * 29.5} top={15} />
    ))}
  </Component>
);

export default (
  <Place
    title="礦井"
    tint="Clay"
    scene={
      <Loader
        name="loader_BG"
        art={scenery("W_WK_baijing1.png")}
        left={0}
        top={0}
        width={screen.width}
        height={screen.tall}
        touchable={false}
      />
    }
  >
    <Component name="comp_grid" left={20} top={TOP} bottom={FOOT} width={W} clip opaque>
      <Component name="comp_bg" left={0} top={0} width={W} height={2 * WALL} touchable={false}>
        <Loader
          name="loader_BG_2"
          art={scenery("W_WK_baijing3.jpg")}
          left={0}
          top={0}
          width={W}
          height={WALL}
        />
        <Loader
          name="loader_BG_3"
          art={scenery("W_WK_baijing3.jpg")}
          left={0}
          top={WALL}
          width={W}
          height={WALL}
        />
      </Component>
      <Loader
        name="loader_BG_1"
        art={scenery("W_WK_baijing2.png")}
        left={0}
        top={WALL}
        width={W}
        height={depthsHeight}
        touchable={false}
      />
      <Component name="comp_conten" left={0} top={0} width={W} height={WALL} />
      <Picture name="img_landing" art="landing" left={0} top={-landingHeight} touchable={false} />
      <Picture art="dusk" left={0} right={0} bottom={0} height="24%" touchable={false} />
      <Component name="comp_green" left={0} top={0} width={W} height={WALL} touchable={false} />
    </Component>
    <Picture art="shaftRim" left={12} top={TOP - 8} bottom={FOOT - 8} width={W + 16} touchable={false} />
    <Component name="comp_mc" cover touchable={false} />

    <Use name="btn_schedule" item="btn_schudel" left={10} top={95} />
    <Row right={10} top={106} gap={4}>
      {[0, 1, 2].map((i) => (
        <Use name={`res_coin_${i}`} item="UILibNew/btnResCost" width={144} />
      ))}
    </Row>

    <Component as="progress" name="progressBar" left={690} top={TOP} bottom={FOOT} width={52} opaque>
      <Picture art="forceTube" cover />
      <Picture
        name="bar"
        art="forceFill"
        left={10}
        right={10}
        top={12}
        bottom={12}
        fill={{ method: "vertical", amount: 0, clockwise: false }}
      />
      <Component name="btn_effect_1" left={10} right={10} top={12} bottom={12} clip touchable={false} />
      <Picture name="img_flame" art="forceFlame" left={-4} top={0} />
      <Component name="btn_effect_0" left={26} top={0} width={0} height={0} touchable={false} />
      <Picture art="forceGlass" left={0} right={0} top={10} bottom={10} />
    </Component>

    <Row left={0} right={0} bottom={0} height={290}>
      <Picture art="desk" left={0} right={0} top={-8} bottom={0} />
      <Picture art="foot" left={0} bottom={-18} />
      <Row left={18} top={22} gap={8}>
        <Use name="btn_hammer" item="btn_tool" />
        <Use name="btn_cannon" item="btn_tool" />
        <Use name="btn_bomb" item="btn_tool" />
      </Row>
      <Component
        as="button"
        name="btn_clean"
        pivot={[0.5, 0.5]}
        right={14}
        top={14}
        width={224}
        height={164}
        transitions={{ t_ready }}
      >
        <Picture art="cleanSeat" left={0} top={0} />
        <Picture name="img_0" art="cleanGleam" left={0} top={0} />
        <Text look="buttonGold" size={36} bold align="center" left={10} right={10} top={44} height={50}>
          開山
        </Text>
      </Component>
      <Text
        name="txt_per"
        look="number"
        size={30}
        bold
        align="center"
        right={24}
        width={204}
        top={114}
        height={36}
        color="#ffdf7a"
        touchable={false}
      >
        0%
      </Text>
      <RoundButton name="btn_back" sign="back" left={22} bottom={14} />
      <Row right={20} bottom={2} gap={26}>
        <FootSign name="btn_rank" art="tabRank" title="排行" />
        <FootSign name="btn_shop" art="tabShop" title="商店" />
        <FootSign name="btn_box" art="tabBag" title="行囊" />
      </Row>
    </Row>

    <Component name="btn_closeTips" as="button" cover visible={false}>
      <Shape fill="#120608" fillAlpha={0.45} cover />
    </Component>
    <Column
      name="group_btnTips"
      right={76}
      top={TOP + 90}
      width={430}
      art="plaque"
      pad={[24, 28]}
      gap={8}
      visible={false}
      touchable={false}
    >
      <Text look="title" size={30}>
        開山之力
      </Text>
      <RichText look="onDark" width={374} lineSpacing={8}>
        每敲開一塊岩土，便積蓄一分力道。力道蓄滿，點擊「開山」，眼前的岩土一掃而空，埋藏之物盡歸你有。
      </RichText>
    </Column>
  </Place>
);
