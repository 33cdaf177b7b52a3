import { Button, Column, List, Picture, PlayerRow, Popup, Row, Text } from "../kit";
import { LetterStock } from "../kit/war";

/** A player on the board of the war. */
export const WantedRankItem = (
  <PlayerRow ranked width={636} height={112} line={<Text name="txt_title" look="small" grow={1} />}>
    <Button name="btn_publish" look="red" small width={130}>
      通緝
    </Button>
  </PlayerRow>
);

/** The board of the war, where the player chooses whom to have chased. */
export default (
  <Popup
    title="商戰積分榜"
    width={716}
    height={940}
    gap={14}
    pad={[72, 40, 44, 40]}
    controllers={{ c1: ["filled", "empty"] }}
  >
    <Row justify="center">
      <LetterStock />
    </Row>
    <Row flow="stack" grow={1}>
      <List name="list" item="WantedRankItem" layout="column" virtual scroll="vertical" gap={6} cover />
      <Column cover center gap={12} touchable={false} at={{ c1: { show: "empty" } }}>
        <Picture art="quietTown" alpha={0.8} />
        <Text look="small" align="center" width={420}>
          暫無上榜之人
        </Text>
      </Column>
    </Row>
  </Popup>
);
