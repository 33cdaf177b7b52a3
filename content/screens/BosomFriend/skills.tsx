import {
  Button,
  Column,
  Component,
  Cost,
  List,
  Loader,
  MaskShape,
  Picture,
  Popup,
  RoundButton,
  Row,
  Stack,
  TabList,
  Text,
} from "../kit";

const PAGE = { width: 652, height: 640 } as const;

/** What the confidants add to a kind of business. */
const Total = ({ kind }: { kind: number }) => (
  <Component as="button" name={`btn_skill_${kind}`} width={120} height={92} touchable={false}>
    <Picture art="insetDark" cover />
    <Picture art={`UILibNew/GYZY_ZC_${kind}`} left={38} top={6} width={44} height={44} />
    <Text
      name="title"
      look="number"
      size={24}
      color="#b8f29a"
      align="center"
      left={4}
      right={4}
      top={52}
      height={34}
    >
      +0%
    </Text>
  </Component>
);

const Totals = () => (
  <Row justify="between">
    {[1, 2, 3, 4, 5].map((kind) => (
      <Total kind={kind} />
    ))}
  </Row>
);

/** Skills that make businesses earn more. */
export const BosomSkill = (
  <Component {...PAGE}>
    <Column cover gap={12}>
      <Totals />
      <List
        name="list_show"
        item="UILibNew/item_skill_0"
        scroll="vertical"
        selection="none"
        gap={8}
        align="center"
        grow={1}
      />
    </Column>
  </Component>
);

/** A hero who is close to the confidant, and what the hero gains by it. */
const Friend = ({ index }: { index: number }) => (
  <Component
    as="button"
    name={`btn_guest_${index}`}
    width={152}
    height={172}
    touchable={false}
    controllers={{ c1: ["owned", "missing", "empty"] }}
  >
    <Picture art="insetDark" cover />
    <Picture art="nobody" left={48} top={28} width={56} height={60} alpha={0.3} />
    <MaskShape name="round" kind="ellipse" left={32} top={12} width={88} height={88} />
    <Loader
      name="icon"
      left={32}
      top={12}
      width={88}
      height={88}
      mask="round"
      at={{ c1: { show: ["owned", "missing"], grayed: { missing: true } } }}
    />
    <Picture
      art="head5"
      left={24}
      top={4}
      width={104}
      height={104}
      at={{ c1: { grayed: { empty: true } } }}
    />
    <Text name="txt_name" look="onDark" size={22} align="center" left={6} right={6} top={108} height={28} />
    <Text
      name="title"
      look="onDarkSmall"
      color="#a8e58c"
      align="center"
      left={4}
      right={4}
      top={138}
      height={28}
      at={{ c1: { color: { missing: "#b79a80" } } }}
    />
  </Component>
);

/** A skill that strengthens the heroes who are close. */
export const BosomServantItem = (
  <Component width={648} height={132} controllers={{ c1: ["next", "top"] }}>
    <Picture art="row" cover />
    <Row cover pad={[0, 18, 8, 22]} gap={14}>
      <Loader name="icon" width={84} height={84} />
      <Column grow={1} gap={0}>
        <Text name="title" look="heading" size={26} />
        <Text name="txt_effect" size={24} />
        <Text name="txt_next" look="good" size={22} at={{ c1: { show: "next" } }} />
      </Column>
      <Stack width={150} height={114}>
        <Column align="center" gap={0} cover at={{ c1: { show: "next" } }}>
          <Cost name="cost" plain width={150} />
          <Button name="btn_up" look="jade" small width={132}>
            升級
          </Button>
        </Column>
        <Text look="good" align="center" cover at={{ c1: { show: "top" } }}>
          已滿級
        </Text>
      </Stack>
    </Row>
  </Component>
);

/** What a confidant does for heroes. */
export const BosomServant = (
  <Component {...PAGE}>
    <Column cover gap={12}>
      <Row justify="between">
        {[1, 2, 3, 4].map((index) => (
          <Friend index={index} />
        ))}
      </Row>
      <List
        name="list_show"
        item="BosomServantItem"
        scroll="vertical"
        selection="none"
        gap={8}
        align="center"
        grow={1}
      />
    </Column>
  </Component>
);

/** All skills of one confidant. */
export const BosomSkillMain = (
  <Popup title="技能" width={740} height={930} gap={10} pad={[62, 44, 40, 44]}>
    <Row height={64} center gap={30}>
      <RoundButton name="btn_left" sign="previous" />
      <Text name="txt_name" look="heading" size={34} align="center" width={200} />
      <RoundButton name="btn_right" sign="next" />
    </Row>
    <TabList name="list_tab" />
    <Component name="comp_page" grow={1} />
  </Popup>
);

/** What all confidants together add to the businesses. */
export const BosomSkillDetails = (
  <Popup title="技能總覽" width={716} gap={22} pad={[76, 44, 52, 44]}>
    <Totals />
    <Text name="txt_count" look="song" align="center" />
  </Popup>
);
