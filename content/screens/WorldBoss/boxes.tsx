// Boxes that hunters have found, for the whole town to open.
import {
  AwardList,
  Button,
  ClosingHint,
  Component,
  Heading,
  List,
  Nobody,
  Picture,
  PlayerRow,
  Popup,
  RichText,
  Rows,
  Stack,
  Text,
} from "../kit";

const WIDTH = 620;

/** A box: who found it, and the button to open it. */
export const HuntBoxItem = (
  <PlayerRow
    width={WIDTH}
    height={112}
    controllers={{ c1: ["closed", "opened"] }}
    line={<Text name="txt_des" look="small" grow={1} />}
  >
    <Stack width={150}>
      <Button
        name="btn_box"
        small
        width={150}
        at={{ c1: { grayed: { opened: true }, text: { closed: "開啟", opened: "已開啟" } } }}
      >
        開啟
      </Button>
    </Stack>
  </PlayerRow>
);

/** A line that tells who has found what in a box. */
export const Label1 = (
  <Component as="label" width={WIDTH} height={70}>
    <Picture art="inset" cover />
    <RichText name="title" look="small" valign="middle" left={18} right={18} top={2} bottom={4} />
  </Component>
);

export const HuntBoxRule = (
  <Component width={WIDTH} height={34}>
    <Picture art="star" left={4} top={5} width={22} height={22} />
    <Text name="txt_des" look="small" left={34} top={0} width={WIDTH - 40} height={34} />
  </Component>
);

export const HuntBox = (
  <Popup
    title="尋寶寶箱"
    width={700}
    pad={[72, 40, 56, 40]}
    gap={12}
    controllers={{ c1: ["boxes", "empty"] }}
  >
    <Stack height={480}>
      <Rows name="list_show" item={["HuntBoxItem", "Label1"]} gap={8} cover at={{ c1: { show: "boxes" } }} />
      <Nobody art="chest4" at={{ c1: { show: "empty" } }}>
        還沒有人找到寶箱。
      </Nobody>
    </Stack>
    <Heading>尋寶須知</Heading>
    <List
      name="list_des"
      item="HuntBoxRule"
      layout="column"
      selection="none"
      gap={4}
      height={152}
      scroll="vertical"
    />
  </Popup>
);

/** The contents of a box; as high as one row needs. */
export const HuntBoxReward = (
  <Component panel="popup" width={750} height={520} opaque>
    <Component name="btn_effect" left={375} top={110} width={1} height={1} touchable={false} />
    <Picture art="chestOpen4" left={290} top={20} width={170} height={170} touchable={false} />
    <Picture art="toast" left={0} right={0} top={190} bottom={0} />
    <AwardList name="list_reward" item={["UILibNew/GridItem", "UILibNew/GridItem_1"]} top={304} bottom={70} />
    <ClosingHint bottom={22} />
  </Component>
);
