import {
  Button,
  type Children,
  Column,
  Component,
  CostButton,
  Desk,
  EdgeTab,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  Row,
  Scene,
  Spring,
  Stack,
  Stand,
  Text,
  Use,
} from "../kit";

const DESK = 516;
const tabs = { btn_fashion: "時裝", btn_identity: "身份" };

export const wardrobeTab = <EdgeTab />;

/** The player in one of their dresses. */
export const RoleSkinItem = (
  <Component as="button" width={140} height={186} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="cell" cover />
    <MaskShape name="inside" left={7} right={7} top={7} bottom={7} radius={12} />
    <Loader name="loader_half" left={0} top={8} width={140} height={225} mask="inside" />
    <Picture art="cellOn" cover at={{ button: { show: "selected" } }} />
    <Row name="img_use" left={14} right={14} bottom={10} height={30} art="caption" justify="center">
      <Text look="onDarkSmall" color="#a8e58c" align="center" width={96}>
        穿戴中
      </Text>
    </Row>
    <RedPoint right={-2} top={-4} />
  </Component>
);

const Gain = ({ name, children }: { name: string; children?: Children }) => (
  <Row height={36} gap={10}>
    <Text look="onDarkSmall" width={118}>
      {children}
    </Text>
    <Text name={name} look="number" color="#a8e58c" grow={1} />
  </Row>
);

/** The robing room, with all that the player can wear. */
export default (
  <Place
    title="時裝"
    controllers={{ c1: ["fashion", "identity"] }}
    scene={[<Scene name="robing" above={DESK} foot={340} />, <Stand above={DESK} soles={40} />]}
  >
    <Desk
      height={DESK}
      gap={10}
      head={Object.entries(tabs).map(([name, title], index) => (
        <Use name={name} item="wardrobeTab" mode="radio" page={{ controller: "c1", index }}>
          {title}
        </Use>
      ))}
      foot={[
        <Spring />,
        <Stack width={200} height={98}>
          <Button name="btn_clothing" look="paper" cover>
            穿戴
          </Button>
          <Text name="img_worn" look="onDark" color="#a8e58c" align="center" cover>
            穿戴中
          </Text>
        </Stack>,
        <CostButton name="btn_up">升級</CostButton>,
      ]}
    >
      <List
        name="list"
        item="RoleSkinItem"
        layout="row"
        scroll="horizontal"
        selection="single"
        gap={8}
        height={190}
      />
      <Row grow={1} art="insetDark" pad={[10, 24]} gap={20}>
        <Column grow={1} gap={2}>
          <Text name="txt_title" look="songDark" height={38} />
          <Text name="txt_desc" look="onDarkSmall" height={32} />
        </Column>
        <Column name="group_gain" width={240} gap={2}>
          <Gain name="txt_friendship">貴族影響力</Gain>
          <Gain name="txt_charm">貴族榮譽</Gain>
        </Column>
      </Row>
    </Desk>
  </Place>
);
