import {
  Button,
  ClaimGift,
  Column,
  Component,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  RoundButton,
  Row,
  SceneButton,
  Spring,
  Text,
  Use,
} from "../kit";
import { GuestRank } from "../kit/guest";
import { circle, garland } from "./garland";

const DESK = 478;
/** Size of the stage above the desk, on a screen of the usual height. */
const STAGE = { width: 750, height: 1334 - DESK };
const MEDAL = 104;
const GAP = 22;

/** Empty cord before the first medal and behind the last, so that those can hang in the middle, too. */
export const freeCord = (
  <Component width={(garland.width - MEDAL) / 2 - GAP} height={MEDAL} touchable={false} />
);

/** A VIP level on its medal. */
export const btn_head = (
  <Component as="button" width={MEDAL} height={MEDAL} controllers={{ button: ["up", "selected"] }}>
    <Picture art="shine" left={-23} top={-23} at={{ button: { show: "selected" } }} />
    <Loader
      name="icon"
      left={-2}
      top={-2}
      width={108}
      height={108}
      pivot={[0.5, 0.5]}
      at={{ button: { scale: { selected: [1.2, 1.2] }, tween: 160 } }}
    />
    <Text
      name="title"
      look="number"
      size={26}
      color="#fff1cf"
      align="center"
      left={-10}
      right={-10}
      bottom={-14}
      height={36}
      at={{ button: { color: { selected: "#ffe08a" }, fontSize: { selected: 30 } } }}
    />
    <RedPoint right={-2} top={-4} />
  </Component>
);

/** Room for a whole figure, which grows with the screen, and the area where it can be tapped. */
const figure = (who: "hero" | "bosom", middle = 375) => {
  const isAlone = middle === 375;
  // A figure in the middle stands below the lowest medal, so it begins further down.
  const high = { top: isAlone ? "12% 202" : "8% 204", bottom: 50 } as const;
  const reach = isAlone ? 230 : 156;
  return [
    <Component name={`comp_${who}Figure`} left={middle - 230} width={460} {...high} mask="room" />,
    <Component name={`btn_${who}`} left={middle - reach} width={2 * reach} {...high} opaque />,
  ];
};

/** Cuts off the legs of figures that are too tall for a low screen, as if the desk hid them. */
const Room = <MaskShape name="room" left={0} right={0} top={0} bottom={20} />;

const HeroPlate = ({ left, job }: { left: number; job?: boolean }) => (
  <Component name="comp_hero" {...{ left }} bottom={-52} width={316} height={94} touchable={false}>
    <Picture art="plaque" cover />
    <Loader name="loader_quality" left={-12} top={-14} width={70} height={50} />
    {job && <Loader name="loader_job" right={16} top={22} width={48} height={48} />}
    <Text
      name="txt_name"
      look="songDark"
      size={26}
      align="center"
      left={50}
      right={50}
      top={10}
      height={36}
    />
    <Row left={20} right={20} top={46} height={34} gap={8} justify="center">
      <Text look="onDarkSmall" fit="both">
        資質
      </Text>
      <Text name="txt_talent" look="number" size={24} color="#ffdf7a" fit="both">
        44
      </Text>
    </Row>
  </Component>
);

const BosomPlate = ({ left }: { left: number }) => (
  <Component name="comp_bosom" {...{ left }} bottom={-52} width={316} height={94} touchable={false}>
    <Picture art="plaque" cover />
    <Loader name="loader_quality" left={-12} top={-14} width={70} height={50} />
    <Loader name="loader_rank" right={12} top={16} width={56} height={56} />
    <Text
      name="txt_name"
      look="songDark"
      size={26}
      align="center"
      left={50}
      right={60}
      top={10}
      height={36}
    />
    <Row left={16} right={62} top={46} height={34} gap={6} justify="center">
      <Text name="txt_rank" look="onDarkSmall" fit="both">
        名媛
      </Text>
      <Picture art="UILibNew/GYZY_yingxiangli" width={28} height={28} />
      <Text name="txt_friendship" look="number" size={22} color="#ffdf7a" fit="both">
        35
      </Text>
      <Picture art="UILibNew/GYZY_rongyuzhi" width={28} height={28} />
      <Text name="txt_charm" look="number" size={22} color="#ffdf7a" fit="both">
        20
      </Text>
    </Row>
  </Component>
);

