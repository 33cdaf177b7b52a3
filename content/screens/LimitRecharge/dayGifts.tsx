import { screen } from "../../art/look";
import {
  Button,
  ClaimGift,
  Column,
  Component,
  List,
  Loader,
  MaskShape,
  Picture,
  RedPoint,
  RichText,
  Row,
  Text,
} from "../kit";
import { OFFERS_FOOT } from "../kit/offers";
import { TABS } from "./measures";

const DESK = 350;
const EAVE = 92;

const DayTab = ({ day, name }: { day: string; name: string }) => (
  <Component as="button" name={name} grow={1} height={76} controllers={{ button: ["up", "selected"] }}>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    <Text
      name="title"
      look="songDark"
      align="center"
      left={8}
      right={8}
      top={8}
      height={48}
      at={{ button: { color: { selected: "#6a2a18" } } }}
    >
      {day}
    </Text>
    <RedPoint right={-2} top={-6} />
  </Component>
);

/** The person who comes with the gifts stands on the terrace; below lies what each of three days brings. */
const DayGifts = ({ place }: { place: string }) => (
  <Component
    width={screen.width}
    height={screen.height - OFFERS_FOOT}
    controllers={{ c2: ["open", "had", "later"] }}
    transitions={{
      t0: {
        steps: [
          { at: 0, target: "btn_recharge", what: "scale", from: [1, 1], to: [1.12, 1.12], duration: 140 },
          { at: 140, target: "btn_recharge", what: "scale", to: [1, 1], duration: 180, ease: "backOut" },
        ],
      },
    }}
  >
    <MaskShape name="frame" left={0} right={0} top={EAVE} bottom={DESK - 22} />
    <Loader
      name="loader_bg"
      mask="frame"
      art={`resource/assets/image/bigBg/${place}.png`}
      left={0}
      right={0}
      top={EAVE}
      bottom={DESK - 22}
      fit="cover"
      valign="bottom"
      touchable={false}
    />
    <Picture art="eaveShade" left={0} right={0} top={EAVE} height={70} />
    <Component
      as="button"
      name="btn_spine"
      left={125}
      right={125}
      top={TABS.top + TABS.height + 30}
      bottom={DESK + 60}
      opaque
    />
    <Column left={14} width={204} bottom={DESK + 56} gap={4}>
      <Row height={64} art="plaque" pad={[4, 12, 8, 12]}>
        <Loader name="loader_quality" left={-4} top={-26} width={70} height={50} />
        <Text name="txt_name" look="songDark" size={26} align="center" grow={1} />
      </Row>
      <Row name="group_des" height={38} art="caption" pad={[0, 10, 2, 10]}>
        <Picture
          name="img_servant"
          art="signTalent"
          left={50}
          top={3}
          width={30}
          height={30}
          visible={false}
        />
        <Picture
          name="img_bosom"
          art="UILibNew/GYZY_yingxiangli"
          left={50}
          top={3}
          width={30}
          height={30}
          visible={false}
        />
        <Text name="txt_des" look="onDark" size={22} align="center" grow={1} />
      </Row>
    </Column>
    <Row flow="stack" right={14} width={204} height={204} bottom={DESK + 56}>
      <Picture art="chestShine" left={0} top={-24} width={204} height={188} />
      <Loader name="loader_icon" left={42} top={8} width={120} height={120} />
      <Row
        left={0}
        right={0}
        bottom={0}
        height={64}
        art="plaque"
        pad={[4, 10, 8, 10]}
        gap={4}
        justify="center"
      >
        <Text look="onDarkSmall" fit="both">
          總值
        </Text>
        <Text name="txt_totalValue" look="number" size={28} color="#ffe08a" fit="both">
          1600
        </Text>
        <Picture art="gold" width={34} height={34} />
      </Row>
    </Row>
    <Column left={0} right={0} height={DESK} bottom={0}>
      <Picture art="desk" left={0} right={0} top={-22} bottom={0} />
      <Row height={76} margin={[-46, 24, 0, 24]} gap={6}>
        <DayTab name="btn_day_0" day="第一日" />
        <DayTab name="btn_day_1" day="第二日" />
        <DayTab name="btn_day_2" day="第三日" />
      </Row>
      <Column grow={1} pad={[6, 24, 24, 24]} gap={6}>
        <Row height={142} art="insetDark" pad={[8, 14, 8, 18]} gap={14}>
          <Column width={132} gap={2} center>
            <Loader name="loader_one" width={72} height={72} />
            <Row gap={4} height={34} justify="center">
              <Text look="onDarkSmall" fit="both">
                價值
              </Text>
              <Text name="txt_curValue" look="number" size={24} color="#ffe08a" fit="both">
                880
              </Text>
            </Row>
          </Column>
          <List
            name="list_reward"
            item="UILibNew/GridItem"
            layout="row"
            gap={12}
            align="center"
            valign="middle"
            scroll="horizontal"
            selection="none"
            grow={1}
            height={124}
          />
        </Row>
        <RichText name="txt_condition" look="onDark" align="center" height={36} wrap={false} />
        <Row grow={1} gap={30} justify="center" center>
          <Button name="btn_recharge" look="paper" width={200} height={82}>
            充值
          </Button>
          <ClaimGift />
        </Row>
      </Column>
    </Column>
  </Component>
);

export const FirstChargeGiftBag = <DayGifts place="S_shouchong_bg" />;
export const HonorableGiftBag = <DayGifts place="S_beijing1" />;
