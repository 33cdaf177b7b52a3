import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  Loader,
  Picture,
  RedPoint,
  RichText,
  Row,
  Stack,
  Text,
} from "../kit";

const open = { c1: { show: "open" } };

/** A skill that raises earnings. Opened, it can be raised in the field below. */
export const item_skill_0 = (
  <Component width={648} height={212} controllers={{ c1: ["open", "locked"], c2: ["closed", "opened"] }}>
    <Picture art="inset" left={10} right={10} top={84} height={124} at={{ c2: { show: "opened" } }} />
    <Component as="button" name="btn_row" left={0} right={0} top={0} height={104} opaque>
      <Picture art="row" cover />
    </Component>
    <Row left={22} right={24} top={0} height={96} gap={16} touchable={false}>
      <Component name="comp_icon" width={80} height={80} at={{ c1: { grayed: { locked: true } } }}>
        <Loader name="loader_icon" cover />
      </Component>
      <RichText name="txt_des" grow={1} height={70} />
      <Stack width={156} height={60}>
        <Text name="title" look="good" size={32} align="right" cover at={open} />
        <Row name="group_need" cover justify="end" gap={6} at={{ c1: { show: "locked" } }}>
          <Picture art="lock" width={32} height={36} />
          <Picture art="influence" width={36} height={36} />
          <Text name="txt_need" look="bad" width={66} />
        </Row>
      </Stack>
    </Row>
    <Row left={30} right={24} top={110} height={96} gap={12} at={{ c2: { show: "opened" } }}>
      <CheckBox name="btn_sel_0">用翠鑽</CheckBox>
      <Column grow={1} gap={0} align="end">
        <Cost name="cost_item" plain width={180} />
        <Cost name="cost_silver" plain width={180} />
      </Column>
      <Button name="btn_up" look="jade" small width={140}>
        升級
      </Button>
    </Row>
    <RedPoint right={0} top={-4} />
  </Component>
);
