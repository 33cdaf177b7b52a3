import {
  Column,
  Component,
  CostButton,
  Desk,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  Row,
  Scene,
  Stack,
  Text,
  Use,
} from "../kit";

const DESK = 412;
/** Each category has two guests today; those beyond the fifth would have no tab. */
const pages = Array.from({ length: 20 }, (_, i) => `guest${i}`);

/** A guest in the open door, and what they ask for. */
export const EmployServantItem = (
  <Component width={750} height={1080} controllers={{ c1: ["open", "owned"] }}>
    <Component as="button" name="comp_tap" left={95} right={95} top={10} bottom={260} opaque />
    <Component name="comp_hero" left={75} right={75} top={62} bottom={286} touchable={false} />
    <Row left={24} right={24} bottom={0} height={158} art="row" pad={[14, 18, 22, 28]} gap={10}>
      <Column grow={1} gap={8}>
        <Row gap={10} height={48}>
          <Loader name="loader_job" width={44} height={44} />
          <Text name="txt_job" grow={1} />
        </Row>
        <Row gap={10} height={48}>
          <Picture art="star" width={42} height={41} />
          <Text name="txt_talent" grow={1} />
        </Row>
      </Column>
      <Stack width={300} height={118}>
        <CostButton name="btn_employ" left={0} top={4} width={300} at={{ c1: { show: "open" } }}>
          招募
        </CostButton>
        <Row cover center at={{ c1: { show: "owned" } }}>
          <Text look="good" size={34} align="center" width={280}>
            已招募
          </Text>
        </Row>
      </Stack>
    </Row>
  </Component>
);

/** The head of a guest. */
export const guestTab = (
  <Component as="button" width={92} height={92} controllers={{ button: ["up", "selected"] }} opaque>
    <Picture art="chosen" left={-8} top={-8} width={108} height={108} at={{ button: { show: "selected" } }} />
    <MaskShape name="round" kind="ellipse" left={8} top={8} width={76} height={76} />
    <Loader name="icon" left={8} top={8} width={76} height={76} mask="round" />
    <Picture art="head5" cover />
    <RedPoint right={-2} top={-2} />
  </Component>
);

/** Guests of one kind, one after the other. */
export default (
  <Place
    title=""
    tint="Dusk"
    controllers={{ c1: pages }}
    scene={<Scene name="snowGate" above={DESK} foot={480} />}
  >
    <Desk
      height={DESK}
      head={
        <Row grow={1} height={79} margin={[-9, 130, 0, 130]} art="plaque" center pad={[0, 30, 10, 30]}>
          <Text name="txt_name" look="title" size={38} align="center" grow={1} />
        </Row>
      }
      foot={[1, 2, 3, 4, 5].map((i) => (
        <Use name={`btn_tab_${i}`} item="guestTab" mode="radio" page={{ controller: "c1", index: i - 1 }} />
      ))}
    >
      <Row grow={1} />
      <Text name="txt_halo" look="onDarkSmall" align="center" height={30} />
    </Desk>
    <List
      name="list"
      item="EmployServantItem"
      layout="row"
      virtual
      scroll="horizontal"
      paged
      pageController="c1"
      selection="none"
      left={0}
      right={0}
      top={95}
      bottom={186}
    />
  </Place>
);
