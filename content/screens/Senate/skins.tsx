import {
  Button,
  Component,
  Cost,
  Desk,
  Foot,
  List,
  Loader,
  Picture,
  Place,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stand,
  Text,
} from "../kit";

/** Size of a cell, and the room above it for parasols that rise over the mirrors. */
const [CELL_WIDTH, CELL_HEIGHT, RISE] = [340, 514, 22];
const EXCHANGE_DESK = 282;

/** A dress, worn by somebody before a mirror. */
export const skinItem = (
  <Component as="button" width={CELL_WIDTH} height={CELL_HEIGHT} opaque>
    <Picture art="dressMirror" left={35} top={RISE + 20} touchable={false} />
    <Picture art="dressStand" left={50} top={RISE + 388} touchable={false} />
    <Component name="loadAvator" left={0} width={CELL_WIDTH} top={0} height={RISE + 412} touchable={false} />
    <Picture art="cabinetBoard" left={0} right={0} top={RISE + 434} height={54} touchable={false} />
    <Text name="title" look="songDark" align="center" left={14} right={158} top={RISE + 444} height={36} />
    <Row right={6} top={RISE + 436} width={146} height={56} art="priceTag" pad={[0, 30, 8, 12]} gap={2}>
      <Loader name="loader_price" width={36} height={36} />
      <Text name="txt_price" look="song" color="#5a2410" align="center" grow={1} />
    </Row>
  </Component>
);

/** The shop for confidants' clothes, paid with the senate's own currency. */
export const SenateShopView = (
  <Place title="元老商店" tint="Plum" scene={<Scene name="silkWall" stands={0} foot={1624} />}>
    <List
      name="list"
      item="skinItem"
      layout="flowAcross"
      columns={2}
      virtual
      scroll="vertical"
      selection="none"
      gap={[0, 12]}
      left={28}
      right={28}
      top={95}
      bottom={120}
    />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <Cost name="yuanlaoMoney" />
    </Foot>
  </Place>
);

/** One of the dresses in full size. */
export const SenateExchangeSkinView = (
  <Place
    title="兌換時裝"
    tint="Plum"
    scene={[
      <Scene name="fanRoomByLamps" above={EXCHANGE_DESK} foot={457} />,
      <Stand above={EXCHANGE_DESK} soles={72} />,
    ]}
  >
    <SceneButton name="btn_show" art="signLook" title="欣賞" right={12} top={112} />
    <Desk
      height={EXCHANGE_DESK}
      gap={6}
      head={
        <Row grow={1} height={79} margin={[-9, 90, 0, 90]} art="plaque" pad={[0, 30, 10, 30]} center gap={14}>
          <Loader name="loader_quality" fit="grow" width={70} height={34} />
          <Text name="txt_skinName" look="title" size={36} align="center" width={300} />
        </Row>
      }
      foot={[
        <Spring />,
        <Cost name="cost" />,
        <Button name="btn_exchange" width={240}>
          兌換
        </Button>,
      ]}
    >
      <Row art="insetDark" height={108} margin={[12, 0, 0, 0]} pad={[0, 34]} gap={12}>
        <Text name="txt_beauName" look="onDark" size={30} color="#ffe08a" grow={1} />
        <Text look="onDarkSmall" fit="both">
          剩餘次數
        </Text>
        <Text name="txt_limitNum" look="number" size={32} align="center" width={64} />
      </Row>
    </Desk>
  </Place>
);
