import {
  Chest,
  Column,
  Component,
  CostButton,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  Progress,
  Row,
  Rows,
  Scene,
  Stack,
  Text,
} from "../kit";

const edge = "42%";
/** The left end of the bar, and the distance between the chests, which stand where the bar has to reach. */
const bar = { left: 30, step: 132 };

/** A way to build, how often it is still possible, and what it brings. */
export const buildItem = (
  <Component width={702} height={144} controllers={{ c1: ["open", "done"] }}>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 6, 14]} gap={14}>
      <Loader name="loader_pic" width={144} height={120} />
      <Column width={152} gap={10}>
        <Text name="txt_name" look="heading" height={40}>
          添磚加瓦
        </Text>
        <Row gap={6} height={34}>
          {[1, 2, 3, 4].map((mark) => (
            <Component name={`mark_${mark}`} width={32} height={32} controllers={{ c1: ["free", "used"] }}>
              <Picture art="strike" cover at={{ c1: { show: "free" } }} />
              <Picture art="strikeDone" cover at={{ c1: { show: "used" } }} />
            </Component>
          ))}
        </Row>
      </Column>
      <List name="list_reward" item="UILibNew/GridItem_row" layout="row" width={80} height={80} />
      <Stack width={242} height={110} center>
        <CostButton name="btn_build" look="jade" width={242} at={{ c1: { show: "open" } }}>
          建設
        </CostButton>
        <Column name="group_time" center at={{ c1: { show: "open" } }} visible={false}>
          <Text look="small" align="center" width={200}>
            砂漿未乾
          </Text>
          <Text name="txt_time" look="heading" align="center" width={200}>
            01:30
          </Text>
        </Column>
        <Text look="good" align="center" width={200} at={{ c1: { show: "done" } }}>
          今日已盡力
        </Text>
      </Stack>
    </Row>
  </Component>
);

export const buildGain = (
  <Component width={260} height={42}>
    <Text name="txt_name" look="onDark" left={0} top={0} width={170} height={42} />
    <Text
      name="txt_plus"
      look="number"
      color="#a8e58c"
      align="right"
      right={0}
      top={0}
      width={90}
      height={42}
    />
  </Component>
);

/** What each way adds to the progress. */
export const GuildBuildTipsView = (
  <Component width={320} height={206} touchable={false}>
    <Picture art="tooltip" cover />
    <List name="list" item="buildGain" left={30} right={30} top={18} height={168} />
  </Component>
);

/** Members build their hall together. */
export const GuildBuildView = (
  <Place
    title="公會建設"
    tint="Clay"
    scene={
      <Scene name="buildingSite" height={820} stands={edge}>
        <Component name="btn_hall" left={230} top={-460} width={300} height={300} opaque />
        <Component name="comp_people" left={0} top={-820} width={750} height={820} touchable={false} />
      </Scene>
    }
  >
    <Desk edge={edge} pad={[46, 24, 0, 24]}>
      <Rows item="buildItem" gap={-2} grow={1} />
    </Desk>
    <Component name="comp_boxes" left={0} right={0} top={edge} height={0}>
      <Progress name="bar_build" left={bar.left} top={-20} width={5 * bar.step} height={44} />
      <Row left={4} top={-106} width={106} height={62} art="plaque" center pad={[0, 8, 8, 8]}>
        <Text name="txt_total" look="number" size={30} color="#ffdf7a" align="center" width={88}>
          452
        </Text>
      </Row>
      {[0, 1, 2, 3, 4].map((i) => (
        <Chest
          name={`btnBox${i}`}
          grade={Math.min(i + 1, 4)}
          width={92}
          left={bar.left + (i + 1) * bar.step - 58}
          top={-148}
        />
      ))}
    </Component>
  </Place>
);
