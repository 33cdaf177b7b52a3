import {
  Button,
  Column,
  Component,
  Desk,
  JobTabs,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  Popup,
  RoundButton,
  Row,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";

const edge = "33%";

/** A hero at the table, whose cloth names the one who sent them. */
export const ystHeadBtn = (
  <Component as="button" width={128} height={188} controllers={{ c1: ["own", "other"] }} opaque>
    <Picture art="chair" left={8} top={0} width={112} height={112} />
    <MaskShape name="round" kind="ellipse" left={18} top={8} width={92} height={92} />
    <Loader name="icon" fit="cover" left={18} top={8} width={92} height={92} mask="round" />
    <Picture art="rowMine" left={0} right={0} bottom={0} height={78} at={{ c1: { show: "own" } }} />
    <Picture art="row" left={0} right={0} bottom={0} height={78} at={{ c1: { show: "other" } }} />
    <Text
      name="title"
      look="small"
      size={22}
      color="#3d2115"
      align="center"
      left={8}
      right={8}
      bottom={36}
      height={28}
    />
    <Text name="txt_plus" look="good" size={22} align="center" left={8} right={8} bottom={8} height={30} />
    <Loader name="loader_position" fit="none" left={20} top={80} width={88} height={36} />
  </Component>
);

/** All heroes of one job. The view makes it as high as their rows are. */
export const yishitingItem = (
  <Component width={702} height={262}>
    <Picture art="insetDark" cover />
    <Row left={14} right={14} top={8} height={50} gap={10}>
      <Loader name="loader_type" width={44} height={44} />
      <Text name="txt_title" look="songDark" color="#ffdf7a" grow={1}>
        學類建筑GDP+17.5%
      </Text>
    </Row>
    <List
      name="list"
      item="ystHeadBtn"
      layout="flowAcross"
      columns={5}
      selection="none"
      gap={[6, 10]}
      left={18}
      top={62}
      width={666}
      height={188}
    />
  </Component>
);

/** The first seat is the president's, the others are beside it. */
const council = [375, 237, 513, 105, 645].map((x, i) => (
  <Loader
    name={`loader_seat${i}`}
    fit="contain"
    valign="bottom"
    left={x - 95}
    top={i ? -212 : -228}
    width={190}
    height={i ? 176 : 192}
    touchable={false}
  />
));

/** Here the heroes of all members sit together. */
export const GuildYishitingView = (
  <Place
    title="議事廳"
    tint="Plum"
    scene={
      <Scene name="assemblyHall" height={760} stands={edge} foot={70}>
        {council}
        <Picture art="councilTable" left={25} top={-78} touchable={false} />
      </Scene>
    }
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Desk
      edge={edge}
      pad={[52, 24, 0, 24]}
      head={
        <Row left={24} right={24} top={26} height={88} art="plaque" pad={[0, 30, 10, 34]} gap={10}>
          <Picture art="income" width={52} height={52} />
          <Text look="onDarkSmall" width={96}>
            額外收益
          </Text>
          <Text name="txt_plus" look="number" size={30} color="#ffdf7a" grow={1}>
            1200/秒
          </Text>
          <Text look="onDarkSmall" width={50}>
            入座
          </Text>
          <Text name="txt_count" look="number" size={30} width={96}>
            8/11
          </Text>
        </Row>
      }
      foot={[
        <RoundButton name="btn_tips" sign="help" />,
        <Spring />,
        <Button name="btn_appoint" width={260}>
          派駐英雄
        </Button>,
      ]}
    >
      <List
        name="list"
        item="yishitingItem"
        scroll="vertical"
        selection="none"
        gap={8}
        grow={1}
        at={{ c1: { show: "list" } }}
      />
    </Desk>
    <Column left={0} right={0} top="60%" height={60} center touchable={false} at={{ c1: { show: "nobody" } }}>
      <Text look="onDark" align="center" width={500}>
        座位都空著，派一位英雄來主持大局吧。
      </Text>
    </Column>
  </Place>
);

/** A hero who could sit in the hall, or does. */
export const AppointItem = (
  <Component as="button" width={212} height={290} controllers={{ button: ["up", "selected"] }} opaque>
    <Use name="comp_hero" item="UILibNew/item_hero_bg" width={212} touchable={false} />
    <Picture art="cellOn" left={-5} right={-5} top={-5} bottom={-5} at={{ button: { show: "selected" } }} />
    <Row left={56} right={8} bottom={8} height={62} flow="column" align="stretch">
      <Text name="txt_name" look="onPicture" size={24} align="center" height={30} />
      <Text name="txt_plus" look="number" size={22} color="#a8e58c" align="center" height={30} />
    </Row>
    <Row left={-4} bottom={0} width={62} height={62} art="levelSeal" pad={[0, 4, 2, 4]}>
      <Text name="txt_level" look="number" size={24} color="#ffe08a" align="center" grow={1} />
    </Row>
    <Row name="group_used" left={0} top={104} width={212} height={38} art="caption" center visible={false}>
      <Text look="onDark" size={24} fit="both">
        議事中
      </Text>
    </Row>
  </Component>
);

/** Lets the player choose the hero to send. */
export const GuildAppointView = (
  <Popup title="派駐英雄" width={724} height={950} pad={[70, 30, 40, 30]} gap={14}>
    <JobTabs self="center" />
    <List
      name="list"
      item="AppointItem"
      layout="flowAcross"
      columns={3}
      virtual
      scroll="vertical"
      selection="single"
      gap={[14, 14]}
      pad={[6, 0]}
      grow={1}
    />
    <Row justify="center">
      <Button name="btn_appoint" width={240}>
        派駐
      </Button>
    </Row>
  </Popup>
);
