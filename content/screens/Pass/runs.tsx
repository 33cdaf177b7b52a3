import { AwardList, Button, Component, List, Loader, Picture, Popup, RichText, Row, Text, Use } from "../kit";

/** Before an automatic run: how often it may inspire. During the run: the button that ends it. */
export const PassOneKeyTrace = (
  <Popup title="一鍵追蹤" gap={20} controllers={{ c1: ["start", "running"] }}>
    <Row height={150} art="inset" pad={[14, 22]}>
      <Text name="txt_des_0" look="body" wrap lineSpacing={6} valign="middle" grow={1} height={120} />
    </Row>
    <Row height={110} justify="center">
      <Use name="btn_item" item="UILibNew/com_Slider" at={{ c1: { show: "start" } }} />
    </Row>
    <Row height={84} justify="center" flow="stack">
      <Row cover justify="center">
        <Button name="btn_start" at={{ c1: { show: "start" } }}>
          出發
        </Button>
      </Row>
      <Row cover justify="center">
        <Button name="btn_stop" look="red" at={{ c1: { show: "running" } }}>
          停止
        </Button>
      </Row>
    </Row>
  </Popup>
);

export const PassRunGain = (
  <Component width={520} height={64}>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 4, 16]} gap={12}>
      <Loader name="icon" width={50} height={50} />
      <RichText name="title" look="song" valign="middle" grow={1} height={40} />
    </Row>
  </Component>
);

/** What an automatic run has brought. */
export const PassOneKeyResult = (
  <Popup title="追蹤結果" gap={14}>
    <Row justify="center" gap={20}>
      <Text name="txt_pass_0" look="heading" size={40} align="right" width={160} />
      <Picture art="next" width={44} height={44} />
      <Text name="txt_pass_1" look="heading" size={40} width={160} />
    </Row>
    <Row height={420} art="inset" pad={[10, 0]} justify="center">
      <List
        name="list_reward"
        item="PassRunGain"
        virtual
        scroll="vertical"
        gap={6}
        width={520}
        height={400}
      />
    </Row>
  </Popup>
);

/** The boss of a chapter gives in. */
export const PassVictory = (
  <Component panel="popup" width={750} height={520} opaque>
    <Component name="btn_effect" left={375} top={110} width={1} height={1} touchable={false} />
    <Row name="group_main" cover flow="stack">
      <Picture art="toast" left={0} right={0} top={90} bottom={0} />
      <Picture art="banner" left={55} top={0} />
      <Text look="title" align="center" left={150} right={150} top={32} height={60}>
        談判成功
      </Text>
      <AwardList name="list_show" item="UILibNew/GridItem" top={190} bottom={150} />
      <Text name="txt_received" look="onDark" align="center" left={60} right={60} top={230} height={60}>
        獎勵已收入囊中
      </Text>
      <Row left={0} right={0} bottom={44} justify="center">
        <Button name="btn_closeView">確定</Button>
      </Row>
    </Row>
  </Component>
);
