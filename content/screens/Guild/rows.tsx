import {
  Button,
  type Children,
  Column,
  Component,
  Loader,
  Picture,
  PlayerRow,
  RichText,
  Row,
  Shape,
  Stack,
  Text,
  Use,
  VipChip,
} from "../kit";
import type { Common, ComponentProps } from "../kit/hosts";

/** What a player or a guild earns. */
const Income = (place: Common) => (
  <Row gap={4} {...place}>
    <Picture art="income" width={32} height={32} />
    <Text name="txt_income" look="song" size={24} grow={1}>
      1.2億/秒
    </Text>
  </Row>
);

interface MemberProps extends Omit<ComponentProps, "as" | "art"> {
  /** Below the name. */
  line?: Children;
}

/** A member of a guild, or an applicant: `showMember(this.parts, …)` fills it. */
const Member = ({ line, children, ...props }: MemberProps) => (
  <PlayerRow
    height={112}
    head={
      <Stack width={80} height={88}>
        <Use name="btn_head" item="UILibNew/HeadItem_row" />
        <Loader name="loader_position" left={-4} top={60} width={88} height={36} touchable={false} />
      </Stack>
    }
    line={line ?? <Income grow={1} />}
    {...props}
  >
    {children}
  </PlayerRow>
);

/** A member in the card of a guild. */
export const infoItem = (
  <Member width={628} line={<Text name="txt_title" look="small" grow={1} />}>
    <Income width={170} />
  </Member>
);

const LastLogin = () => (
  <Text name="txt_login" look="small" align="right" height={34}>
    3小時前
  </Text>
);

export const memberItem = (
  <Member controllers={{ c1: ["manage", "plain"] }}>
    <Column width={176} gap={2} at={{ c1: { move: { plain: [118, 0] } } }}>
      <LastLogin />
      <Row gap={6} height={34} justify="end">
        <Text look="small" fit="both">
          貢獻
        </Text>
        <Text name="txt_contribution" look="body" size={24} align="right" width={126}>
          120/3250
        </Text>
      </Row>
    </Column>
    <Button name="btn_manager" look="jade" small width={104} at={{ c1: { show: "manage" } }}>
      管理
    </Button>
  </Member>
);

/** An applicant. */
export const agreeItem = (
  <Member
    width={676}
    gap={8}
    line={[
      <Income grow={1} />,
      <Text name="txt_login" look="small" align="right" width={110}>
        3小時前
      </Text>,
    ]}
  >
    <Button name="btn_refuse" look="paper" small width={104}>
      拒絕
    </Button>
    <Button name="btn_agree" look="jade" small width={104}>
      同意
    </Button>
  </Member>
);

const seeking = { c1: { show: "seeker" } };
const places = ["first", "second", "third"];

/** A guild in the list of all. Players who have a guild don't see how many members it takes. */
export const rankItem = (
  <Component
    as="button"
    width={702}
    height={116}
    controllers={{ c1: ["seeker", "member"], c2: [...places, "other"] }}
    opaque
  >
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 8, 12]} gap={12}>
      <Stack width={62} height={62}>
        {places.map((page, i) => (
          <Picture art={`place${i + 1}`} left={0} top={0} at={{ c2: { show: page } }} />
        ))}
        <Text
          name="txt_rank"
          look="heading"
          size={34}
          color="#8a4a24"
          align="center"
          cover
          at={{ c2: { show: "other" } }}
        >
          4
        </Text>
      </Stack>
      <Loader name="loader_flag" width={78} height={86} touchable={false} />
      <Column grow={1} gap={2}>
        <Text name="txt_name" size={28} height={40}>
          臨江十三行
        </Text>
        <Row height={34} gap={8}>
          <VipChip />
          <Text name="txt_president" look="small" grow={1}>
            沈萬里
          </Text>
        </Row>
      </Column>
      <Column width={158} gap={2}>
        <Row gap={4} height={36} at={seeking}>
          <Picture art="population" width={32} height={32} />
          <Text name="txt_members" look="song" size={24} grow={1}>
            38/41
          </Text>
        </Row>
        <Income height={36} />
      </Column>
      <Stack width={112} height={66} at={seeking}>
        <Button name="btn_apply" look="jade" small width={112}>
          申請
        </Button>
        <Text name="txt_applied" look="good" align="center" cover>
          已申請
        </Text>
      </Stack>
    </Row>
  </Component>
);

export const flagItem = (
  <Component as="button" width={130} height={138} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="card" cover at={{ button: { show: "up" } }} />
    <Picture art="cardJade" cover at={{ button: { show: "selected" } }} />
    <Loader name="icon" left={20} top={14} width={90} height={100} touchable={false} />
    <Picture name="img_lock" art="lock" right={4} bottom={6} width={34} height={38} touchable={false} />
  </Component>
);

export const logItem = (
  <Component width={588} height={66}>
    <RichText name="txt_log" look="body" size={24} left={12} right={12} top={0} height={62} valign="middle">
      2026-12-23 20:15:00 沈萬里加入了公會
    </RichText>
    <Shape fill="#c79d62" fillAlpha={0.5} left={0} right={0} bottom={0} height={2} />
  </Component>
);
