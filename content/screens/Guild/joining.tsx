import {
  Button,
  CheckBox,
  Column,
  CostButton,
  Fact,
  Field,
  Heading,
  List,
  Loader,
  Picture,
  Popup,
  Row,
  Rows,
  Stack,
  Text,
  Well,
} from "../kit";
import { GuildFace, Paper } from "../kit/guild";

/** Describes a guild, whether the player belongs to it or not. */
export const GuildInfoView = (
  <Popup
    title="公會信息"
    width={700}
    height={930}
    gap={12}
    pad={[66, 36, 30, 36]}
    controllers={{ c1: ["member", "seeker"] }}
  >
    <GuildFace>
      <Row height={46} gap={10}>
        <Text name="txt_name" look="heading" size={32} grow={1}>
          臨江十三行
        </Text>
        <Text name="txt_level" look="heading" width={70} align="right">
          7級
        </Text>
      </Row>
      <Fact label="公會ID" name="txt_id">
        10002
      </Fact>
      <Fact label="成員" name="txt_members">
        38/41
      </Fact>
      <Fact label="收益" name="txt_income">
        12.5億/秒
      </Fact>
    </GuildFace>
    <Paper name="txt_declaration" label="宣言" height={92} />
    <Heading>成員</Heading>
    <Rows item="infoItem" gap={4} grow={1} />
    <Stack height={88}>
      <Text look="small" align="center" cover at={{ c1: { show: "member" } }}>
        你已有公會
      </Text>
      <Stack cover at={{ c1: { show: "seeker" } }}>
        <Row cover center>
          <Button name="btn_apply" width={260}>
            申請加入
          </Button>
        </Row>
        <Text name="txt_applied" look="good" size={30} align="center" cover>
          已申請
        </Text>
      </Stack>
    </Stack>
  </Popup>
);

/** Lets the player found a guild. */
export const GuildCreateView = (
  <Popup title="創建公會" width={680} gap={14} pad={[70, 38, 40, 38]}>
    <Row gap={22}>
      <Loader name="loader_flag" width={126} height={140} />
      <Column grow={1} gap={14}>
        <Field name="txt_name" size={30} align="center" prompt="請輸入公會名稱" maxLength={8} />
        <Row justify="center">
          <Button name="btn_random" look="paper" small width={180}>
            更換旗幟
          </Button>
        </Row>
      </Column>
    </Row>
    <Paper name="txt_declaration" label="宣言" writes />
    <Paper name="txt_notice" label="公告" writes />
    <Row justify="center" height={60}>
      <CheckBox name="btn_auto">自動同意申請</CheckBox>
    </Row>
    <Row justify="center">
      <CostButton name="btn_create">創建</CostButton>
    </Row>
  </Popup>
);

/** All banners; some are only to be admired. */
export const GuildFlagView = (
  <Popup title="公會旗幟" width={680} height={860} gap={14} pad={[70, 34, 34, 34]}>
    <Stack height={230}>
      <Picture art="shine" left={156} top={-40} width={300} height={300} touchable={false} />
      <Row cover center>
        <Loader name="loader_flag" width={198} height={220} />
      </Row>
    </Stack>
    <Well grow={1} pad={[14, 16]}>
      <List
        name="list"
        item="flagItem"
        layout="flowAcross"
        columns={4}
        scroll="vertical"
        selection="single"
        gap={20}
        grow={1}
      />
    </Well>
    <Row justify="center" height={88}>
      <Button name="btn_confirm" width={240}>
        確定
      </Button>
    </Row>
  </Popup>
);
