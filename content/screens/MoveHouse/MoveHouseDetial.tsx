import { Fact, Loader, Picture, Popup, Row, Stack, Text, Well } from "../kit";

/** Where the player lives, and what that brings. */
export default (
  <Popup title="我的宅院" width={600} gap={22}>
    <Stack height={204}>
      <Loader name="loader_house" left={156} top={0} width={200} height={200} touchable={false} />
      <Picture art="stampHome" right={20} top={20} width={122} height={52} />
    </Stack>
    <Text name="txt_mansionName" look="heading" size={36} align="center" height={48} />
    <Well gap={14}>
      <Row height={40}>
        <Fact label="產業收益加成" name="txt_add" look="good" grow={1} />
      </Row>
      <Row height={40} gap={10}>
        <Text look="small" fit="both">
          每日收益
        </Text>
        <Loader name="loader_daily" width={38} height={38} />
        <Text name="txt_daily" look="song" size={28} grow={1} />
      </Row>
    </Well>
  </Popup>
);
