import {
  Button,
  CheckBox,
  Column,
  Component,
  Heading,
  Loader,
  Nobody,
  Picture,
  Popup,
  RichText,
  RoundButton,
  Row,
  Rows,
  Spring,
  Text,
  Use,
} from "../kit";
import { Virtues } from "../kit/prison";

const list = { c2: { show: "list" } };
const empty = { c2: { show: "empty" } };

/** The gold washers' house: what it yields, and which workers it needs to yield more. */
export const PrisonFactorySandView = (
  <Popup title="淘金坊" width={660} gap={14} controllers={{ next: ["level", "top"] }}>
    <Row art="inset" height={176} pad={[8, 24, 8, 16]} gap={18}>
      <Loader name="loader_build" width={168} height={156} valign="bottom" />
      <Column grow={1} gap={6}>
        <Row height={40}>
          <Text name="txt_lv" look="heading" size={32} grow={1}>
            3級
          </Text>
        </Row>
        <Row height={46} gap={8}>
          <RichText name="txt_output" look="body" size={28} wrap={false} width={230}>
            金粉：12/分鐘
          </RichText>
          <RoundButton name="btn_debuff" sign="help" width={44} height={44} />
        </Row>
        <RichText name="txt_limit" look="body" size={28} wrap={false} height={40}>
          上限：3000个
        </RichText>
      </Column>
    </Row>
    <Row flow="stack" height={96}>
      <Picture art="rowMine" cover />
      <Row cover pad={[0, 24, 8, 24]} gap={20} at={{ next: { show: "level" } }}>
        <Text look="good" size={28} fit="both">
          下一級
        </Text>
        <Text name="txt_nextOutput" look="body" grow={1}>
          金粉：16/分鐘
        </Text>
        <Text name="txt_nextLimit" look="body" grow={1}>
          上限：4000个
        </Text>
      </Row>
      <Row cover center pad={[0, 24, 8, 24]} at={{ next: { show: "top" } }}>
        <Text look="good" size={28} fit="both">
          已是最高等級
        </Text>
      </Row>
    </Row>
    <Row gap={8}>
      <Heading grow={1}>工人品性</Heading>
      <RoundButton name="btn_attrTips" sign="help" width={44} height={44} />
    </Row>
    <Virtues plain bar={516} gap={7} />
    <Row justify="center" gap={24} margin={[10, 0, 0, 0]}>
      <Button name="btn_prison" look="paper" width={210}>
        大牢
      </Button>
      <Button name="btn_send" width={250}>
        派遣工人
      </Button>
    </Row>
  </Popup>
);

/** A player who holds the player's people captive, which costs the factory. */
export const ReportItem = (
  <Component width={612} height={126}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={18} />
    <Text name="txt_name" size={28} left={116} top={16} width={216} height={38}>
      沈萬三
    </Text>
    <Text name="txt_time" look="small" align="right" left={336} top={20} width={110} height={32}>
      3小時前
    </Text>
    <Text name="txt_desc" look="bad" size={24} left={116} top={62} width={330} height={36}>
      被俘2人，產出降低14%
    </Text>
    <Button name="btn_detail" look="jade" small right={18} top={28} width={126}>
      詳情
    </Button>
  </Component>
);

/** How much is made, and why it may be less. */
export const PrisonProductTipsView = (
  <Popup
    title="產出"
    width={676}
    height={780}
    pad={[72, 32, 40, 32]}
    gap={12}
    controllers={{ c2: ["list", "empty"] }}
  >
    <Text name="txt_formula" look="heading" size={32} align="center" height={44}>
      金粉生产=12*(1-14%)
    </Text>
    <Text name="txt_desc1" look="small" size={24} align="center" height={32} />
    <Text name="txt_desc2" look="small" size={24} align="center" height={32} />
    <Heading margin={[6, 0, 0, 0]}>被俘夥計</Heading>
    <Row flow="stack" grow={1}>
      <Rows item="ReportItem" cover at={list} />
      <Nobody at={empty} art="jailWorkers">
        夥計都在店裡，工坊照常出金。
      </Nobody>
    </Row>
  </Popup>
);

/** A captive who gave in and waits for work. */
export const workerItem = (
  <Component as="button" width={652} height={152} opaque>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_1" left={20} top={14} touchable={false} />
    <Virtues across plain bar={82} left={130} top={42} width={450} height={60} />
    <Row name="img_new" art="chip" left={-4} top={-2} width={52} height={34} center touchable={false}>
      <Text look="number" size={22} color="#ffe08a" fit="both">
        新
      </Text>
    </Row>
    <CheckBox name="btn_sel" right={14} top={48} touchable={false} />
  </Component>
);

/** All captives who gave in and have no work yet. */
export const PrisonWorkerListView = (
  <Popup
    title="工人"
    width={716}
    height={900}
    pad={[72, 32, 40, 32]}
    gap={12}
    controllers={{ c2: ["list", "empty"] }}
  >
    <Text name="txt_total" look="heading" size={28} align="center" height={38}>
      待命工人：3
    </Text>
    <Row flow="stack" grow={1}>
      <Rows item="workerItem" cover at={list} />
      <Nobody at={empty} art="jailWorkers">
        還沒有工人。囚犯歸順後，便會來此聽候差遣。
      </Nobody>
    </Row>
    <Row flow="stack" height={84}>
      <Row name="group_send" cover gap={20}>
        <CheckBox name="btn_all">全選</CheckBox>
        <Spring />
        <Button name="btn_send" width={250}>
          派遣
        </Button>
      </Row>
      <Text name="txt_hint" look="small" size={24} align="center" cover>
        在淘金坊中派遣工人，工坊便能升級。
      </Text>
    </Row>
  </Popup>
);
