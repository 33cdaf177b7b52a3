import {
  Column,
  Component,
  Desk,
  Field,
  List,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  Stack,
  Text,
} from "../kit";

const edge = "40%";

/** The banner of one of the first three guilds, which hangs from the beam. */
const Banner = ({ place, x, top, scale }: { place: number; x: number; top: number; scale: number }) => (
  <Component
    name={`comp_banner${place}`}
    as="button"
    left={x - 90}
    top={top}
    width={180}
    height={258}
    pivot={[0.5, 0]}
    scale={scale}
    visible={false}
    opaque
  >
    <Loader name="icon" left={0} top={0} width={180} height={200} touchable={false} />
    <Row left={-10} right={-10} top={196} height={52} art="quality6" center pad={[0, 14, 4, 14]}>
      <Text name="title" look="songDark" size={26} align="center" grow={1} />
    </Row>
    <Picture art={`place${place}`} left={-18} top={-6} />
  </Component>
);

/** All guilds, the richest first. */
export default (
  <Place
    title="公會列表"
    tint="Dusk"
    controllers={{ c1: ["list", "nobody"], c2: ["seeker", "member"] }}
    scene={
      <Scene name="guildHouse" width={1140} height={800} stands={edge} foot={100}>
        <Banner place={2} x={166} top={-372} scale={0.86} />
        <Banner place={1} x={375} top={-418} scale={1.1} />
        <Banner place={3} x={584} top={-372} scale={0.86} />
      </Scene>
    }
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <Desk
      edge={edge}
      tabbed
      pad={[20, 24, 0, 24]}
      head={
        <Row art="plaque" grow={1} height={88} margin={[-18, 24, 0, 24]} pad={[0, 26, 12, 34]} gap={12}>
          <Text look="songDark" width={150} at={{ c2: { text: { member: "各地公會" } } }}>
            尋找公會
          </Text>
          <Field name="txt_input" prompt="輸入公會ID" restrict="0-9" maxLength={12} height={60} grow={1} />
          <RoundButton name="btn_search" sign="search" scale={0.84} pivot={[0.5, 0.5]} />
        </Row>
      }
    >
      <Stack grow={1}>
        <List
          name="list"
          item="rankItem"
          layout="column"
          virtual
          scroll="vertical"
          gap={4}
          cover
          at={{ c1: { show: "list" } }}
        />
        <Column cover center gap={12} touchable={false} at={{ c1: { show: "nobody" } }}>
          <Picture art="tabGuild" alpha={0.8} />
          <Text look="onDarkSmall" align="center" width={460}>
            還沒有公會，何不自己創建一個？
          </Text>
        </Column>
      </Stack>
    </Desk>
  </Place>
);
