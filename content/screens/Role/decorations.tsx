import {
  Button,
  Column,
  Component,
  List,
  Loader,
  MaskShape,
  Picture,
  Popup,
  RedPoint,
  RichText,
  Row,
  Stack,
  Text,
  Use,
} from "../kit";

const WIDTH = 616;
const kinds = { btn_head: "頭像", btn_frame: "頭像框", btn_title: "稱號", btn_bubble: "氣泡" };

/** A portrait, a frame for one, a title or a chat bubble, as large as the place for it. */
const look = (width: number, height: number) => (
  <Component width={width} height={height} touchable={false}>
    <MaskShape name="round" kind="ellipse" left={10} right={10} top={10} bottom={10} />
    <Loader name="loader_head" fit="stretch" left={2} right={2} top={2} bottom={2} mask="round" />
    <Loader name="loader_bg" fit="stretch" cover />
    <Loader name="loader_icon" fit="stretch" cover />
    <Text name="txt_title" look="onPicture" align="center" left={36} right={36} top={0} bottom={4} />
    <Text name="txt_bubble" look="body" align="center" left={40} right={30} top={0} bottom={8} />
  </Component>
);
export const roundLook = look(104, 104);
export const titleLook = look(188, 48);
export const bubbleLook = look(188, 76);

const cell = (item: string, width: number, height: number) => (
  <Component as="button" width={width} height={height} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="cellOn" cover at={{ button: { show: "selected" } }} />
    <Use name="comp_look" item={item} left={5} right={5} top={5} bottom={5} />
    <Picture name="img_lock" art="lock" right={2} bottom={2} width={30} height={34} />
    <Picture name="img_use" art="stampDone" right={-2} bottom={-2} width={40} height={40} />
    <RedPoint right={-2} top={-4} />
  </Component>
);
export const RoleDecorateItemUnit1 = cell("roundLook", 114, 114);
export const RoleDecorateItemUnit3 = cell("titleLook", 198, 58);
export const RoleDecorateItemUnit4 = cell("bubbleLook", 198, 86);

/** All decorations of one origin; a tap on the heading folds them. */
export const RoleDecorateHeadItem = (
  <Component width={WIDTH} height={170}>
    <Component as="button" name="btn_fold" left={0} right={0} top={0} height={44} opaque>
      <Picture art="inset" cover />
      <Text name="title" look="song" size={26} align="center" cover />
    </Component>
    <List
      name="list"
      item={["RoleDecorateItemUnit1", "RoleDecorateItemUnit3", "RoleDecorateItemUnit4"]}
      layout="flowAcross"
      selection="none"
      gap={[11, 10]}
      left={0}
      top={54}
      width={WIDTH}
      height={114}
    />
  </Component>
);

/** The decorations that others see around the player's name and messages. */
export const RoleDecorate = (
  <Popup
    title="裝飾"
    width={680}
    height={988}
    pad={[60, 32, 36, 32]}
    gap={14}
    controllers={{ c1: ["head", "frame", "title", "bubble"] }}
  >
    <Row gap={4} height={70}>
      {Object.entries(kinds).map(([name, title], index) => (
        <Use name={name} item="UILibNew/tabButton" mode="radio" page={{ controller: "c1", index }} grow={1}>
          {title}
        </Use>
      ))}
    </Row>
    <Row height={150} art="insetDark" pad={[14, 20]} gap={18} center>
      <Stack width={200} height={116}>
        <Use name="comp_round" item="roundLook" left={42} top={0} width={116} height={116} />
        <Use name="comp_title" item="titleLook" left={0} top={32} width={200} />
        <Use name="comp_bubble" item="bubbleLook" left={0} top={18} width={200} />
      </Stack>
      <Column grow={1} gap={2}>
        <Text name="txt_name" look="songDark" height={36} />
        <RichText name="txt_time" look="onDarkSmall" height={30} wrap={false} />
        <Text name="txt_des" look="onDarkSmall" height={30} />
      </Column>
      <Stack width={150} height={70}>
        <Button name="btn_use" small cover>
          佩戴
        </Button>
      </Stack>
    </Row>
    <List
      name="list"
      item="RoleDecorateHeadItem"
      scroll="vertical"
      selection="none"
      gap={12}
      width={WIDTH}
      grow={1}
    />
  </Popup>
);
