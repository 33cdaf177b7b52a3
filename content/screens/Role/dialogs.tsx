import {
  Button,
  Column,
  Component,
  CostButton,
  Field,
  List,
  Picture,
  Popup,
  RoundButton,
  Row,
  Stack,
  Text,
} from "../kit";

export const RoleRename = (
  <Popup title="改名" width={600}>
    <Row gap={14} center>
      <Field name="txt_input" size={34} align="center" prompt="請輸入名字" grow={1} />
      <RoundButton name="btn_random" sign="refresh" />
    </Row>
    <Row justify="center">
      <CostButton name="btn_rename">改名</CostButton>
    </Row>
  </Popup>
);

const choice = (width: number) => (
  <Component as="button" width={width} height={60} controllers={{ button: ["up", "selected"] }}>
    <Picture art="inset" cover at={{ button: { show: "up" } }} />
    <Picture art="rowMine" cover at={{ button: { show: "selected" } }} />
    <Text name="title" look="song" align="center" left={12} right={12} top={10} height={40} />
  </Component>
);
export const RolePosItem1 = choice(180);
export const RolePosItem2 = choice(330);

export const RolePos = (
  <Popup title="籍貫" width={620} controllers={{ state: ["settled", "choice"] }}>
    <Text name="txt_desc" align="center" height={36} />
    <Stack height={466}>
      <Column cover at={{ state: { show: "settled" } }} center gap={12}>
        <Picture art="homeTown" width={140} height={140} />
        <Text look="heading" align="center" width={400}>
          籍貫已定
        </Text>
      </Column>
      <Column cover gap={14} at={{ state: { show: "choice" } }}>
        <Row align="stretch" grow={1} gap={16}>
          <List
            name="list_city"
            item="RolePosItem1"
            scroll="vertical"
            selection="single"
            gap={8}
            width={180}
          />
          <List name="list_place" item="RolePosItem2" scroll="vertical" selection="single" gap={8} grow={1} />
        </Row>
        <Row justify="center">
          <Button name="btn_ok">確定</Button>
        </Row>
      </Column>
    </Stack>
  </Popup>
);
