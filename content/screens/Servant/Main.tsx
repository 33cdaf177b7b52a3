import type { Children } from "../kit";
import {
  Column,
  Component,
  Foot,
  List,
  Picture,
  Place,
  Purse,
  RedPoint,
  RichText,
  RoundButton,
  Row,
  Rows,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";
import type { Common } from "../kit/hosts";

const jobs = ["all", "scholar", "farmer", "artisan", "merchant", "swordsman"];

/** A hero's card. */
export const ServantItem = (
  <Component as="button" width={220} height={290} controllers={{ state: ["owned", "missing"] }} opaque>
    <Use name="comp_hero" item="UILibNew/item_hero_bg" touchable={false} />
    <Text
      name="txt_name"
      look="onPicture"
      align="center"
      left={62}
      right={14}
      bottom={16}
      height={40}
      touchable={false}
      at={{ state: { color: { missing: "#b9cbd0" }, move: { missing: [-24, 0] } } }}
    />
    <Row
      left={-2}
      bottom={0}
      width={66}
      height={66}
      art="levelSeal"
      pad={[0, 4, 2, 4]}
      at={{ state: { show: "owned" } }}
    >
      <Text name="txt_level" look="number" size={24} color="#ffe08a" align="center" grow={1} />
    </Row>
    <Picture name="img_new" art="fresh" left={84} top={-8} visible={false} touchable={false} />
    <RedPoint right={-4} top={-4} />
  </Component>
);

/** Three heroes in their niches. */
export const HeroLineItem = (
  <Component width={750} height={316}>
    {[246, 485].map((x) => (
      <Picture art="post" left={x} top={-4} width={30} height={306} />
    ))}
    <Picture art="shelf" left={0} top={298} />
    <List name="list" item="ServantItem" layout="row" gap={19} left={26} top={12} width={698} height={290} />
  </Component>
);

/** The board between the player's heroes and those who are still to be found. */
export const HeroEmptyItem = (
  <Component width={750} height={76}>
    <Row left={24} right={24} top={18} height={52} art="parting" center pad={[0, 0, 4, 0]}>
      <Text look="onDark" size={24} fit="both">
        尚未招募
      </Text>
    </Row>
  </Component>
);

const tab = (sign: string | null) => (
  <Component as="button" width={96} height={60} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="choice" cover at={{ button: { show: "up" } }} />
    <Picture art="choiceOn" cover at={{ button: { show: "selected" } }} />
    {sign ? (
      <Picture art={sign} left={26} top={4} width={44} height={44} />
    ) : (
      <Text
        look="tab"
        align="center"
        left={6}
        right={6}
        top={6}
        height={40}
        at={{ button: { color: { selected: "#6a2a18" } } }}
      >
        全部
      </Text>
    )}
  </Component>
);

export const jobTab0 = tab(null);
export const jobTab1 = tab("UILibNew/GYZY_ZC_1");
export const jobTab2 = tab("UILibNew/GYZY_ZC_2");
export const jobTab3 = tab("UILibNew/GYZY_ZC_3");
export const jobTab4 = tab("UILibNew/GYZY_ZC_4");
export const jobTab5 = tab("UILibNew/GYZY_ZC_5");

const shelves = (above: number, ...items: string[]) => [
  <Rows
    name="list_hero"
    item={items}
    pad={[14, 0, 0, 0]}
    left={0}
    right={0}
    top={226}
    bottom={above}
    gap={0}
  />,
  <Picture art="rail" left={0} right={0} top={222} touchable={false} />,
];

const Sum = (props: Common & { align?: "right" }) => (
  <RichText look="onPicture" size={22} color="#f6e3ba" wrap={false} height={30} {...props} />
);

const JobTabs = ({ children }: { children?: Children }) => (
  <Row left={20} right={18} top={166} gap={3}>
    {jobs.map((job, index) => (
      <Use name={`btn_${job}`} item={`jobTab${index}`} mode="radio" page={{ controller: "ctr_job", index }} />
    ))}
    {children}
  </Row>
);

const cabinet = <Scene name="gallery" stands={0} foot={1624} />;

/** The cabinet in which the portraits of all heroes stand. */
export default (
  <Place title="英雄" controllers={{ ctr_job: jobs }} scene={cabinet}>
    {shelves(104, "HeroLineItem", "HeroEmptyItem")}
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <Row left={84} right={20} top={102} height={60} gap={8}>
      <Column grow={1} gap={0}>
        <Sum name="txt_count" />
        <Sum name="txt_power" />
      </Column>
      <Purse art="silver" name="txt_silver" />
      <Purse art="knowledge" name="txt_knowledge" />
    </Row>
    <JobTabs>
      <Spring />
      <Component as="button" name="btn_item" width={112} height={60} opaque>
        <Picture art="choice" cover />
        <Picture art="iconItems" left={8} top={4} width={44} height={44} />
        <Text look="onDark" size={22} left={54} top={8} width={50} height={38}>
          道具
        </Text>
      </Component>
    </JobTabs>
  </Place>
);

/** The cabinet of another player. */
export const MainVisit = (
  <Place title="英雄" controllers={{ ctr_job: jobs }} scene={cabinet}>
    {shelves(132, "HeroLineItem")}
    <Row left={28} right={28} top={110} height={44} gap={8}>
      <Sum name="txt_count" width={240} />
      <Sum name="txt_power" align="right" grow={1} />
    </Row>
    <JobTabs />
    <Foot left={0} right={0} bottom={0} />
  </Place>
);
