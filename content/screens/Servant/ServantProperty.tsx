import { Component, List, Popup, Row, Text, Well } from "../kit";

/** One part of a sum. */
export const shareItem = (
  <Component as="label" width={250} height={34}>
    <Text name="title" size={24} cover />
  </Component>
);

interface SumProps {
  label: string;
  value: string;
  list: string;
  rows: number;
}

/** A number, with the parts that it is made of. */
const Sum = ({ label, value, list, rows }: SumProps) => (
  <Well gap={6} pad={[10, 18, 14, 18]}>
    <Row height={40} gap={12}>
      <Text look="heading" size={26} fit="both">
        {label}
      </Text>
      <Text name={value} look="heading" size={30} align="right" grow={1} />
    </Row>
    <List name={list} item="shareItem" layout="flowAcross" columns={2} gap={[8, 2]} height={rows * 36 - 2} />
  </Well>
);

/** What a hero's talent, levels and earnings are made of. */
export default (
  <Popup title="屬性" width={640} gap={10} pad={[72, 44, 66, 44]}>
    <Text name="txt_desc" look="small" wrap valign="top" height={60} lineSpacing={4} />
    <Sum label="資質" value="txt_talent" list="list_talent" rows={3} />
    <Sum label="等級上限" value="txt_level" list="list_level" rows={1} />
    <Sum label="戰力" value="txt_power" list="list_earn" rows={5} />
  </Popup>
);
