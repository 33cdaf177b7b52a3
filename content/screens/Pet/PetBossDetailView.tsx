import { Column, Desk, List, Picture, Place, Row, Scene, SceneButton, Stand, Text, Use } from "../kit";
import { BEHIND, Fact, Pennant } from "../kit/pets";

const DESK = 478;

/** A beast king, with what it can do and whose it is. */
export default (
  <Place
    title="獸王"
    tint="Plum"
    controllers={{ c1: ["king", "nobody"] }}
    scene={[
      <Scene name="garden_winter" height={1160} above={DESK} />,
      <Stand above={DESK + BEHIND} soles={0} />,
    ]}
  >
    <Pennant />
    <Row name="group_awake" left={300} width={150} top={104} height={40} art="caption" center gap={4}>
      <Picture art="star" width={30} height={30} />
      <Text name="txt_awake" look="onDarkSmall" color="#ffdf7a" fit="both">
        +2
      </Text>
    </Row>
    <SceneButton
      name="btn_rank"
      art="signRank"
      title="排行"
      right={14}
      top={108}
      at={{ c1: { show: "king" } }}
    />
    <SceneButton name="btn_halo" art="signHalo" title="光環" right={14} top={238} />
    <Desk
      height={DESK}
      gap={10}
      head={
        <Row left={24} right={24} top={-9} height={88} art="plaque" pad={[0, 34, 10, 34]} justify="between">
          <Fact name="txt_lv" width={130}>
            等級
          </Fact>
          <Fact name="txt_talent" width={150} color="#ffdf7a">
            資質
          </Fact>
          <Fact name="txt_plus" width={150} color="#a8e58c">
            加成
          </Fact>
        </Row>
      }
    >
      <Row height={96} art="row" pad={[0, 22, 8, 16]} gap={16}>
        <Use name="head" item="UILibNew/HeadItem_row" touchable={false} />
        <Column grow={1} gap={0}>
          <Text name="txt_owner" />
          <Text name="txt_server" look="small" />
        </Column>
        <Text look="small" fit="both">
          匹配技能
        </Text>
        <Text name="txt_match" look="song" size={30} align="right" width={64} />
      </Row>
      <List
        name="list_skill"
        item="petSkillItem2"
        layout="flowAcross"
        columns={4}
        scroll="vertical"
        selection="none"
        gap={[11, 6]}
        grow={1}
      />
    </Desk>
  </Place>
);
