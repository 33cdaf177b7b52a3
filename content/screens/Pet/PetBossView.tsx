import {
  CheckBox,
  Column,
  Component,
  Desk,
  Loader,
  MaskShape,
  Picture,
  Place,
  RoundButton,
  Row,
  Rows,
  Scene,
  Spring,
  Text,
} from "../kit";

/** The king of a species, or the species that waits for one. */
export const PetBossItem = (
  <Component as="button" width={702} height={176} opaque controllers={{ c1: ["king", "nobody"] }}>
    <Picture art="row" cover />
    <Loader
      name="loader_ground"
      art="cardGround6"
      fit="stretch"
      left={14}
      top={10}
      width={236}
      height={146}
    />
    <MaskShape name="round" left={17} top={13} width={230} height={140} radius={10} />
    <Loader
      name="loader_half"
      left={12}
      top={-22}
      width={240}
      height={386}
      mask="round"
      at={{ c1: { grayed: { nobody: true } } }}
    />
    <Column left={272} right={24} top={14} bottom={20} gap={6}>
      <Row gap={12}>
        <Text name="txt_name" look="heading" size={34} width={150} />
        <Text name="txt_lv" look="song" grow={1} />
        <Picture art="signKing" width={56} height={56} at={{ c1: { show: "king" } }} />
      </Row>
      <Row height={56} art="inset" pad={[0, 18]} gap={12}>
        <Text name="txt_owner" grow={1} />
        <Text name="txt_server" look="small" align="right" width={160} />
      </Row>
    </Column>
  </Component>
);

const edge = "27%";

/** The strongest pet of each great species, and whose it is. */
export default (
  <Place
    title="獸王"
    tint="Plum"
    scene={[
      <Scene name="garden_winter" height={1160} stands={edge} foot={20} />,
      <Component name="comp_pet" left={225} width={300} top={110} height="19%" touchable={false} />,
    ]}
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <Desk edge={edge} tabbed pad={[30, 24, 0, 24]}>
      <Rows name="list_boss" item="PetBossItem" gap={8} grow={1} />
      <Row height={70}>
        <Spring />
        <CheckBox name="btn_has" color="#fff1cf">
          只看已擁有
        </CheckBox>
      </Row>
    </Desk>
  </Place>
);
