import { Button, Component, Desk, List, Picture, Place, Row, Scene, Spring, Text, Use } from "../kit";

const edge = "35%";

/** A day of the calendar. */
export const signItem = (
  <Component as="button" width={110} height={128} controllers={{ state: ["plain", "signed", "today"] }}>
    <Picture art="card" cover at={{ state: { show: ["plain", "signed"] } }} />
    <Picture art="cardJade" cover at={{ state: { show: "today" } }} />
    <Text
      name="txt_day"
      look="song"
      size={24}
      color="#623c2d"
      align="center"
      left={6}
      right={6}
      top={6}
      height={30}
      at={{ state: { color: { today: "#dd6b31" } } }}
    />
    <Use
      name="item"
      item="UILibNew/GridItem_row"
      left={17}
      top={37}
      width={76}
      height={76}
      at={{ state: { alpha: { signed: 0.5 } } }}
    />
    <Picture
      name="img_today"
      art="cellOn"
      left={-3}
      top={-3}
      right={-3}
      bottom={-1}
      at={{ state: { show: "today" } }}
    />
    <Picture
      name="img_signed"
      art="stampDone"
      left={10}
      top={28}
      width={90}
      height={90}
      at={{ state: { show: "signed" } }}
    />
  </Component>
);

/** The calendar of daily rewards, before the drum tower. */
export default (
  <Place
    title="每日簽到"
    tint="Dusk"
    controllers={{ state: ["unsigned", "signed"] }}
    scene={<Scene name="drumTower" height={560} stands={edge} foot={40} />}
  >
    <Desk
      edge={edge}
      pad={[20, 24, 0, 24]}
      head={
        <Row left={24} right={24} top={10} height={72} art="plaque" pad={[0, 30, 8, 30]} center>
          <Text name="txt_tips" look="onDarkSmall" align="center" grow={1} />
        </Row>
      }
      foot={[
        <Spring />,
        <Text look="onDark" align="right" width={240} at={{ state: { show: "signed" } }}>
          今日已簽到
        </Text>,
        <Picture art="stampDone" width={80} height={80} at={{ state: { show: "signed" } }} />,
        <Button name="btn_sign" right={24} top={26} width={292} at={{ state: { show: "unsigned" } }}>
          簽到
        </Button>,
        <Component name="comp_gain" right={24} top={-60} width={292} height={86} touchable={false} />,
      ]}
    >
      <List
        name="list"
        item="signItem"
        layout="flowAcross"
        columns={6}
        gap={[8, 8]}
        grow={1}
        virtual
        scroll="vertical"
      />
    </Desk>
  </Place>
);
