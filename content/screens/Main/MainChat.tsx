import { Component, Loader, Picture, RedPoint, RichText, Row, Text } from "../kit";

const channels = {
  world: { art: "channelWorld", label: "世界" },
  guild: { art: "channelGuild", label: "公會" },
  market: { art: "channelMarket", label: "集市" },
  cross: { art: "channelCross", label: "跨服" },
  system: { art: "channelSystem", label: "系統" },
};

/** The last message; the whole strip opens the chat. */
export default (
  <Component
    width={750}
    height={44}
    opaque
    controllers={{ c_channel: Object.keys(channels), c_emoji: ["text", "emoji"] }}
  >
    <Picture art="strip" cover />
    {Object.entries(channels).map(([page, { art, label }]) => (
      <Row left={10} top={6} width={64} height={32} art={art} center at={{ c_channel: { show: page } }}>
        <Text look="songDark" size={22} color="#ffffff" align="center" width={60}>
          {label}
        </Text>
      </Row>
    ))}
    <Text name="chatName" look="onDark" size={23} fit="both" color="#ffe3a0" left={84} top={6} />
    <RichText
      name="chatMsg"
      look="onDark"
      size={23}
      fit="both"
      wrap={false}
      left={84}
      top={6}
      at={{ c_emoji: { show: "text" } }}
    />
    <Component
      as="button"
      name="faceItem"
      left={200}
      top={1}
      width={84}
      height={84}
      touchable={false}
      at={{ c_emoji: { show: "emoji" } }}
    >
      <Loader name="icon" cover />
    </Component>
    <RedPoint right={8} top={-10} />
  </Component>
);
