import {
  Button,
  Column,
  Component,
  Cost,
  List,
  Loader,
  Picture,
  RichText,
  RoundButton,
  Row,
  Stack,
  Tab,
  Text,
  Use,
} from "../kit";

/** One of two prices from which the player chooses. */
export const skillPrice = (
  <Component as="button" width={126} height={62} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="choice" cover />
    <Picture art="cellOn" left={-4} right={-4} top={-4} bottom={-4} at={{ button: { show: "selected" } }} />
    <Use name="cost" item="UILibNew/costInButton" left={4} top={4} width={116} touchable={false} />
  </Component>
);

/** A hero's skills, and what the next level of the chosen one brings. */
export const fosterSkills = (
  <Component
    width={702}
    height={288}
    controllers={{
      ctr_page: ["main", "sideline", "skins"],
      ctr_price: ["one", "two", "top"],
      ctr_choice: ["first", "second"],
    }}
  >
    <Row left={0} right={0} top={0} height={62} gap={4}>
      <Tab name="btn_main" controller="ctr_page" index={0} height={58}>
        技能
      </Tab>
      <Tab name="btn_sideline" controller="ctr_page" index={1} height={58}>
        副業
      </Tab>
      <Tab name="btn_skins" controller="ctr_page" index={2} height={58}>
        時裝技
      </Tab>
      <Row grow={1} />
      <RoundButton name="btn_help" sign="help" scale={0.9} />
    </Row>
    <Picture art="insetDark" left={0} right={0} top={56} bottom={0} />
    <RoundButton name="btn_left" sign="previous" scale={0.7} left={2} top={108} />
    <RoundButton name="btn_right" sign="next" scale={0.7} right={-20} top={108} />
    <List
      name="list_skill"
      item="ServantSkillItem"
      layout="row"
      virtual
      scroll="horizontal"
      selection="single"
      gap={44}
      pad={[0, 2]}
      left={37}
      top={60}
      width={628}
      height={132}
    />
    <Row left={8} right={8} top={192} height={90} art="row" pad={[0, 14, 8, 22]} gap={8}>
      <Column grow={1} gap={0}>
        <Row gap={8} height={36}>
          <Text name="txt_name" look="heading" size={26} width={116} />
          <Text name="txt_lv" look="song" size={24} grow={1} />
        </Row>
        <Row gap={6} height={36}>
          <Loader name="loader_kind" width={32} height={32} />
          <Text name="txt_now" look="body" size={24} bold width={82} />
          <Picture art="arrowRight" width={24} height={24} at={{ ctr_price: { show: ["one", "two"] } }} />
          <Text name="txt_next" look="good" size={26} grow={1} />
        </Row>
      </Column>
      <Stack width={258} height={64}>
        <Row justify="end" cover at={{ ctr_price: { show: "one" } }}>
          <Cost name="cost" plain />
        </Row>
        <Row gap={4} cover justify="end" at={{ ctr_price: { show: "two" } }}>
          <Use
            name="btn_first"
            item="skillPrice"
            mode="radio"
            page={{ controller: "ctr_choice", index: 0 }}
          />
          <Use
            name="btn_second"
            item="skillPrice"
            mode="radio"
            page={{ controller: "ctr_choice", index: 1 }}
          />
        </Row>
      </Stack>
      <Stack width={132} height={66}>
        <Button name="btn_up" look="jade" small width={132} at={{ ctr_price: { show: ["one", "two"] } }}>
          升級
        </Button>
        <Text look="good" align="center" cover at={{ ctr_price: { show: "top" } }}>
          已滿級
        </Text>
      </Stack>
    </Row>
    <Component name="group_help" left={40} right={0} top={-214} height={196} visible={false}>
      <Picture art="tooltip" cover />
      <RichText look="onDarkSmall" lineSpacing={8} left={28} right={70} top={20} bottom={20} valign="top">
        {[
          "[color=#ffe08a]技能[/color]提升資質，或所任產業的收益。",
          "[color=#ffe08a]副業[/color]是英雄的第二門手藝。",
          "[color=#ffe08a]時裝技[/color]隨時裝習得。",
          "長按圖示，可看每一級的效果。",
        ].join("\n")}
      </RichText>
      <Component as="button" cover opaque />
      <RoundButton sign="close" right={8} top={8} scale={0.8} />
    </Component>
  </Component>
);
