import {
  Component,
  CostButton,
  Loader,
  Picture,
  Progress,
  RoundButton,
  Row,
  SeatList,
  Text,
  Use,
} from "../kit";

const height = 404;

/** One shop: what it earns, who runs it, what can be done. */
export default (
  <Component width={750} height={1334} controllers={{ c_tab: ["work", "halo"], goods: ["some", "none"] }}>
    <Component name="shape" left={0} right={0} bottom={0} height={height - 24} opaque>
      <Picture art="desk" cover />
    </Component>
    <Row left={24} bottom={height - 70} width={400} height={76} art="nameBoard" pad={[0, 24, 14, 84]}>
      <Text name="title" look="title" size={34} align="center" grow={1} />
    </Row>
    <Loader name="typeLoader" left={10} bottom={height - 78} width={88} height={88} />
    <Row
      left={440}
      bottom={height - 62}
      width={290}
      height={62}
      art="incomePlate"
      pad={[0, 48, 8, 14]}
      gap={4}
    >
      <Picture art="income" width={46} height={46} />
      <Text name="txt_all" look="number" size={32} color="#ffe48a" align="center" grow={1} />
    </Row>
    <RoundButton name="btn_tip" sign="help" left={682} bottom={height - 56} />
    <Row right={14} bottom={282} gap={4}>
      {["經營", "光環"].map((title, index) => (
        <Use name={`tab${index}`} item="pageTab" mode="radio" page={{ controller: "c_tab", index }}>
          {title}
        </Use>
      ))}
    </Row>
    <Row cover at={{ c_tab: { show: "work" } }}>
      <Row left={16} bottom={138} width={216} height={194} art="tableSheet">
        <Picture art="LD_DJ_qunzhong" left={18} top={12} width={50} height={38} />
        <Text look="song" left={76} right={14} top={14} height={34}>
          夥計
        </Text>
        <Text
          name="txt_person"
          look="song"
          size={34}
          color="#3d2115"
          align="center"
          left={14}
          right={14}
          top={50}
          height={50}
        />
        <Progress name="bar_person" look="jade" left={18} right={18} top={98} height={22} />
        <Text look="small" left={20} width={70} top={134} height={36}>
          收益
        </Text>
        <Text name="txt_gdp" look="good" align="right" left={70} right={20} top={134} height={36} />
      </Row>
      <Text look="songDark" color="#ffdf9a" left={254} bottom={296} height={34}>
        掌事英雄
      </Text>
      <SeatList name="weirenList" scroll="none" gap={2} left={246} width={492} bottom={150} height={126} />
      <Row left={12} right={12} bottom={16} height={112} gap={6}>
        <CostButton name="btn_product" look="paper" width={216} at={{ goods: { show: "some" } }}>
          生產
        </CostButton>
        <Component
          as="button"
          name="btn_up"
          grow={1}
          height={112}
          controllers={{ c1: ["possible", "later", "locked"] }}
          at={{ goods: { move: { none: [-222, 0] }, size: { none: [438, 112] } } }}
        >
          <Picture
            art="buttonJadeCost"
            cover
            at={{ c1: { icon: { later: "buttonPaperCostOff", locked: "buttonPaperCostOff" } } }}
          />
          <Row cover center gap={6} pad={[0, 0, 10, 0]}>
            <Picture art="lock" width={34} height={38} at={{ c1: { show: "locked" } }} />
            <Text
              name="title"
              look="buttonJade"
              fit="both"
              at={{
                c1: {
                  color: { later: "#54402c", locked: "#54402c" },
                  outline: { later: 0, locked: 0 },
                  // Without the lock, the text stands in the middle.
                  move: { possible: [-20, 0], later: [-20, 0] },
                },
              }}
            >
              合併
            </Text>
          </Row>
        </Component>
        <CostButton name="btn_zhaomu" width={282}>
          招募
        </CostButton>
      </Row>
      <Loader name="productLoad" left={30} bottom={70} width={48} height={48} touchable={false} />
      <Row
        name="img_fullLv"
        left={236}
        width={212}
        bottom={44}
        height={60}
        art="caption"
        touchable={false}
        at={{ goods: { move: { none: [-111, 0] } } }}
      >
        <Text look="songDark" align="center" grow={1}>
          已達最高級
        </Text>
      </Row>
    </Row>
    <Use name="halo" item="BuildHalo" left={16} bottom={16} at={{ c_tab: { show: "halo" } }} />
  </Component>
);
