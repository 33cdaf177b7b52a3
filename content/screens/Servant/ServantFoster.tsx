import {
  Button,
  CheckBox,
  Column,
  Component,
  CostButton,
  Desk,
  Loader,
  MaskShape,
  Picture,
  Place,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Stand,
  Text,
  Use,
} from "../kit";

/** Height of the desk; the scene hangs on its edge. */
const DESK = 450;

const grades = [0, 1, 2, 3, 4, 5, 6];

/** Job and quality, on a pennant at the eave. */
export const heroPennant = (
  <Component width={122} height={190} controllers={{ quality: grades.map((grade) => `q${grade}`) }}>
    <Picture
      art="pennant1"
      left={0}
      top={0}
      at={{ quality: { icon: Object.fromEntries(grades.slice(1).map((n) => [`q${n}`, `pennant${n}`])) } }}
    />
    <Loader name="loader_job" left={28} top={28} width={48} height={48} />
    <Text name="txt_job" look="onDark" size={22} align="center" left={0} width={104} top={126} height={30} />
  </Component>
);

/** The hero's stars. */
export const heroStars = (
  <Component width={200} height={40}>
    {[0, 1, 2, 3, 4].map((i) => (
      <Picture art="starOff" left={i * 40} top={0} width={38} height={37} />
    ))}
    {[0, 1, 2, 3, 4].map((i) => (
      <Picture name={`star${i}`} art="star" left={i * 40} top={0} width={38} height={37} />
    ))}
  </Component>
);

const Figure = ({ name, children }: { name: string; children: string }) => (
  <Row gap={8} width={160} justify="center">
    <Text look="onDarkSmall" width={46}>
      {children}
    </Text>
    <Text name={name} look="number" size={28} width={96}>
      0
    </Text>
  </Row>
);

/** The screen on which a hero grows: the pavilion by the lake, and the desk with what can be learnt. */
export default (
  <Place
    title="英雄"
    scene={[<Scene name="moonGate" above={DESK} foot={DESK} />, <Stand above={DESK} soles={72} />]}
  >
    <Component name="comp_swipe" left={120} right={120} top={150} bottom={DESK} opaque />
    <Use name="comp_pennant" item="heroPennant" left={16} top={84} />
    <Picture art="purse" left={261} top={88} width={228} height={48} touchable={false} />
    <Use name="comp_stars" item="heroStars" left={276} top={92} />
    <Column name="group_left" left={12} top="9% 154" gap={4}>
      <SceneButton name="btn_details" art="signDetails" title="詳情" />
      <SceneButton name="btn_pet" title="猛獸">
        <Picture name="img_noPet" art="signBeast" left={20} top={10} width={68} height={68} alpha={0.6} />
        <MaskShape name="round" kind="ellipse" left={17} top={9} width={74} height={74} />
        <Loader name="loader_pet" left={17} top={9} width={74} height={74} mask="round" />
      </SceneButton>
    </Column>
    <SceneButton name="btn_talent" art="signTalent" title="天賦" right={12} top={108} />
    <SceneButton name="btn_bond" art="signBond" title="羈絆" right={12} top={236} />
    <SceneButton name="btn_skin" art="signDress" title="時裝" right={12} top={364} />
    <RoundButton name="btn_previous" sign="previous" left={152} top="69% -300" />
    <RoundButton name="btn_next" sign="next" right={152} top="69% -300" />
    <Desk
      height={DESK}
      head={
        <Row
          grow={1}
          height={79}
          margin={[-9, 24, 0, 24]}
          art="plaque"
          pad={[0, 34, 10, 34]}
          justify="between"
        >
          <Figure name="txt_level">等級</Figure>
          <Row gap={6}>
            <Picture art="power" width={44} height={44} />
            <Text name="txt_power" look="number" size={38} color="#ffdf7a" width={200}>
              0
            </Text>
          </Row>
          <Figure name="txt_talent">資質</Figure>
        </Row>
      }
      foot={[
        <CheckBox name="btn_ten" color="#fff1cf">
          升十級
        </CheckBox>,
        <Row grow={1} />,
        <Component name="comp_up" width={292} height={112} controllers={{ state: ["level", "break", "top"] }}>
          <CostButton name="btn_up" cover at={{ state: { show: "level" } }}>
            升级
          </CostButton>
          <Button name="btn_break" left={0} right={0} top={12} at={{ state: { show: "break" } }}>
            突破
          </Button>
          <Text look="onDark" align="center" cover at={{ state: { show: "top" } }}>
            已滿級
          </Text>
        </Component>,
      ]}
    >
      <Use name="comp_skills" item="fosterSkills" />
    </Desk>
  </Place>
);
