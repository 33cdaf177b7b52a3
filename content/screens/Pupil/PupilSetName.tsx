import { Button, Component, Loader, Picture, Popup, Row, Spring, Text, Use } from "../kit";

const chosen = { button: { show: "selected" } };

/** A school: the chosen one stands higher in a ring of light. */
export const btn_teacheType = (
  <Component
    as="button"
    width={188}
    height={382}
    controllers={{ button: ["up", "selected"], c_open: ["costs", "told"] }}
  >
    <Picture art="chosen" left={-52} top={-46} width={292} height={292} at={chosen} touchable={false} />
    <Component
      name="comp_banner"
      left={0}
      top={16}
      width={188}
      height={300}
      at={{ button: { move: { selected: [0, -16] } } }}
    >
      <Loader name="icon" cover />
      <Loader name="loader_medal" left={32} top={38} width={124} height={124} />
      <Text
        name="txt_name"
        look="onPicture"
        size={30}
        bold
        align="center"
        left={8}
        right={8}
        top={186}
        height={44}
      />
    </Component>
    <Row left={6} right={6} top={324} height={48} art="purse" justify="center" pad={[0, 6, 5, 6]}>
      <Row gap={4} at={{ c_open: { show: "costs" } }}>
        <Picture art="silver" width={40} height={40} />
        <Text name="txt_cost" look="number" size={26} width={110} />
      </Row>
      <Text
        name="txt_free"
        look="number"
        size={22}
        color="#a8e58c"
        align="center"
        left={4}
        right={4}
        top={6}
        height={32}
        at={{ c_open: { show: "told" } }}
      />
    </Row>
  </Component>
);

/** Lets the player name a newborn child and choose its school. */
export default (
  <Popup title="擇學" width={680} controllers={{ c1_type: ["first", "second", "third"] }}>
    <Row justify="center" height={48}>
      <Text name="txt_name" look="heading" size={34} align="center" width={520} />
    </Row>
    <Row justify="center" gap={14}>
      {[0, 1, 2].map((index) => (
        <Use
          name={`btnItem${index + 1}`}
          item="btn_teacheType"
          mode="radio"
          page={{ controller: "c1_type", index }}
        />
      ))}
    </Row>
    <Text look="small" align="center" height={36}>
      學堂越好，子女日後的收益越高
    </Text>
    <Spring />
    <Row justify="center">
      <Button name="btn_select" width={260}>
        入學
      </Button>
    </Row>
  </Popup>
);
