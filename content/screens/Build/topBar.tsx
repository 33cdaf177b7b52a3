import { Component, Loader, Picture, Progress, Row, Text } from "../kit";
import { breathe } from "../kit/motion";

const building = { c1: { show: "building" } };
const profit = { c1: { show: "profit" } };
const gathering = { c1: { show: "gathering" } };

/** Over a house under construction: the time left. Over a shop: the silver that waits there or gathers. */
export const BuildTopView = (
  <Component
    width={132}
    height={98}
    controllers={{ c1: ["building", "profit", "gathering"] }}
    transitions={{ t1: { ...breathe("productLoad", 1.16, 400), autoPlay: false, times: 1 } }}
  >
    <Row left={0} right={0} bottom={14} height={64} art="caption" at={building}>
      <Text name="txt_time" look="number" size={22} align="center" left={8} right={8} top={4} height={30} />
      <Progress name="progressBar" look="gold" left={12} right={12} bottom={6} height={20} />
    </Row>
    <Picture art="bubble" left={24} top={0} at={profit} />
    <Picture art="incomeSeat" left={38} top={28} width={56} height={56} at={gathering} />
    <Picture
      name="img"
      art="bubbleRing"
      left={24}
      top={0}
      fill={{ method: "ring", amount: 0 }}
      at={{
        c1: {
          show: ["profit", "gathering"],
          icon: { gathering: "incomeRing" },
          move: { gathering: [14, 28] },
          size: { gathering: [56, 56] },
        },
      }}
    />
    <Picture art="silver" left={51} top={41} width={30} height={30} at={gathering} />
    <Loader
      name="productLoad"
      left={44}
      top={20}
      width={44}
      height={44}
      pivot={[0.5, 0.5]}
      touchable={false}
      at={profit}
    />
    <Component as="button" name="btn_profit" left={24} top={0} width={84} height={98} opaque at={profit} />
  </Component>
);
