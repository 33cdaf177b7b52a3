import { Column, CostButton, Picture, Popup, Row, Text } from "../kit";
import { IncomeSeat } from "../kit/prison";

const [level, top] = [{ next: { show: "level" } }, { next: { show: "top" } }];

/** What the office yields, what waits to be taken, and what it takes to enlarge it. */
export default (
  <Popup title="稅務所" width={660} gap={14} controllers={{ next: ["level", "top"] }}>
    <Row art="inset" height={176} pad={[8, 24, 8, 16]} gap={18}>
      <Picture art="warTax" width={130} height={130} />
      <Column grow={1} gap={6}>
        <Text name="txt_lv" look="heading" size={32} height={40}>
          3級
        </Text>
        <Text name="txt_output" look="body" size={28} height={46}>
          金粉：12/分鐘
        </Text>
        <Text name="txt_limit" look="body" size={28} height={40}>
          上限：3000个
        </Text>
      </Column>
    </Row>
    <Row flow="stack" height={96}>
      <Picture art="rowMine" cover />
      <Row cover pad={[0, 24, 8, 24]} gap={20} at={level}>
        <Text look="good" size={28} fit="both">
          下一級
        </Text>
        <Text name="txt_nextOutput" look="body" grow={1} />
        <Text name="txt_nextLimit" look="body" grow={1} />
      </Row>
      <Row cover center pad={[0, 24, 8, 24]} at={top}>
        <Text look="good" size={28} fit="both">
          已滿級
        </Text>
      </Row>
    </Row>
    <Row height={128} gap={24} pad={[0, 20]}>
      <IncomeSeat name="btn_step" />
      <Text name="txt_sui" look="heading" size={36} grow={1} />
      <CostButton name="btn_upgrade" width={250} at={level}>
        擴建
      </CostButton>
    </Row>
  </Popup>
);

const Facts = ({ output, limit, look }: { output: string; limit: string; look: "body" | "good" }) => (
  <Column width={220} gap={6}>
    <Text name={output} look={look} size={26} align="center" height={38} />
    <Text name={limit} look={look} size={26} align="center" height={38} />
  </Column>
);

/** The tax office before and after it was enlarged. */
export const TaxWinResult = (
  <Popup title="稅務所擴建" width={660} gap={14} align="center">
    <Picture art="warTax" width={130} height={130} />
    <Text name="txt_lv" look="heading" size={34} align="center" height={44} />
    <Row art="inset" height={108} width={560} justify="center" gap={14}>
      <Facts output="txt_output" limit="txt_limit" look="body" />
      <Picture art="arrowRight" width={44} height={44} />
      <Facts output="txt_nextOutput" limit="txt_nextLimit" look="good" />
    </Row>
  </Popup>
);
