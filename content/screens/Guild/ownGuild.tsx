import {
  Button,
  CheckBox,
  Column,
  CostButton,
  Fact,
  Field,
  Loader,
  Mark,
  Picture,
  PlayerHead,
  Popup,
  Row,
  Rows,
  Spring,
  Stack,
  Text,
} from "../kit";
import { GuildFace, Paper } from "../kit/guild";

const forEditors = { c1: { show: "editor" } };

/** The player's own guild. Members who have the right to do so change its banner and its texts here. */
export const GuildMyInfoView = (
  <Popup
    title="公會信息"
    width={680}
    gap={14}
    pad={[70, 36, 40, 36]}
    controllers={{ c1: ["editor", "reader"] }}
  >
    <GuildFace>
      <Row height={52} gap={8}>
        <Text name="txt_name" look="heading" size={32} grow={1}>
          臨江十三行
        </Text>
        <Mark name="btn_rename" sign="Name" />
        <Text name="txt_level" look="heading" width={70} align="right">
          7級
        </Text>
      </Row>
      <Row height={52} gap={8}>
        <Fact label="公會ID" name="txt_id" grow={1}>
          10002
        </Fact>
        <Mark name="btn_copy" sign="Copy" />
      </Row>
      <Fact label="成員" name="txt_members">
        38/41
      </Fact>
      <Fact label="資金" name="txt_wealth">
        416000
      </Fact>
    </GuildFace>
    <Paper name="txt_declaration" label="宣言" writes />
    <Paper name="txt_notice" label="公告" writes />
    <Row justify="center" gap={24} height={92}>
      <Button name="btn_guilds" look="paper" width={220} at={{ c1: { move: { reader: [122, 0] } } }}>
        公會列表
      </Button>
      <Button name="btn_save" width={220} at={forEditors}>
        保存
      </Button>
    </Row>
  </Popup>
);

export const GuildChangeNameView = (
  <Popup title="公會改名" width={600}>
    <Field name="txt_input" size={34} align="center" prompt="請輸入公會名稱" maxLength={8} />
    <Row justify="center">
      <CostButton name="btn_change">改名</CostButton>
    </Row>
  </Popup>
);

/** What has happened in the guild. */
export const GuildLogView = (
  <Popup
    title="公會日誌"
    width={680}
    height={880}
    gap={12}
    pad={[70, 32, 60, 32]}
    controllers={{ c1: ["list", "silent"] }}
  >
    <Paper name="txt_notice" label="公告" height={104} />
    <Row height={56}>
      <Spring />
      <CheckBox name="btn_hide">隱藏次要消息</CheckBox>
    </Row>
    <Row art="inset" flow="stack" grow={1}>
      <Rows item="logItem" left={14} right={14} top={12} bottom={12} gap={0} />
      <Text look="small" align="center" cover touchable={false} at={{ c1: { show: "silent" } }}>
        暫無要緊的消息
      </Text>
    </Row>
  </Popup>
);

const own = { c1: { show: "own" } };
const other = { c1: { show: "other" } };

/** What can be done with a member: with oneself, or with somebody else. */
export const GuildManagerView = (
  <Popup title="公會管理" width={620} gap={18} pad={[76, 40, 44, 40]} controllers={{ c1: ["own", "other"] }}>
    <Row height={190} justify="center">
      <Stack width={157} height={190}>
        <PlayerHead name="btn_head" left={0} top={0} scale={1.35} />
        <Loader name="loader_position" left={34} top={-12} width={88} height={36} touchable={false} />
      </Stack>
    </Row>
    <Stack height={290}>
      <Column cover gap={14} justify="center" at={own}>
        <Row justify="center" gap={20}>
          <Button name="btn_info" look="paper" width={230}>
            公會信息
          </Button>
          <Button name="btn_log" look="paper" width={230}>
            公會日誌
          </Button>
        </Row>
        <Row justify="center">
          <Button name="btn_exit" look="red" width={230}>
            退出公會
          </Button>
        </Row>
      </Column>
      <Column cover gap={12} at={other}>
        <Row justify="center" gap={20}>
          <Button name="btn_2" look="jade" width={250} fontSize={30}>
            副會長(0/1)
          </Button>
          <Button name="btn_3" look="jade" width={250} fontSize={30}>
            精英(0/3)
          </Button>
        </Row>
        <Row justify="center" gap={20}>
          <Button name="btn_4" look="jade" width={250} fontSize={30}>
            成員
          </Button>
          <Button name="btn_1" look="red" width={250} fontSize={30}>
            轉讓會長
          </Button>
        </Row>
        <Row justify="center">
          <Button name="btn_kick" look="red" width={250} fontSize={30}>
            逐出公會
          </Button>
        </Row>
      </Column>
    </Stack>
  </Popup>
);

/** The players who would like to join. */
export const GuildApproveListView = (
  <Popup
    title="入會申請"
    width={736}
    height={880}
    gap={12}
    pad={[66, 30, 34, 30]}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Row height={56} gap={10}>
      <Text look="small" fit="both">
        申請人數
      </Text>
      <Text name="txt_count" look="heading" size={28} grow={1}>
        3/50
      </Text>
      <CheckBox name="btn_auto">自動同意</CheckBox>
    </Row>
    <Stack grow={1}>
      <Rows item="agreeItem" gap={4} cover at={{ c1: { show: "list" } }} />
      <Column cover center gap={12} touchable={false} at={{ c1: { show: "nobody" } }}>
        <Picture art="tabGuild" alpha={0.8} />
        <Text look="small" align="center" width={460}>
          暫時無人申請
        </Text>
      </Column>
    </Stack>
    <Row justify="center" gap={24} height={92} at={{ c1: { show: "list" } }}>
      <Button name="btn_refuseAll" look="paper" width={220}>
        全部拒絕
      </Button>
      <Button name="btn_agreeAll" width={220}>
        全部同意
      </Button>
    </Row>
  </Popup>
);
