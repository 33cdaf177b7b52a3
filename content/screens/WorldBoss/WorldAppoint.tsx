import { Button, CandidateList, Column, JobTabs, Popup, Row, Spring, Stack, Tabs, Text } from "../kit";

/** Lets the player choose the hero who attacks next. */
export default (
  <Popup
    title="出戰英雄"
    width={700}
    height={1000}
    gap={10}
    controllers={{ c1: ["strongest", "weakest"], c2: ["own", "lent"] }}
  >
    <Tabs controller="c2" tabs={{ btn_self: "我的英雄", btn_help: "會友援手" }} />
    <Row justify="center">
      <JobTabs />
    </Row>
    <Row height={54} pad={[0, 8]} gap={12}>
      <Text look="small" fit="both" at={{ c2: { show: "lent" } }}>
        可借次數
      </Text>
      <Text name="txt_remain" look="heading" size={28} grow={1} at={{ c2: { show: "lent" } }}>
        5/5
      </Text>
      <Spring />
      <Button
        name="btn_sort"
        look="paper"
        small
        width={170}
        height={52}
        at={{ c1: { text: { strongest: "戰力由高", weakest: "戰力由低" } } }}
      >
        戰力由高
      </Button>
    </Row>
    <Stack grow={1} art="inset">
      <CandidateList align="center" left={14} right={14} top={8} bottom={8} />
      <Column cover center>
        <Button name="btn_clickJump" look="jade" width={220}>
          前往公會
        </Button>
      </Column>
    </Stack>
    <Text name="txtr_jump" look="small" align="center" height={32}>
      加入公會後，可向會友借將
    </Text>
    <Row justify="center">
      <Button name="btn_battle" width={260}>
        確定
      </Button>
    </Row>
  </Popup>
);
