import { Column, Component, List, Loader, Picture, Popup, Row, Text } from "../kit";

export const LoginServerItem = (
  <Component as="button" width={360} height={72} opaque>
    <Picture art="row" cover />
    <Row cover pad={[0, 20]} gap={12}>
      <Loader name="loader_status" width={26} height={26} />
      <Text name="txt_server" grow={1} />
      <Picture name="img_new" art="newServer" />
    </Row>
  </Component>
);

export const LoginServerItem2 = (
  <Component as="button" width={180} height={66} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="row" cover at={{ button: { show: "up" } }} />
    <Picture art="rowOn" cover at={{ button: { show: "selected" } }} />
    <Text name="title" size={23} align="center" left={14} right={10} top={0} bottom={4} />
  </Component>
);

export const ServerView = (
  <Popup title="選擇伺服器" close="btn_close" width={670} height={800}>
    <Row art="inset" height={64} pad={[0, 20]} gap={12}>
      <Text look="small">最近</Text>
      <Loader name="loader_status" width={26} height={26} />
      <Text name="txt_ser" grow={1} />
    </Row>
    <Row grow={1} gap={20} align="stretch">
      <List
        name="list_tab"
        item="LoginServerItem2"
        virtual
        scroll="vertical"
        gap={10}
        width={180}
        count={2}
      />
      <Column grow={1}>
        <List name="list" item="LoginServerItem" virtual scroll="vertical" gap={10} grow={1} />
      </Column>
    </Row>
  </Popup>
);
