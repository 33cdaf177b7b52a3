import {
  Button,
  CheckBox,
  Column,
  Component,
  Cost,
  Desk,
  List,
  Loader,
  Nobody,
  Place,
  PlayerRow,
  Popup,
  Progress,
  Row,
  Rows,
  Scene,
  SceneButton,
  Spring,
  Stack,
  Text,
} from "../kit";

const DESK = 372;
/** Size of the picture of somebody at work. */
const worker = { width: 620, height: 730 };

/** What a job brings to the player, and to the whole guild. */
export const GuildJobTipsView = (
  <Component width={420} height={256} touchable={false}>
    <Column art="tooltip" cover pad={[18, 28, 20, 28]} gap={8}>
      <Text look="onDark" color="#ffe08a" height={34}>
        完成委託可得
      </Text>
      <List name="list" item="UILibNew/GridItem_row" layout="row" gap={12} height={80} />
      <Row height={34}>
        <Text look="onDarkSmall" width={150}>
          公會總收益
        </Text>
        <Text name="txt_total" look="number" align="right" grow={1} />
      </Row>
      <Row height={34}>
        <Text look="onDarkSmall" width={150}>
          每次經營
        </Text>
        <Text name="txt_pay" look="number" color="#a8e58c" align="right" grow={1} />
      </Row>
    </Column>
  </Component>
);

/** The side business of a guild, for which members work after their own day. */
export const GuildJobView = (
  <Place
    title="公會副業"
    tint="Dusk"
    scene={[
      <Scene name="workHall" height={1100} above={DESK} />,
      <Component
        name="comp_stand"
        left={0}
        right={0}
        bottom={DESK}
        height={0}
        pivot={[0.5, 0]}
        touchable={false}
      >
        <Loader name="loader_job" left={(750 - worker.width) / 2} top={-worker.height - 16} {...worker} />
      </Component>,
    ]}
  >
    <Cost name="cost_silver" left={16} top={106} touchable={false} />
    <SceneButton name="btn_record" art="place1" title="勤工榜" right={12} top={112} />
    <SceneButton name="btn_tips" art="income" title="收益" right={12} top={240} stays />
    <Desk
      height={DESK}
      pad={[56, 34, 0, 34]}
      gap={12}
      foot={[
        <Spring />,
        <CheckBox name="btn_onekey" color="#fff1cf">
          一鍵經營
        </CheckBox>,
        <Button name="btn_work" width={236} height={98}>
          經營
        </Button>,
      ]}
    >
      <Text name="txt_desc" look="onDark" align="center" height={38}>
        替書院抄錄百工圖譜，一筆不苟。
      </Text>
      <Stack height={42}>
        <Progress name="pro_job" look="jade" width="100%" height={42} />
        <Component name="comp_effect" left={0} top={21} width={1} height={1} touchable={false} />
      </Stack>
      <Row height={50} justify="between">
        <Row gap={10}>
          <Text look="onDarkSmall" width={50}>
            體力
          </Text>
          <Text name="txt_spirit" look="number" size={30} width={150}>
            60/60
          </Text>
          <Text
            name="txt_time"
            look="number"
            size={30}
            color="#ff9a78"
            left={60}
            top={4}
            width={150}
            visible={false}
          >
            00:05:00
          </Text>
        </Row>
        <Cost name="cost_pay" touchable={false} />
      </Row>
    </Desk>
    <Row left={185} bottom={DESK - 44} width={380} height={92} touchable={false}>
      <Loader name="loader_quality" fit="stretch" cover />
      <Loader name="loader_name" left={60} top={6} width={260} height={72} />
      <Loader name="loader_grade" fit="none" left={24} top={-14} width={90} height={36} />
    </Row>
    <Component name="comp_tip" left={275} bottom={DESK + 250} width={200} height={100} touchable={false} />
  </Place>
);

/** A member's work for the guild: today and in all. */
export const jobRecordItem = (
  <PlayerRow ranked width={650} line={<Text name="txt_title" look="small" grow={1} />}>
    <Text name="txt_count" look="heading" align="right" width={150} />
  </PlayerRow>
);

/** The members who work most for the guild. */
export const GuildJobRecordView = (
  <Popup
    title="勤工榜"
    width={706}
    height={900}
    pad={[66, 28, 60, 28]}
    gap={12}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Row height={30} pad={[0, 26]}>
      <Spring />
      <Text look="small" align="right" width={200}>
        今日/累計
      </Text>
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="jobRecordItem" gap={2} cover />
      <Nobody art="tabGuild" at={{ c1: { show: "nobody" } }}>
        副業剛開張，頭籌等你來拔。
      </Nobody>
    </Row>
    <Row art="inset" height={64} pad={[0, 26]} gap={10}>
      <Text look="small" width={90}>
        我的名次
      </Text>
      <Text name="txt_place" look="heading" grow={1}>
        無
      </Text>
      <Text name="txt_count" look="heading" align="right" width={220}>
        無
      </Text>
    </Row>
  </Popup>
);
