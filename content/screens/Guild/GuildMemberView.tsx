import {
  Button,
  Component,
  Desk,
  List,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";

const edge = "40%";

/** Sorts the members by what the button says; the arrow tells which end comes first. */
export const sortButton = (
  <Component as="button" width={168} height={56} controllers={{ c1: ["first", "turned"] }} opaque>
    <Row cover center gap={4}>
      <Text name="title" look="songDark" size={24} fit="both" color="#ffdf7a">
        最近登入
      </Text>
      <Picture
        art="sortMark"
        at={{ c1: { rotation: { turned: 180 } } }}
        pivot={[0.5, 0.5]}
        touchable={false}
      />
    </Row>
  </Component>
);

const Stand = ({ name, x, back }: { name: string; x: number; back?: boolean }) => (
  <Component name={name} left={x - 95} top={back ? -356 : -330} width={190} height={300} touchable={false} />
);

/** Everybody in the guild; those who lead it stand in its hall. */
export default (
  <Place
    title="公會成員"
    tint="Dusk"
    scene={
      <Scene name="guildHouse" width={1140} height={800} stands={edge} foot={100}>
        <Stand name="comp_2" x={196} back />
        <Stand name="comp_3" x={554} back />
        <Stand name="comp_1" x={375} />
      </Scene>
    }
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <Button name="btn_exit" look="paper" small width={150} right={16} top={106}>
      退出公會
    </Button>
    <Desk
      edge={edge}
      tabbed
      pad={[16, 24, 0, 24]}
      head={
        <Row art="plaque" grow={1} height={79} margin={[-9, 24, 0, 24]} pad={[0, 20, 10, 34]} gap={6}>
          <Text look="onDarkSmall" fit="both">
            成員
          </Text>
          <Text name="txt_count" look="number" width={90}>
            38/41
          </Text>
          <Spring />
          <Use name="btn_login" item="sortButton">
            最近登入
          </Use>
          <Use name="btn_contribution" item="sortButton">
            累計貢獻
          </Use>
        </Row>
      }
    >
      <List name="list" item="memberItem" layout="column" virtual scroll="vertical" gap={4} grow={1} />
    </Desk>
  </Place>
);
