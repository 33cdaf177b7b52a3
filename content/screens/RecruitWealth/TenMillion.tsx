import { Row, Rows, TargetRow, Text } from "../kit";
import { NameBoard, OfferPage, OnLamp } from "../kit/offers";

export const TenMillionItem = <TargetRow />;

/** Offers a hero to players whose income reaches ten million. */
export default (
  <OfferPage
    scene={[
      <OnLamp />,
      <Row left={20} top={108} width={226} height={80} art="caption" pad={[6, 12]}>
        <Text look="onDarkSmall" color="#fff1cf" align="center" wrap grow={1}>
          {"日進千萬之日\n便有英雄來投"}
        </Text>
      </Row>,
    ]}
    pad={[34, 24, 0, 24]}
  >
    <NameBoard />
    <Rows item="TenMillionItem" gap={-4} grow={1} />
  </OfferPage>
);
