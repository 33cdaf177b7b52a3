import { CheckBox, Cost, CostButton, Foot, Place, Row, Spring, Text, Use } from "../kit";

/** The inspection: the player gives silver to the places of the town. */
export default (
  <Place title="視察" tint="Sky" scene={<Use name="scene_town" item="Scene_Town" cover />}>
    <Cost name="comp_coin" right={14} top={104} />
    <Row
      left={190}
      right={190}
      bottom={152}
      height={70}
      art="plaque"
      pad={[0, 20, 8, 20]}
      justify="center"
      gap={12}
      touchable={false}
    >
      <Text look="onDarkSmall" size={26} fit="both">
        今日視察
      </Text>
      <Text name="txt_inspect" look="number" size={34} bold fit="both" color="#ffdf7a">
        0次
      </Text>
    </Row>
    <Foot left={0} right={0} bottom={0}>
      <CheckBox name="btn_sel" color="#fff1cf">
        十次
      </CheckBox>
      <Spring />
      <CostButton name="btn_inspect" width={290}>
        巡視一回
      </CostButton>
    </Foot>
  </Place>
);
