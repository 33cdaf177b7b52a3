import {
  Button,
  Column,
  Component,
  Field,
  Loader,
  MaskShape,
  Picture,
  RichText,
  RoundButton,
  Row,
  Rows,
  Text,
  Use,
} from "../kit";

const WIDTH = 706;
const middle: [number, number] = [0.5, 0.5];

/** Code fits the bubble to what is said, and the row to the bubble. */
function chatItem(isMine: boolean) {
  const side = isMine ? "right" : "left";
  return (
    <Component width={WIDTH} height={112} controllers={{ c_emoji: ["text", "emoji"] }}>
      <Use name="headLoad" item="UILibNew/HeadItem_round" {...{ [side]: 0 }} top={0} width={92} height={92} />
      <RichText
        name="txtName"
        look="onDarkSmall"
        align={side}
        wrap={false}
        {...{ [side]: 114 }}
        top={0}
        width={460}
        height={32}
      />
      <Loader name="loadBg" fit="stretch" {...{ [side]: 96 }} top={28} width={186} height={70} />
      <Text
        name="txtMsg"
        wrap
        fit="height"
        valign="top"
        lineSpacing={4}
        {...{ [side]: 134 }}
        top={44}
        width={380}
        at={{ c_emoji: { show: "text" } }}
      />
      <Loader
        name="faceItem"
        {...{ [side]: 128 }}
        top={38}
        width={112}
        height={112}
        at={{ c_emoji: { show: "emoji" } }}
      />
    </Component>
  );
}

export const chatLeftItem = chatItem(false);
export const chatRightItem = chatItem(true);

const pictured = { c_picture: { show: "picture" } };

/** A notice of the game, with a picture of the player or thing that it tells of, and a button that leads there. */
export const noticeItem = (
  <Component width={WIDTH} height={112} controllers={{ c_picture: ["none", "player", "picture"] }}>
    <Picture art="notice" cover />
    <Use
      name="btn_head"
      item="UILibNew/HeadItem_round"
      left={14}
      top={2}
      width={80}
      height={80}
      at={{ c_picture: { show: "player" } }}
    />
    <MaskShape name="round" kind="ellipse" left={18} top={15} width={74} height={74} at={pictured} />
    <Loader
      name="txt_sysloader"
      fit="cover"
      left={18}
      top={15}
      width={74}
      height={74}
      mask="round"
      at={pictured}
    />
    <RichText
      name="txt_sysmsg"
      look="onDark"
      size={24}
      wrap
      fit="height"
      lineSpacing={4}
      left={108}
      width={428}
      top={18}
      at={{ c_picture: { move: { none: [-74, 0] }, size: { none: [502, 34] } } }}
    />
    <Button name="btn_chakan" look="jade" small right={22} top={20} width={136} />
  </Component>
);

const Tab = ({ index, left, children }: { index: number; left: number; children: string }) => (
  <Use
    name={`tab${index}`}
    item="UILibNew/tabButton"
    mode="radio"
    page={{ controller: "c_channel", index }}
    left={left}
    top={0}
    width={158}
  >
    {children}
  </Use>
);

const silent = { c_channel: { grayed: { system: true } } };

export default (
  <Component
    panel="popup"
    width={750}
    height={960}
    controllers={{ c_channel: ["world", "guild", "cross", "system"], c_state: ["said", "silent"] }}
    opaque
  >
    <Picture art="room" left={0} right={0} top={52} bottom={0} />
    <Tab index={3} left={10}>
      系統
    </Tab>
    <Tab index={0} left={173}>
      世界
    </Tab>
    <Tab index={1} left={336}>
      公會
    </Tab>
    <Tab index={2} left={499}>
      跨服
    </Tab>
    <RoundButton name="btn_close" sign="close" right={10} top={-4} />
    <Rows
      name="chatList"
      item={["chatLeftItem", "chatRightItem", "noticeItem"]}
      gap={8}
      left={22}
      right={22}
      top={80}
      bottom={120}
    />
    <Column left={0} right={0} top={330} gap={16} align="center" at={{ c_state: { show: "silent" } }}>
      <Picture art="nobody" width={110} height={110} alpha={0.5} />
      <Text look="songDark" align="center">
        四下無聲，只聞茶香
      </Text>
    </Column>
    <Row left={14} right={14} bottom={20} height={84} gap={10}>
      <Component name="btn_face" as="button" width={76} height={76} at={silent}>
        <Picture art="faceButton" cover />
        <Loader
          name="icon"
          art="UILibNew/emoji_1_01"
          left={10}
          top={8}
          width={56}
          height={56}
          pivot={middle}
          touchable={false}
        />
      </Component>
      <Field name="txt_input" prompt="說點什麼吧" maxLength={60} height={70} grow={1} />
      <Button name="btn_send" width={170} at={silent}>
        發送
      </Button>
    </Row>
  </Component>
);
