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
      網路不穩，正在重新連接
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

/** A way to grow stronger, for the dialog after a defeat. */
export const jumpButton = (
  <Component as="button" width={150} height={136} opaque>
    <Loader name="icon" left={27} top={0} width={96} height={96} />
    <Row left={6} right={6} bottom={0} height={36} art="caption" pad={[2, 10]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1} />
    </Row>
  </Component>
);

/** The dialog after a defeat; its height follows the rows of buttons. */
export const failureResult = (
  <Component panel="popup" width={750} height={1060} opaque>
    <Loader name="loader_BG" left={55} right={55} top={196} bottom={54} fit="stretch" />
    <Picture art="popup" left={55} right={55} top={196} bottom={54} />
    <Picture art="defeat" left={55} top={0} />
    <Component name="btn_effect" left={375} top={130} width={1} height={1} touchable={false} />
    <Column cover pad={[316, 90, 0, 90]} gap={12} align="center">
      <Text name="txt_des0" look="heading" align="center" width={560} />
      <Text name="txt_des1" look="small" size={24} align="center" width={560} />
      <Picture art="divider" />
      <List
        name="list_btn"
        item="jumpButton"
        layout="flowAcross"
        columns={3}
        scroll="vertical"
        gap={20}
        width={490}
        grow={1}
      />
      <Text name="txt_des2" look="small" align="center" width={560} height={44} valign="top" />
      <Row height={38} margin={[46, 0, 0, 0]}>
        <Row name="group_clickTip" height={38} art="chip" pad={[2, 22, 5, 22]}>
          <Text look="onDarkSmall">點擊任意處關閉</Text>
        </Row>
      </Row>
    </Column>
    <RoundButton name="btn_closeView" sign="close" right={42} top={184} />
  </Component>
);
