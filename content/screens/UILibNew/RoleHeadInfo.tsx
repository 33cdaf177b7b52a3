import { Column, Component, Mark, Picture, RichText, RoundButton, Row, SceneButton, Text, Use } from "../kit";

/** The card of another player. The figure reaches out of the card's window, so the frame begins 44 below the top. */
export default (
  <Component
    width={552}
    height={572}
    transitions={{
      open: {
        steps: [
          { at: 0, what: "scale", from: [0.9, 0.9], to: [1, 1], duration: 140, ease: "quadOut" },
          { at: 0, what: "alpha", from: 0, to: 1, duration: 100 },
          {
            at: 100,
            target: "comp_spine",
            what: "place",
            from: [0, 12],
            to: [0, 0],
            relative: true,
            duration: 260,
            ease: "backOut",
          },
        ],
      },
    }}
  >
    <Component left={0} top={44} width={552} height={528} opaque>
      <Picture art="visitingCard" cover />
    </Component>
    <Component name="comp_spine" left={24} top={6} width={204} height={374} touchable={false} />
    <Use name="btn_head" item="HeadItem_round" left={238} top={72} touchable={false} />
    <Column left={346} top={78} width={172} gap={4}>
      <Text name="txt_name" size={30} height={42}>
        柳七郎
      </Text>
      <Text name="txt_title" look="good" height={36}>
        【縣伯】
      </Text>
    </Column>
    <Picture art="divider" left={244} top={182} width={266} height={10} />
    <Column left={250} top={200} width={262} gap={8}>
      <Row gap={12} height={44}>
        <Text look="small">公會</Text>
        <RichText name="txt_guildName" wrap={false} grow={1}>
          [u]臨江商會[/u]
        </RichText>
      </Row>
      <Row gap={12} height={54}>
        <Text look="small">ID</Text>
        <Text name="txt_playId" look="heading" size={26} color="#3d2115" width={140}>
          10052718
        </Text>
        <Mark name="btn_copy" sign="Copy" />
      </Row>
    </Column>
    <Row name="group_report" left={240} top={336} width={272} height={52} gap={8} justify="end">
      <Text look="small">舉報</Text>
      <Mark name="btn_jubao" sign="Report" />
    </Row>
    <Row left={22} right={34} top={422} height={122} justify="between">
      <SceneButton name="btn_playInfo" art="signCard" title="資料" />
      <SceneButton name="btn_visit" art="signVisit" title="拜訪" />
      <SceneButton name="btn_marry" art="signMarry" title="聯姻" />
      <SceneButton name="btn_banquet" art="signFeast" title="邀宴" />
    </Row>
    <RoundButton name="btn_close" sign="close" right={-8} top={26} />
  </Component>
);
