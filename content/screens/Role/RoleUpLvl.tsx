import {
  Button,
  Column,
  Component,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Spring,
  Text,
  Use,
} from "../kit";
import { Flag } from "../kit/grades";

const edge = "55.6%";
/** The scene is placed from the top, for a screen whose desk begins at this height. */
const deskAt = 742;
const missions = { view: { show: "missions" } };
const preview = { view: { show: "preview" } };

const FLAG_TOP = 84;
/** Uses fixed places, since it is also played backwards, and the flags have to end where they began. */
const drop = (target: string, x: number, at: number) => ({
  at,
  target,
  what: "place" as const,
  from: [x, FLAG_TOP - 300] as [number, number],
  to: [x, FLAG_TOP] as [number, number],
  duration: 320,
  ease: "backOut" as const,
});

const drifts = (x: number, y: number) => ({
  way: { move: { open: [x, y] as [number, number] }, alpha: { open: 0 }, tween: 900 },
});

/** The promotion to the next grade: what has to be done for it, and what it brings. */
export default (
  <Place
    title="身份晉升"
    tint="Sky"
    controllers={{ view: ["missions", "preview"] }}
    transitions={{ t0: { steps: [drop("comp_now", 8, 0), drop("comp_next", 606, 100)] } }}
    scene={
      <Scene name="ascent" width={1080} height={840} stands={edge} foot={48}>
        <Loader
          name="loader_castle"
          fit="none"
          align="center"
          valign="bottom"
          left={154}
          top={96 - deskAt}
          width={500}
          height={500}
          touchable={false}
        />
        <Loader
          art="resource/assets/image/place/ascentCrowd.png"
          left={200}
          top={400 - deskAt}
          width={200}
          height={170}
          touchable={false}
        />
        <Component
          name="comp_mist"
          left={170}
          top={440 - deskAt}
          width={260}
          height={130}
          touchable={false}
          controllers={{ way: ["hidden", "open"] }}
        >
          <Picture art="mist" left={70} top={0} at={drifts(150, -20)} />
          <Picture art="mist" left={0} top={34} at={drifts(-150, 20)} />
        </Component>
        <Component name="comp_me" left={166} top={548 - deskAt} width={80} height={100} touchable={false} />
      </Scene>
    }
  >
    <Picture name="img_glow" art="flagGlow" right={-74} top={34} />
    <Flag name="comp_now" left={8} top={FLAG_TOP} />
    <Flag name="comp_next" right={8} top={FLAG_TOP} />
    <SceneButton name="btn_box" art="chest2" title="俸祿" left={22} top={354} />
    <SceneButton name="btn_boxOpen" art="chestOpen2" title="俸祿" left={22} top={354} />
    <SceneButton name="btn_preview" art="gradesAhead" title="預覽" right={22} top={354} />
    <Desk
      edge={edge}
      pad={[44, 24, 0, 24]}
      foot={[
        <Spring />,
        <Button name="btn_up" width={280} at={missions}>
          晉升
        </Button>,
      ]}
    >
      <Row flow="stack" grow={1}>
        <List
          name="list"
          item="RoleUpLvlItem"
          scroll="vertical"
          selection="none"
          gap={4}
          cover
          at={missions}
        />
        <Column name="group_summit" cover center gap={16} at={missions}>
          <Picture art="vipCrown" width={150} height={150} />
          <Text look="songDark" size={32} align="center" width={400}>
            已經最大級
          </Text>
        </Column>
        <List
          name="list_preview"
          item="RolePreviewItem2"
          layout="row"
          scroll="horizontal"
          selection="none"
          paged
          cover
          at={preview}
        />
      </Row>
    </Desk>
    <Row left={0} right={0} top={edge} height={0} at={missions}>
      <Row
        name="group_gain"
        left={48}
        right={48}
        top={-62}
        height={112}
        art="plaque"
        pad={[0, 30, 10, 26]}
        gap={10}
      >
        <Text look="onDarkSmall" width={92}>
          晉升獎勵
        </Text>
        <Use name="item_reward" item="UILibNew/GridItem_row" scale={0.74} pivot={[0.5, 0.5]} />
        <Text name="txt_unlock" look="songDark" size={22} align="right" wrap grow={1} height={90} />
      </Row>
    </Row>
    <Row left={0} right={0} top={edge} height={0} at={preview}>
      <RoundButton name="btn_left" sign="previous" left={30} top={-64} />
      <RoundButton name="btn_right" sign="next" right={30} top={-64} />
    </Row>
  </Place>
);
