import { OutfitCell, Row, Wardrobe, Worth } from "../kit";

export const BosomSkinItem = <OutfitCell />;

/** The room by the lake in the evening, where a confidant tries clothes on. */
export default (
  <Wardrobe place="fanRoomByLamps" foot={457} soles={72} item="BosomSkinItem">
    <Row grow={1} justify="between" pad={[0, 20]}>
      <Worth of="influence" name="txt_friendship" color="#a8e58c" />
      <Worth of="honour" name="txt_charm" color="#a8e58c" />
    </Row>
  </Wardrobe>
);
