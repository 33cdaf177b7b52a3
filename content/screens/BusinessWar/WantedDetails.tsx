import { Button, Heading, List, Loader, Picture, PlayerHead, Popup, RichText, Row, Text } from "../kit";
import { Townsman } from "../kit/war";

const known = { state: { show: "known" } };

/** A player who has chased the wanted one. */
export const WantedDetailsItem = (
  <Townsman width={600} height={112} lines={<RichText name="txt_des" size={22} wrap={false} height={34} />}>
    <Button name="btn_beatBack" look="red" small width={120}>
      反擊
    </Button>
  </Townsman>
);

/** A poster, and those who have followed it. */
export default (
  <Popup
    title="緝拿"
    width={690}
    height={900}
    gap={10}
    pad={[70, 44, 40, 44]}
    controllers={{ state: ["asked", "known"] }}
  >
    <Row flow="stack" height={296}>
      <Picture art="wantedPoster" cover />
      <Row flow="stack" cover at={known}>
        <PlayerHead name="btn_head" left={42} top={66} />
        <Text name="txt_name" look="heading" size={34} left={186} top={50} width={236} height={46} />
        <Text name="txt_title" look="small" left={186} top={94} width={250} height={32} />
        <Row left={186} top={132} gap={6} height={34}>
          <Text look="small" fit="both">
            發布者：
          </Text>
          <Text name="txt_publisher" size={24} width={144} />
        </Row>
        <Text name="txt_count" size={24} left={186} top={168} width={250} height={34} />
        <Row left={42} top={216} gap={6} height={52}>
          <Text look="heading" size={28} fit="both">
            賞金
          </Text>
          <Loader name="loader_gold" width={48} height={48} />
          <Text name="txt_reward" look="heading" size={38} color="#c2361f" width={200} />
        </Row>
        <Text name="txt_date" look="small" align="right" right={40} bottom={30} width={160} height={30} />
      </Row>
    </Row>
    <Heading>追擊者</Heading>
    <Row flow="stack" grow={1} at={known}>
      <List name="list" item="WantedDetailsItem" layout="column" virtual scroll="vertical" gap={6} cover />
      <Row cover center>
        <Text name="txt_nobody" look="small" align="center" width={400}>
          尚無人追擊
        </Text>
      </Row>
    </Row>
    <Row flow="stack" height={90}>
      <Row cover center>
        <Text name="txt_des" look="bad" size={24} align="center" width={560} />
      </Row>
      <Row cover center at={known}>
        <Button name="btn_chase" look="red" width={240}>
          追擊
        </Button>
      </Row>
    </Row>
  </Popup>
);
