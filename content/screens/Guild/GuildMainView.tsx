import { height, width } from "../../art/places/guildYard";
import {
  Button,
  Column,
  Component,
  Entrance,
  Loader,
  Place,
  Progress,
  painting,
  RoundButton,
  Row,
  Spring,
  Text,
  Use,
} from "../kit";

/** Room for the bottom bar and the chat strip above it, which stay. */
const below = 190;

/** The yard, wider than the screen. The view puts it where the boards stand clear of the buttons. */
export const GuildSceneView = (
  <Component width={750} height={1334}>
    <Component
      name="pane"
      as="scroll"
      options={{ scroll: "horizontal", bounce: false, scrollStep: 15.5 }}
      cover
      opaque
    >
      <Component name="comp_yard" left={0} top={-145} width={width} height={height}>
        {painting("guildYard", "#1d2a5c", width, height, 1)}
        <Component name="comp_people" cover touchable={false} />
        <Entrance name="btn_yishiting" title="議事廳" sign="Hall" x={601} y={873} wide={330} high={420} />
        <Entrance name="btn_shcy" title="成員" sign="Members" x={410} y={861} wide={210} high={230} />
        <Entrance name="btn_shop" title="商店" sign="Market" x={990} y={822} wide={210} high={200} />
        <Entrance name="btn_gonggao" title="公告" sign="Notice" x={437} y={1137} wide={220} high={240} />
        <Entrance name="btn_fuye" title="副業" sign="Work" x={957} y={1137} wide={210} high={260} />
        <Entrance name="btn_shangmao" title="商貿" sign="Port" x={150} y={1160} wide={250} high={200} />
        <Entrance name="btn_yabiao" title="押鏢" sign="Escort" x={1270} y={1160} wide={220} high={260} />
      </Component>
    </Component>
  </Component>
);

/** The plate with the player's guild; empty until that is known. */
export const btn_info = (
  <Component as="button" width={452} height={132} opaque>
    <Row name="group_info" cover art="plaque" pad={[4, 28, 16, 22]} gap={14}>
      <Loader name="loader_flag" width={88} height={96} />
      <Column grow={1} gap={3}>
        <Row gap={10}>
          <Text name="txt_name" look="onDark" size={28} bold color="#ffffff" grow={1}>
            臨江商會
          </Text>
          <Text name="txt_level" look="number" size={24} color="#ffdf7a" align="right" width={64}>
            7級
          </Text>
        </Row>
        <Progress name="bar_exp" look="jade" width={290} height={28} value={38200} max={49000} self="start" />
        <Row gap={6}>
          <Text look="onDarkSmall" size={22} fit="both">
            成員
          </Text>
          <Text name="txt_members" look="onDark" size={22} bold grow={1}>
            38/41
          </Text>
        </Row>
      </Column>
    </Row>
  </Component>
);

/** The yard of the player's guild: each house is one of its affairs. */
export default (
  <Place title="公會" tint="Dusk" scene={<Use name="scene_guild" item="GuildSceneView" cover />}>
    <Use name="btn_info" item="btn_info" left={14} top={104} />
    <Row left={20} right={16} bottom={below} gap={8}>
      <RoundButton name="btn_back" sign="back" />
      <Spring />
      <Button name="btn_manager" look="paper" width={150} height={76}>
        管理
      </Button>
      <Button name="btn_apply" look="paper" width={150} height={76}>
        申請
      </Button>
      <Button name="btn_build" width={214} height={90} fontSize={34}>
        建設
      </Button>
    </Row>
  </Place>
);
