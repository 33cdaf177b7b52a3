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
  <Component as="button" width={150} height={136} opaque>
    <Loader name="icon" left={27} top={0} width={96} height={96} />
    <Row left={6} right={6} bottom={0} height={36} art="caption" pad={[2, 10]}>
      <Text name="title" look="onDarkSmall" align="center" grow={1} />
    </Row>
  </Component>
);

/** Its height follows the rows of buttons. */
export const failureResult = (
  <Component width={750} height={950} opaque>
    <Picture art="rowDark" left={-20} right={-20} top={100} bottom={0} />
    <Loader name="loader_BG" left={0} right={0} top={100} bottom={0} fit="stretch" />
    <Picture art="defeat" left={145} top={0} />
    <Component name="btn_effect" left={375} top={95} width={1} height={1} touchable={false} />
    <Column cover pad={[206, 60, 14, 60]} gap={16} align="center">
      <Text name="txt_des0" look="heading" color="#fff1cf" align="center" width={600} />
      <Text name="txt_des1" look="onDark" size={24} align="center" width={600} />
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
      <Text name="txt_des2" look="onDarkSmall" align="center" width={600} height={56} valign="top" />
      <Row name="group_clickTip" height={40}>
        <Text look="onDarkSmall">點擊任意處關閉</Text>
      </Row>
    </Column>
    <RoundButton name="btn_closeView" sign="close" right={16} top={66} />
  </Component>
);
