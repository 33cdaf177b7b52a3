import {
  Column,
  Component,
  Desk,
  List,
  Picture,
  Place,
  PlayerRow,
  RedPoint,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Text,
  UNDER_CHAT,
} from "../kit";

const edge = "43%";
/** Height of the bridge's crown over the desk's edge. */
const bridge = 246;

const Neighbour = ({ name, left }: { name: string; left: number }) => (
  <Component name={name} left={left} top={-bridge - 216} width={150} height={222} touchable={false} />
);

/** Two families meet on the bridge; below it, all that are linked to the player's. */
export default (
  <Place
    title="世交"
    tint="Rose"
    controllers={{ state: ["list", "nobody"] }}
    scene={
      <Scene name="moonBridge" width={1140} height={800} stands={edge} foot={100}>
        <Neighbour name="comp_own" left={226} />
        <Neighbour name="comp_kin" left={374} />
      </Scene>
    }
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <SceneButton name="btn_history" art="letters" title="往來書信" right={14} top={110} />
    <SceneButton name="btn_manager" art="register" title="世交名冊" left={14} top={176} />
    <Desk
      edge={edge}
      tabbed
      pad={[16, 24, UNDER_CHAT, 24]}
      head={
        <Row art="plaque" grow={1} height={79} margin={[-9, 24, 0, 24]} pad={[0, 34, 10, 34]} gap={10}>
          <Text look="songDark" grow={1}>
            世交之家
          </Text>
          <Text name="txt_count" look="number" size={30} color="#ffdf7a" align="right" width={140}>
            8/20
          </Text>
        </Row>
      }
    >
      <Row flow="stack" grow={1}>
        <List
          name="list"
          item="sjItem"
          layout="column"
          virtual
          scroll="vertical"
          gap={4}
          cover
          at={{ state: { show: "list" } }}
        />
        <Column cover center gap={12} touchable={false} at={{ state: { show: "nobody" } }}>
          <Picture art="mailRead" alpha={0.8} />
          <Text look="onDarkSmall" align="center" width={460}>
            還沒有世交。子女成婚，兩家便是世交。
          </Text>
        </Column>
      </Row>
    </Desk>
  </Place>
);

/** A family, and the way to its letters. */
export const sjItem = (
  <PlayerRow height={108} gap={8} line={<Text name="txt_title" look="small" grow={1} />}>
    <Text name="txt_marry" look="song" align="right" width={116} />
    <Component as="button" name="btn_mail" width={84} height={84} controllers={{ mail: ["read", "new"] }}>
      <Picture art="mailRead" cover at={{ mail: { icon: { new: "mailNew" } } }} />
      <RedPoint visible right={-2} top={-2} at={{ mail: { show: "new" } }} />
    </Component>
  </PlayerRow>
);
