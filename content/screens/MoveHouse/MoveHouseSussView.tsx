import {
  Button,
  Column,
  Component,
  List,
  Loader,
  MaskShape,
  Picture,
  popIn,
  RoundButton,
  Row,
  Text,
} from "../kit";

const pop = popIn("comp_sun");

/** A floor has been won: where the player lives now, and what it brings. */
export default (
  <Component
    panel="popup"
    width={680}
    height={920}
    controllers={{ c_where: ["newHouse", "sameHouse"] }}
    transitions={{ t0: { ...pop, autoPlay: true } }}
    opaque
  >
    <Picture art="Battle/winnerLight" left={80} top={0} />
    <Picture art="popup" left={20} right={20} top={330} bottom={30} />
    <Component
      name="comp_sun"
      left={175}
      top={95}
      width={330}
      height={330}
      pivot={[0.5, 0.5]}
      touchable={false}
    >
      <Picture art="Battle/winnerSun" cover />
      <MaskShape name="round" kind="ellipse" left={48} top={48} width={234} height={234} />
      <Loader name="loader_house" left={55} top={48} width={220} height={220} mask="round" />
    </Component>
    <Picture art="Battle/winnerRibbon" left={64} top={334} />
    <Text
      look="title"
      size={52}
      align="center"
      left={130}
      right={130}
      top={352}
      height={74}
      at={{ c_where: { text: { newHouse: "喬遷新居", sameHouse: "更上層樓" } } }}
    >
      喬遷新居
    </Text>
    <Column left={70} right={70} top={440} gap={8}>
      <Text name="txt_mansionName" look="heading" size={38} align="center" height={50} />
      <Text name="txt_jump" look="song" align="center" height={36} />
      <Row height={54} gap={12}>
        <Row width={180} height={54} art="inset" pad={[0, 18]} gap={8}>
          <Text look="small" fit="both">
            連升
          </Text>
          <Text name="txt_floors" look="bad" size={32} align="center" grow={1}>
            3
          </Text>
          <Text look="small" fit="both">
            層
          </Text>
        </Row>
        <Row grow={1} height={54} art="inset" pad={[0, 18]} gap={8}>
          <Text look="small" fit="both">
            產業
          </Text>
          <Text name="txt_old" look="song" size={28} align="right" grow={1} />
          <Text name="txt_more" look="good" size={28} align="right" width={116} />
        </Row>
      </Row>
      <Row height={120} justify="center">
        <List
          name="list_reward"
          item="UILibNew/GridItem"
          layout="row"
          selection="none"
          align="center"
          gap={16}
          width={520}
          height={116}
        />
      </Row>
    </Column>
    <Row left={70} right={70} bottom={62} justify="center" gap={36}>
      <Button name="btn_hub" look="paper" width={210}>
        回到港口
      </Button>
      <Button name="btn_get" width={230}>
        收下
      </Button>
    </Row>
    <RoundButton name="btn_close" sign="close" right={8} top={316} />
  </Component>
);
