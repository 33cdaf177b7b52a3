import {
  Button,
  Column,
  Component,
  List,
  Loader,
  Picture,
  Popup,
  RichText,
  RoundButton,
  Row,
  Text,
  turnOver,
} from "../kit";

export const ReConnectTip = (
  <Popup width={520} transitions={{ wait: turnOver("hourglass") }}>
    <Picture name="hourglass" art="time" scale={1.4} pivot={[0.5, 0.5]} margin={[14, 0]} />
    <Text look="heading" align="center">
      網絡不穩，正在重新連接
    </Text>
    <Text look="small" align="center">
      請稍候片刻
    </Text>
  </Popup>
);

export const OfflinePanel = (
  <Popup title="提示" width={560}>
    <Text name="n1" align="center" wrap height={130} lineSpacing={8}>
      已掉線，請重新刷新遊戲
    </Text>
    <Row justify="center">
      <Button name="btn_reload">重新刷新</Button>
    </Row>
  </Popup>
);

export const ViewhelpItem = (
  <Component as="button" width={560} height={130}>
    <Row gap={10} height={40}>
      <Picture art="divider" width={60} />
      <Text name="title" look="heading" size={28} grow={1}>
        說明
      </Text>
    </Row>
    <RichText name="txt_des" fit="height" lineSpacing={8} margin={[6, 8]}>
      長風破浪會有時，直掛雲帆濟滄海。
    </RichText>
  </Component>
);

export const ViewHelpTips = (
  <Popup title="說明" night width={660} height={860}>
    <List name="list_show" item="ViewhelpItem" virtual scroll="vertical" gap={18} grow={1} />
  </Popup>
);

/** A way to grow stronger, from the defeat dialog. */
export const jumpButton = (
  <Component as="button" width={150} height={150}>
    <Picture art="iconSeat" left={23} top={0} />
    <Loader name="icon" left={33} top={10} width={84} height={84} />
    <Row left={10} right={10} bottom={4} art="caption" pad={[2, 8]}>
      <Text name="title" look="onDarkSmall" size={20} align="center" grow={1}>
        前往
      </Text>
    </Row>
  </Component>
);

export const failureResult = (
  <Component width={750} height={760} opaque>
    <Loader name="loader_BG" cover fit="stretch" />
    <Picture art="rowDark" left={0} right={0} top={150} bottom={70} />
    <Component name="btn_effect" left={375} top={130} width={1} height={1} touchable={false} />
    <Column cover pad={[210, 60, 0, 60]} gap={18} align="center">
      <Text name="txt_des0" look="title" align="center" width={600}>
        惜敗
      </Text>
      <Text name="txt_des1" look="onDark" align="center" wrap width={600} height={70}>
        勝敗乃兵家常事，整裝再來。
      </Text>
      <Picture art="divider" />
      <List
        name="list_btn"
        item="jumpButton"
        layout="flowAcross"
        columns={3}
        gap={20}
        width={490}
        height={320}
        count={3}
      />
    </Column>
    <Text name="txt_des2" look="onDarkSmall" align="center" left={60} right={60} bottom={20} />
    <RoundButton name="btn_closeView" sign="close" right={20} top={120} />
  </Component>
);
