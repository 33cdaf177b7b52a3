import { Button, CheckBox, Component, Loader, Picture, RichText, Row, Spring, Text, Use } from "../kit";

const WIDTH = 702;

const Plus = ({ name, fits }: { name: string; fits: string }) => (
  <Text name={name} look="song" size={30} width={100} at={{ [fits]: { color: { wearer: "#2f7d3c" } } }} />
);

/** A skill. Behind the arrow stands what training has found; a drawer below has more. Green is what the hero gains. */
export const petSkillItem = (
  <Component
    as="button"
    width={WIDTH}
    height={88}
    opaque
    controllers={{
      c_open: ["shut", "open"],
      c_found: ["nothing", "skill"],
      c_fits: ["others", "wearer"],
      c_foundFits: ["others", "wearer"],
    }}
  >
    <Row
      name="group_train"
      left={10}
      right={10}
      top={76}
      height={92}
      art="drawer"
      pad={[12, 12, 8, 12]}
      gap={6}
      at={{ c_open: { show: "open" } }}
    >
      <CheckBox name="btn_item" />
      <Use name="cost_item" item="UILibNew/btnResCostNew" />
      <Use name="cost_silver" item="UILibNew/btnResCostNew" />
      <Spring />
      <Button name="btn_replace" look="paper" small width={134} at={{ c_found: { show: "skill" } }}>
        替換
      </Button>
      <Button name="btn_train" look="jade" small width={134}>
        馴化
      </Button>
    </Row>
    <Component left={0} right={0} top={0} height={88} touchable={false} name="comp_skill">
      <Picture name="img_row" art="row" cover />
      <Picture name="img_rowFits" art="rowMine" cover visible={false} />
    </Component>
    <Loader name="loader_job" left={22} top={11} width={60} height={60} touchable={false} />
    <Row left={94} top={16} height={48} touchable={false}>
      <Plus name="txt_plus" fits="c_fits" />
    </Row>
    <Row left={200} top={14} height={52} gap={8} touchable={false} at={{ c_found: { show: "skill" } }}>
      <Picture art="arrowRight" width={34} height={34} />
      <Loader name="loader_found" width={46} height={46} />
      <Plus name="txt_found" fits="c_foundFits" />
    </Row>
    <RichText
      name="txt_des"
      look="small"
      left={206}
      top={20}
      width={300}
      height={40}
      wrap={false}
      touchable={false}
      at={{ c_found: { move: { skill: [198, 0] } } }}
    />
  </Component>
);

/** The slot that the next awakening fills. */
export const petAddItem = (
  <Component as="button" width={WIDTH} height={88} opaque>
    <Picture art="rowDark" cover />
    <Row cover center gap={14} pad={[0, 0, 8, 0]}>
      <Picture art="signAwake" width={52} height={52} />
      <Text look="onDark" fit="both">
        覺醒可獲得新技能
      </Text>
    </Row>
  </Component>
);

/** A skill that can only be read. */
export const petSkillItem2 = (
  <Component as="button" width={167} height={84} controllers={{ button: ["up", "off"] }}>
    <Picture art="rowMine" cover at={{ button: { show: "up" } }} />
    <Picture art="row" cover at={{ button: { show: "off" } }} />
    <Loader name="icon" left={12} top={13} width={50} height={50} />
    <Text
      name="title"
      look="song"
      size={28}
      left={66}
      right={8}
      top={18}
      height={40}
      color="#2f7d3c"
      at={{ button: { color: { off: "#7d5b40" } } }}
    />
  </Component>
);
