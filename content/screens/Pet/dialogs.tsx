import { Button, Column, Component, Loader, Picture, Popup, Reading, Row, Text, Use } from "../kit";
import type { PageLook } from "../kit/hosts";
import { PetFacts } from "../kit/pets";

/** The pet of a hero. */
export const PetDetailView = (
  <Popup title="猛獸" width={640}>
    <PetFacts />
    <Row justify="between" margin={[8, 0, 0, 0]}>
      <Button name="btn_takeOff" look="paper" small>
        卸下
      </Button>
      <Button name="btn_replace" look="paper" small>
        更換
      </Button>
      <Button name="btn_train">馴化</Button>
    </Row>
  </Popup>
);

const About = () => (
  <Text name="txt_dec" wrap valign="top" lineSpacing={10} height={130}>
    山林之王，嘯聲震谷。
  </Text>
);

export const PetDescTips = (
  <Popup title="詳情" width={560}>
    <About />
  </Popup>
);

export const PetTips = (
  <Popup title="詳情" width={560}>
    <Row gap={16}>
      <Reading name="txt_talent" height={52} grow={1}>
        資質
      </Reading>
      <Reading name="txt_plus" height={52} grow={1}>
        戰力加成
      </Reading>
    </Row>
    <About />
  </Popup>
);

/** An aura of the kings of some species. */
const halo = (name: string, art: string, title: string, words: string) => (
  <Row gap={18} art="inset" pad={[14, 18]} height={136}>
    <Component as="button" name={`btn_${name}`} width={96} height={96}>
      <Picture art={art} cover />
    </Component>
    <Column grow={1} gap={4}>
      <Text look="heading" size={28}>
        {title}
      </Text>
      <Text look="small" wrap valign="top" height={60} lineSpacing={4}>
        {words}
      </Text>
    </Column>
  </Row>
);

export const PetEffView = (
  <Popup title="獸王光環">
    {halo("halo1", "signHalo", "瑞焰護身", "獸王周身流火不熄，百步之外便見金光。")}
    {halo("halo2", "signKing", "百獸來朝", "獸王所至，林中百獸低首相迎。")}
  </Popup>
);

/** A price. With two of them to choose from, each has a radio button; a single one stands in the middle. */
const Price = ({ name, choice, at }: { name: string; choice: string; at: PageLook }) => (
  <Row gap={6} name={`group_${name}`} at={{ c_prices: at }}>
    <Use name={choice} item="UILibNew/radioBox" mode="radio" width={50} at={{ c_prices: { show: "two" } }} />
    <Use name={name} item="UILibNew/btnResCost" />
  </Row>
);

/** Gives a pet one more skill. */
export const PetAwakeView = (
  <Popup
    title="覺醒"
    width={684}
    pad={[66, 0, 40, 0]}
    gap={16}
    controllers={{ c_prices: ["one", "two"], c_step: ["next", "top"], c_result: ["none", "skill"] }}
  >
    <Row flow="stack" height={310}>
      <Use name="item_now" item="petItem" left={58} top={10} touchable={false} />
      <Picture
        art="arrowRight"
        left={306}
        top={120}
        width={72}
        height={72}
        at={{ c_step: { show: "next" } }}
      />
      <Use
        name="item_next"
        item="petItem"
        left={406}
        top={10}
        touchable={false}
        at={{ c_step: { show: "next" } }}
      />
      <Picture name="img_max" art="stampDone" left={396} top={-4} at={{ c_step: { show: "top" } }} />
    </Row>
    <Row height={62} justify="center" flow="stack">
      <Row cover center gap={12} at={{ c_result: { show: "skill" } }}>
        <Text look="body" fit="both">
          獲得新技能
        </Text>
        <Loader name="loader_job" width={56} height={56} />
        <Text name="txt_plus" look="good" size={34} width={100} />
      </Row>
    </Row>
    <Row justify="center" gap={24} height={54} at={{ c_step: { show: "next" } }}>
      <Price name="cost_souls" choice="btn_souls" at={{ move: { one: [107, 0] } }} />
      <Price name="cost_bones" choice="btn_bones" at={{ show: "two" }} />
    </Row>
    <Row justify="center">
      <Button name="btn_awake" sound="">
        覺醒
      </Button>
    </Row>
  </Popup>
);
