import { Button, Column, Component, Loader, MaskShape, Picture, Popup, Row, Stack, Text, Use } from "../kit";

/** A place for a confidant who is close to the hero. */
export const ServantLoveItem = (
  <Component
    as="button"
    width={128}
    height={146}
    controllers={{ button: ["up", "selected"], ctr_state: ["owned", "empty", "missing"] }}
  >
    <Picture
      art="chosen"
      left={-10}
      top={-10}
      width={148}
      height={148}
      at={{ button: { show: "selected" } }}
    />
    <Picture art="notch" left={46} top={152} at={{ button: { show: "selected" } }} />
    <Picture art="nobody" left={36} top={32} width={56} height={60} alpha={0.3} />
    <MaskShape name="round" kind="ellipse" left={12} top={12} width={104} height={104} />
    <Loader
      name="icon"
      left={12}
      top={12}
      width={104}
      height={104}
      mask="round"
      at={{ ctr_state: { show: ["owned", "missing"], grayed: { missing: true } } }}
    />
    <Picture
      art="head5"
      left={2}
      top={2}
      width={124}
      height={124}
      at={{ ctr_state: { grayed: { empty: true } } }}
    />
    <Row
      left={4}
      right={4}
      top={106}
      height={36}
      art="caption"
      pad={[0, 8, 2, 8]}
      at={{ ctr_state: { show: "owned" } }}
    >
      <Text name="txt_value" look="onDarkSmall" color="#a8e58c" align="center" grow={1} />
    </Row>
  </Component>
);

/** The confidants who are close to a hero, and what the hero gains by it. */
export const ServantLove = (
  <Component width={552} height={468} controllers={{ ctr_state: ["owned", "missing"] }}>
    <Picture art="insetDark" left={-16} right={-16} top={-10} height={178} />
    <Row left={0} right={0} top={6} justify="between">
      {[0, 1, 2, 3].map((i) => (
        <Use name={`slot${i}`} item="ServantLoveItem" />
      ))}
    </Row>
    <Row left={0} right={0} top={180} height={288} art="row" pad={[12, 24, 20, 30]} gap={26}>
      <Component
        name="comp_who"
        width={196}
        height={252}
        clip
        at={{ ctr_state: { grayed: { missing: true } } }}
      >
        <Picture art="cardGround5" cover />
        <Loader name="loader_half" left={-2} top={8} width={200} height={320} mask="card" />
        <MaskShape name="card" left={8} right={8} top={8} bottom={8} radius={12} />
        <Picture art="cardFrame5" cover />
      </Component>
      <Column grow={1} gap={2} height={240}>
        <Text name="txt_name" look="heading" size={34} height={46} />
        <Row gap={8} height={44}>
          <Picture art="power" width={40} height={40} />
          <Text name="txt_value" look="good" size={32} grow={1}>
            +0
          </Text>
        </Row>
        <Text look="small" wrap height={56} valign="top" at={{ ctr_state: { show: "missing" } }}>
          結識之後，便會助英雄一臂之力。
        </Text>
        <Row grow={1} />
        <Stack height={86}>
          <Button name="btn_go" width={220}>
            前往
          </Button>
        </Stack>
      </Column>
    </Row>
  </Component>
);

export default (
  <Popup title="羈絆" width={640}>
    <Use name="comp_love" item="ServantLove" />
  </Popup>
);
