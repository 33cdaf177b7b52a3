import { screen } from "../../art/look";
import {
  Button,
  Component,
  Cost,
  CostButton,
  Foot,
  List,
  Loader,
  MaskShape,
  Nobody,
  Picture,
  Place,
  Popup,
  Row,
  Rows,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";

const state = (...pages: string[]) => ({ c1: { show: pages } });

/** A loom seen from its far end: its weaver sits behind it; an empty one waits, and the last one is for sale. */
export const WeaveItem = (
  <Component width={336} height={306} controllers={{ c1: ["weaves", "empty", "sold"] }}>
    <Picture art="loomBoard" left={0} top={292} />
    <Picture art="loomBack" cover at={{ c1: { alpha: { empty: 0.28, sold: 0.28 } } }} />
    <Component left={70} top={32} width={196} height={166} name="comp_head" at={state("weaves")}>
      <MaskShape name="window" cover />
      <Loader name="loader_head" left={-2} top={-18} width={200} height={200} mask="window" />
    </Component>
    <Loader name="loader_loom" art="X_xiufang_renwu0" cover touchable={false} />
    <Row left={98} right={98} bottom={8} height={44} art="purse" pad={[0, 12, 4, 4]} at={state("weaves")}>
      <Loader art="resource/assets/image/itemIcon/2017.png" width={42} height={42} />
      <Text name="txt_count" look="number" size={26} align="center" grow={1} />
    </Row>
    <Component name="btn_click" left={40} top={20} width={260} height={260} opaque />
    <Button name="btn_appoint" look="jade" small left={88} top={92} width={160} at={state("empty")}>
      入駐
    </Button>
    <CostButton name="btn_buySolt" look="paper" left={53} top={84} width={230} at={state("sold")}>
      增設織位
    </CostButton>
  </Component>
);

/** A loom that can be bought later, and what it will cost. */
export const SheetedLoom = (
  <Component width={336} height={306} touchable={false}>
    <Picture art="loomBoard" left={0} top={288} />
    <Picture art="loomSheeted" cover />
    <Row left={98} right={98} top={150} height={48} art="purse" pad={[0, 14, 4, 6]}>
      <Loader name="icon" width={40} height={40} />
      <Text name="title" look="number" size={26} align="center" grow={1} />
    </Row>
  </Component>
);

const [COLUMN, LINE] = [346, 336];
const [LEFT, TOP] = [24, 228];

/** Confidants at their looms. */
export default (
  <Place title="織房" tint="Sky" scene={<Scene name="weaving" stands={0} foot={screen.tall} />}>
    <Component name="comp_later" left={0} right={0} top={TOP} bottom={118} clip touchable={false}>
      {[2, 3, 4, 5, 6, 7].map((i) => (
        <Use
          name={`loom_${i}`}
          item="SheetedLoom"
          left={LEFT + (i % 2) * COLUMN}
          top={Math.floor(i / 2) * LINE}
          visible={false}
        />
      ))}
    </Component>
    <List
      name="list"
      item="WeaveItem"
      layout="flowAcross"
      columns={2}
      virtual
      scroll="vertical"
      selection="none"
      gap={[10, 30]}
      left={LEFT}
      right={24}
      top={TOP}
      bottom={138}
    />
    <Row left={20} top={104} width={186} height={48} art="purse" pad={[0, 18, 4, 18]} gap={8}>
      <Text look="onDarkSmall" width={50}>
        織位
      </Text>
      <Text name="txt_value" look="number" size={26} align="center" grow={1} />
    </Row>
    <Cost name="comp_coin" add right={18} top={102} />
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <CostButton name="btn_getAll">全部收取</CostButton>
    </Foot>
  </Place>
);

/** A confidant who could weave. */
export const WeaveAppointItem = (
  <Component width={622} height={112}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={11} />
    <Text name="txt_name" look="body" size={28} left={124} top={14} width={240} height={38} />
    <Picture art="UILibNew/GYZY_yingxiangli" left={124} top={58} width={34} height={34} />
    <Text name="txt_value" look="heading" size={26} left={166} top={56} width={200} height={38} />
    <Button name="btn_waeve" look="jade" small right={22} top={21} width={140}>
      織造
    </Button>
  </Component>
);

export const WeaveAppoint = (
  <Popup
    title="入駐織房"
    width={676}
    height={860}
    pad={[66, 24, 36, 24]}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Row flow="stack" grow={1}>
      <Rows item="WeaveAppointItem" cover at={{ c1: { show: "list" } }} />
      <Nobody art="X_xiufang_renwu0" at={{ c1: { show: "nobody" } }}>
        眼下沒有得閒的貴族。
      </Nobody>
    </Row>
  </Popup>
);

const Decision = ({ children }: { children: unknown }) => (
  <Popup title="織房" width={620} gap={34}>
    {children as never}
    <Row justify="center" gap={36}>
      <Button name="btn_cancel" look="paper" width={210}>
        取消
      </Button>
      <Button name="btn_ok" width={210}>
        確定
      </Button>
    </Row>
  </Popup>
);

export const WeaveRoomLock = (
  <Decision>
    <Row justify="center" height={90} gap={10}>
      <Text look="body" width={64}>
        花費
      </Text>
      <Loader name="loader_icon" width={56} height={56} />
      <Text name="txt_cost" look="heading" size={32} width={80} />
      <Text look="body" width={140}>
        增設織位？
      </Text>
    </Row>
  </Decision>
);

export const WeaveTips = (
  <Decision>
    <Row justify="center" height={100}>
      <Text name="txt_desc" look="body" align="center" wrap width={500} />
    </Row>
  </Decision>
);
