import { Button, Column, Component, List, Loader, Picture, Popup, RichText, Row, Text } from "../kit";

const tipLines = ["txt1", "txt2", "txt3", "txt4", "txt5"];

/** Where the income comes from; a tap beside the frame closes it. */
export const MainSpeedTip = (
  <Component width={750} height={1334} opaque>
    <Row name="group_up" left={70} top={156}>
      <Column name="group1" width={610} art="tooltip" pad={[22, 28]}>
        {tipLines.map((name) => (
          <RichText
            name={name}
            look="onDark"
            size={22}
            lineSpacing={8}
            width={554}
            height={name === "txt1" ? 68 : 34}
          />
        ))}
      </Column>
    </Row>
  </Component>
);

/** Tells by how much the income has risen. */
export const MainAddGDP = (
  <Component width={500} height={96} touchable={false}>
    <Picture art="toast" cover />
    <Row cover center gap={10}>
      <Picture art="income" width={54} height={54} />
      <Text name="txt_oldGdp" look="number" size={34} width={120} align="right">
        0
      </Text>
      <Text name="txt_addGdp" look="number" size={34} color="#9df07f" width={190}>
        (+0)
      </Text>
    </Row>
  </Component>
);

export const MainOffline = (
  <Popup title="離線收益" width={600}>
    <Text name="txt_des" align="center">
      您不在的時候，夥計們替您賺得：
    </Text>
    <Row center gap={14} art="inset" height={120}>
      <Loader name="loader_icon" width={84} height={84} />
      <Text name="txt_money" look="heading" size={40} width={180}>
        0
      </Text>
    </Row>
    <Row center gap={8}>
      <Picture art="time" width={36} height={36} />
      <Text name="txt_time" look="small" width={140} />
    </Row>
    <Row justify="center">
      <Button name="btn_close">收下</Button>
    </Row>
  </Popup>
);

export const MainSetView = (
  <Popup title="設定" width={520}>
    <Row center height={160}>
      <Button name="btn_balcklist">黑名單</Button>
    </Row>
  </Popup>
);

export const ActivityIcon = (
  <Popup title="活動" width={590} height={830}>
    <List
      name="list"
      item="ActivityIconItem"
      layout="flowAcross"
      columns={3}
      gap={[26, 24]}
      virtual
      scroll="vertical"
      grow={1}
    />
  </Popup>
);
