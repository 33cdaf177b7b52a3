import { Component, Loader, Picture, RedPoint, RichText, Row, Text } from "../kit";

const channels = [
  { name: "world", label: "世界", color: "#7fd0ff" },
  { name: "guild", label: "公會", color: "#8fe08f" },
  { name: "market", label: "集市", color: "#ffc37a" },
  { name: "cross", label: "跨服", color: "#e3a6ff" },
  { name: "system", label: "系統", color: "#ff9a85" },
];

/** The last message; the whole strip opens the chat. */
export default (
  <Component
    width={750}
    height={44}
    opaque
    controllers={{ c_channel: channels.map(({ name }) => name), c_emoji: ["text", "emoji"] }}
  >
    <Picture art="caption" cover alpha={0.9} />
    <Row cover pad={[0, 20, 0, 10]} gap={10}>
      <Picture art="tabChat" width={34} height={34} />
      <Text
        look="onDarkSmall"
        width={52}
        at={{
          c_channel: {
            text: Object.fromEntries(channels.map(({ name, label }) => [name, label])),
            color: Object.fromEntries(channels.map(({ name, color }) => [name, color])),
          },
        }}
      >
        世界
      </Text>
      <Text name="chatName" look="onDarkSmall" fit="both" color="#ffe3a0" />
      <RichText name="chatMsg" look="onDarkSmall" wrap={false} grow={1} at={{ c_emoji: { show: "text" } }} />
    </Row>
    <Component
      as="button"
      name="faceItem"
      left={200}
      top={2}
      width={40}
      height={40}
      touchable={false}
      at={{ c_emoji: { show: "emoji" } }}
    >
      <Loader name="icon" cover />
    </Component>
    <RedPoint right={2} top={-10} />
  </Component>
);
