import {
  Button,
  Component,
  EdgeTab,
  List,
  Loader,
  Picture,
  RedPoint,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

export const flapTab = <EdgeTab />;

/** The table with everything that can be built; it slides up over the estate. */
export default (
  <Component width={750} height={1334} controllers={{ c1: ["buildings", "decorations"] }}>
    <Component left={0} right={0} bottom={0} height={346} opaque>
      <Picture art="desk" cover />
    </Component>
    <Row left={16} bottom={308} gap={6}>
      {["建築", "裝飾"].map((title, index) => (
        <Use name={`tab${index}`} item="flapTab" mode="radio" page={{ controller: "c1", index }}>
          {title}
        </Use>
      ))}
    </Row>
    <Row right={12} bottom={304}>
      <Button name="btn_Buildset" look="paper" small width={170}>
        快速建造
      </Button>
    </Row>
    <List
      name="list"
      item="buildToolItem"
      layout="row"
      scroll="horizontal"
      selection="single"
      virtual
      gap={4}
      pad={[0, 8]}
      left={0}
      right={0}
      bottom={8}
      height={290}
    />
  </Component>
);

const front = { c2: { show: "front" } };
const back = { c2: { show: "back" } };

/** A building on offer: its picture, how many there are, its price; on its back, what it is and earns. */
export const buildToolItem = (
  <Component
    as="button"
    width={168}
    height={284}
    opaque
    controllers={{ button: ["up", "selected"], c1: ["open", "locked"], c2: ["front", "back"] }}
  >
    <Row
      name="face"
      left={0}
      top={14}
      width={168}
      height={268}
      at={{ button: { move: { selected: [0, -10] } } }}
    >
      <Picture name="bg" art="houseCard" cover at={{ c1: { show: "open" } }} />
      <Picture art="houseCardOn" cover at={{ button: { show: "selected" } }} />
      <Picture art="houseCardLocked" cover at={{ c1: { show: "locked" } }} />
      <Picture name="img_bgblue" art="houseCardBack" cover at={back} />
      <Loader
        name="icon"
        left={14}
        top={4}
        width={140}
        height={160}
        fit="contain"
        valign="bottom"
        at={{ ...front, c1: { grayed: { locked: true } } }}
      />
      <Text
        name="txt_lv"
        look="number"
        size={22}
        color="#ffdf7a"
        left={16}
        top={12}
        width={90}
        height={30}
        at={front}
      />
      <RoundButton name="btn_tips" sign="help" right={8} top={8} scale={0.8} pivot={[1, 0]} at={front} />
      <Text name="txt_name" look="song" left={14} width={88} top={166} height={38} at={front} />
      <Text
        name="txt_buildCount"
        look="small"
        align="right"
        right={14}
        width={64}
        top={166}
        height={38}
        at={front}
      />
      <Use
        item="UILibNew/btnResCostNoBG"
        name="cost"
        left={4}
        width={160}
        top={208}
        scale={0.9}
        pivot={[0.5, 0]}
        touchable={false}
        at={{ ...front, c1: { show: "open" } }}
      />
      <Component name="txt_okbuild" left={14} top={206} width={140} height={44} at={front}>
        <Picture art="doneSeal" cover />
        <Text look="number" size={24} left={42} right={6} top={0} height={38} align="center">
          放置中
        </Text>
      </Component>
      <Row name="group_noOpen" left={0} right={0} top={56} height={196} at={{ c1: { show: "locked" } }}>
        <Button name="btn_goto" look="jade" small left={24} top={34} width={120}>
          前往
        </Button>
        <Text
          name="txt_condition"
          look="small"
          left={14}
          right={14}
          top={148}
          height={48}
          align="center"
          wrap
        />
      </Row>
      <Row left={12} right={12} top={14} height={240} at={back}>
        <Text
          name="txt_buildName"
          look="heading"
          size={28}
          align="center"
          left={0}
          right={0}
          top={0}
          height={36}
        />
        <Text name="txt_desc" look="small" left={4} right={4} top={40} height={150} valign="top" wrap />
        <Text name="txt_xiaolv" look="good" align="center" left={0} right={0} bottom={4} height={32} />
      </Row>
    </Row>
    <RedPoint right={2} top={8} />
  </Component>
);
