import { List, Popup, Text } from "../kit";

/** The champion of the mine thanks for a bow, with a reward. */
export default (
  <Popup title="膜拜有禮" width={620} height={360} gap={16} pad={[74, 40, 46, 40]}>
    <Text look="song" size={28} align="center" height={44}>
      「有力氣，便有財氣！」
    </Text>
    <List
      name="list_reward"
      item="UILibNew/GridItem"
      layout="row"
      virtual
      scroll="horizontal"
      selection="none"
      gap={18}
      align="center"
      grow={1}
    />
  </Popup>
);
