import { Component, Cost, Desk, List, Loader, Picture, Place, Row, Scene, Spring, Stand, Text } from "../kit";
import { GuestRank } from "../kit/guest";

const EDGE = "46% -160";
const isFirst = { c1: { show: "first" } };

/** A pack of gold on its shelf. Its height depends on the screen's; the first pack of each kind comes with a bonus. */
export const btn_rechargeItem = (
  <Component as="button" width={238} height={280} controllers={{ c1: ["bought", "first"] }} opaque>
    <Picture art="nicheHigh" left={6} right={6} top={0} bottom={98} />
    <Loader
      name="loader_bg"
      fit="contain"
      valign="bottom"
      left={9}
      right={9}
      top={16}
      bottom={98}
      touchable={false}
    />
    <Picture art="cabinetPost" left={-8} top={0} bottom={52} width={16} />
    <Picture art="cabinetPost" right={-8} top={0} bottom={52} width={16} />
    <Row left={12} right={12} top={6} height={34} gap={6} justify="center" at={isFirst}>
      <Text look="onPicture" size={22} fit="both">
        首購再送
      </Text>
      <Text name="txt_add" look="number" size={26} color="#ffe08a" fit="both">
        +60
      </Text>
    </Row>
    <Picture art="cabinetBoard" left={0} right={0} bottom={52} height={54} />
    <Row left={10} right={10} bottom={60} height={38} gap={4} justify="center">
      <Loader name="loader_cost" width={38} height={38} />
      <Text name="txt_cost" look="songDark" size={28} fit="both">
        60
      </Text>
    </Row>
    <Row left={44} bottom={2} width={150} height={62} art="priceTag" pad={[0, 12, 10, 12]}>
      <Text name="txt_rmb" look="song" color="#5a2410" align="center" grow={1}>
        $0.99
      </Text>
    </Row>
  </Component>
);

/** The banker at her counter, where gold is sold for money. */
export default (
  <Place
    title="充值"
    tint="Sky"
    scene={[
      <Scene name="moneyHouse" height={640} stands={EDGE} />,
      <Stand stands={EDGE} soles={-268} aside={-165} />,
      <Component left={0} width={750} top={EDGE} height={0} touchable={false}>
        <Loader
          art="resource/assets/image/place/moneyCounter.png"
          left={0}
          top={-190}
          width={750}
          height={190}
        />
      </Component>,
    ]}
  >
    <Desk
      edge={EDGE}
      pad={[16, 0, 0, 0]}
      foot={[<Spring />, <Cost name="btn_res_0" />, <Cost name="btn_res_1" />]}
    >
      <GuestRank level="txt_vip" next="txt_next" lead="再獲貴賓經驗" margin={[0, 28, 6, 24]}>
        <Text
          name="txt_add"
          look="number"
          size={30}
          color="#ffe08a"
          align="right"
          left={400}
          width={286}
          top={6}
          height={36}
          touchable={false}
          visible={false}
        >
          +60
        </Text>
        <Component name="btn_effect" left={37} top={48} width={1} height={1} touchable={false} />
      </GuestRank>
      <Row flow="stack" grow={1}>
        <List
          name="list_show"
          item="btn_rechargeItem"
          layout="flowAcross"
          columns={3}
          virtual
          scroll="vertical"
          selection="none"
          valign="middle"
          gap={[10, 8]}
          pad={[4, 8, 4, 8]}
          left={0}
          right={0}
          top={0}
          bottom={0}
        />
      </Row>
    </Desk>
  </Place>
);