const Talent = <SceneButton name="btn_talent" art="iconTalent" title="天賦" left={12} top="23% 112" />;
const Beauty = <SceneButton name="btn_beauty" art="iconBond" title="風華" right={12} top="23% 112" />;

export const VipMain_Hero = (
  <Component {...STAGE}>
    {Room}
    {figure("hero")}
    <HeroPlate left={217} job />
    {Talent}
  </Component>
);

export const VipMain_Bosom = (
  <Component {...STAGE}>
    {Room}
    {figure("bosom")}
    <BosomPlate left={217} />
    {Beauty}
  </Component>
);

export const VipMain_Both = (
  <Component {...STAGE}>
    {Room}
    {figure("hero", 219)}
    {figure("bosom", 531)}
    <HeroPlate left={46} />
    <BosomPlate left={388} />
    {Talent}
    {Beauty}
  </Component>
);

const onStage = { left: 0, right: 0, top: 0, bottom: DESK } as const;
const backdrop = { ...onStage, bottom: DESK - 24, fit: "cover", valign: "bottom", touchable: false } as const;

/** The guests' box in the theatre, whose stage announces what each level brings. */
export default (
  <Place
    title="貴賓"
    tint="Plum"
    controllers={{ c2: ["later", "open", "had"] }}
    scene={[
      <Loader art="resource/assets/image/bigBg/CZ_zise_beijing.png" {...backdrop} />,
      <Loader name="loader_bg" {...backdrop} />,
    ]}
  >
    <Desk
      height={DESK}
      pad={[58, 24, 6, 24]}
      gap={8}
      foot={[
        <Spring />,
        <Button name="btn_recharge" look="paper" width={180} height={82}>
          充值
        </Button>,
        <ClaimGift />,
      ]}
    >
      <Row height={146} art="insetDark" pad={[0, 16, 0, 24]} gap={24}>
        <Column width={216} gap={2}>
          <Text name="txt_desCur" look="songDark" size={24} wrap lineSpacing={4} height={68} />
          <Row gap={8} height={32}>
            <Text look="onDarkSmall" fit="both">
              貴賓經驗
            </Text>
            <Text name="txt_totalExp" look="number" size={24} color="#a8e58c" fit="both">
              30000
            </Text>
          </Row>
        </Column>
        <List
          name="list_reward"
          item="UILibNew/GridItem"
          layout="row"
          gap={6}
          align="center"
          valign="middle"
          scroll="horizontal"
          selection="none"
          grow={1}
          height={130}
        />
      </Row>
      <GuestRank level="txt_curLv" next="txt_desNext" />
    </Desk>
    <Component name="btn_slide" {...onStage} opaque>
      <Use name="comp_hero" item="VipMain_Hero" left={0} right={0} top={0} bottom={0} visible={false} />
      <Use name="comp_bosom" item="VipMain_Bosom" left={0} right={0} top={0} bottom={0} visible={false} />
      <Use name="comp_both" item="VipMain_Both" left={0} right={0} top={0} bottom={0} visible={false} />
    </Component>
    <RoundButton name="btn_left" sign="previous" left={14} top="60% -234" />
    <RoundButton name="btn_right" sign="next" right={14} top="60% -234" />
    <Component name="comp_garland" left={0} top="9% -120" {...garland}>
      <Picture art="cord" left={0} top={0} touchable={false} />
      <MaskShape
        name="graph_circle"
        kind="ellipse"
        left={circle.x - circle.r}
        top={circle.y - circle.r}
        width={2 * circle.r}
        height={2 * circle.r}
        visible={false}
      />
      <List
        name="comp_list"
        item={["btn_head", "freeCord"]}
        layout="row"
        scroll="horizontal"
        bounce={false}
        selection="single"
        gap={GAP}
        cover
      />
    </Component>
  </Place>
);
