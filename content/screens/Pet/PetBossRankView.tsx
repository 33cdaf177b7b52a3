import { Column, Picture, PlayerRow, Popup, Row, Rows, Text } from "../kit";

/** The owner of a pet, and how far it has come. */
export const PetRankItem = (
  <PlayerRow ranked width={640}>
    <Column width={120} gap={0}>
      <Row justify="end" gap={2}>
        <Picture art="star" width={28} height={28} />
        <Text name="txt_awake" look="song" align="right" width={40} />
      </Row>
      <Text name="txt_plus" look="good" align="right" />
    </Column>
  </PlayerRow>
);

/** All who have a pet of the species. */
export default (
  <Popup title="排行" width={710} height={980} pad={[70, 35, 60, 35]}>
    <Rows name="list_rank" item="PetRankItem" gap={4} grow={1} />
    <Row height={70} art="rowMine" pad={[0, 26, 8, 26]} gap={10}>
      <Text look="small" fit="both">
        我的排名
      </Text>
      <Text name="txt_place" look="song" grow={1} />
      <Text name="txt_awake" look="song" align="right" width={160} />
    </Row>
  </Popup>
);
