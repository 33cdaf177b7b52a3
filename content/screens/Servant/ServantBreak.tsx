import { Button, Column, List, Picture, Popup, Row, Text, Well } from "../kit";

interface ChangeProps {
  label: string;
  before: string;
  after: string;
}

/** A number before and after. */
const Change = ({ label, before, after }: ChangeProps) => (
  <Row height={48} gap={14}>
    <Text look="small" size={24} width={150}>
      {label}
    </Text>
    <Text name={before} look="heading" size={32} align="right" grow={1} />
    <Picture art="arrowRight" width={36} height={36} />
    <Text name={after} look="good" size={36} grow={1} />
  </Row>
);

/** A hero has reached the highest level for now; the player pays to raise the limit. */
export default (
  <Popup title="突破" width={600}>
    <Well gap={4} pad={[14, 26]}>
      <Change label="等級上限" before="txt_level" after="txt_nextLevel" />
      <Change label="突破資質" before="txt_talent" after="txt_nextTalent" />
    </Well>
    <Column gap={12}>
      <List
        name="list_price"
        item="UILibNew/GridItem"
        layout="row"
        align="center"
        gap={22}
        height={120}
        selection="none"
      />
    </Column>
    <Row justify="center">
      <Button name="btn_break" width={260}>
        突破
      </Button>
    </Row>
  </Popup>
);
