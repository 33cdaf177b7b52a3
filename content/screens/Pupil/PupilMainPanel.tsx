import {
  Button,
  CheckBox,
  Component,
  CostButton,
  Desk,
  List,
  Picture,
  Place,
  Progress,
  Purse,
  RoundButton,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stand,
  Text,
  Use,
} from "../kit";

const DESK = 478;
/** How high the soles are above the desk's edge, and how high the mat is in the picture. */
const [SOLES, MAT] = [76, 498];

const twins = { c_twins: { show: "twins" } };
/** With twins, the first child's name moves aside and is written smaller. */
const paired = { c_twins: { move: { twins: [-268, 0] as [number, number] }, fontSize: { twins: 28 } } };

/** The bar of growth, with a seal wherever the child looks older. */
const Growth = () => (
  <Component name="comp_growth" left={24} top={0} width={442} height={112} touchable={false}>
    <Progress name="pro_train" look="jade" max={10_000} left={0} width={442} top={52} height={34} />
    <Component name="comp_bar" left={0} top={52} width={1} height={34} />
    {[1, 2, 3].map((number) => (
      <Component
        name={`comp_stage${number}`}
        left={[109, 241, 398][number - 1]}
        top={8}
        width={48}
        height={54}
        controllers={{ reached: ["no", "yes"] }}
      >
        <Picture art={`stage${number}`} cover at={{ reached: { show: "no" } }} />
        <Picture art={`reached${number}`} cover at={{ reached: { show: "yes" } }} />
      </Component>
    ))}
  </Component>
);

/** The study, where children learn. */
export default (
  <Place
    title="後裔"
    tint="Jade"
    controllers={{ c_pupil: ["child", "empty"], c_setName: ["named", "unnamed"], c_twins: ["one", "twins"] }}
    scene={[<Scene name="study" above={DESK} foot={MAT - SOLES} />, <Stand above={DESK} soles={SOLES} />]}
  >
    <Component name="bgClick" left={120} right={120} top={150} bottom={DESK + 40} opaque />
    <Component name="comp_gain" right={170} top={104} width={172} height={48} touchable={false} />
    <Row right={18} top={104} gap={8}>
      <Purse name="silverCost" art="silver" />
      <Purse name="knowledgeCost" art="knowledge" />
    </Row>
    <Use name="pupilType" item="Servant/heroPennant" left={16} top={84} at={{ c_pupil: { show: "child" } }} />
    <SceneButton
      name="btn_detail"
      art="signDetail"
      title="詳情"
      right={12}
      top={166}
      at={{ c_pupil: { show: "child" } }}
    />
    <Desk
      height={DESK}
      pad={[34, 24, 10, 24]}
      head={
        <Row left={24} right={24} top={-9} height={88} art="plaque">
          <Text
            name="txt_student"
            look="songDark"
            size={36}
            color="#ffffff"
            left={42}
            width={260}
            top={14}
            height={50}
            at={{ c_twins: { fontSize: { twins: 28 } } }}
          />
          <Picture
            art="income"
            left={404}
            top={18}
            width={40}
            height={40}
            at={{ c_pupil: { show: "child" }, c_twins: { move: { twins: [-268, 0] } } }}
          />
          <Picture art="income" left={462} top={18} width={40} height={40} at={twins} />
          <Text
            name="txt_moneySpeed"
            look="number"
            size={36}
            color="#ffdf7a"
            left={454}
            width={170}
            top={14}
            height={50}
            at={paired}
          />
          <Text
            name="txt_student2"
            look="songDark"
            size={28}
            color="#ffffff"
            left={352}
            width={130}
            top={14}
            height={50}
            at={twins}
          />
          <Text
            name="txt_moneySpeed2"
            look="number"
            size={28}
            color="#ffdf7a"
            left={500}
            width={130}
            top={14}
            height={50}
            at={twins}
          />
        </Row>
      }
      foot={[
        <CheckBox name="oneKey" color="#fff1cf">
          一鍵教養
        </CheckBox>,
        <Spring />,
        <Row flow="stack" width={250} height={106}>
          <CostButton name="btn_peiyang" left={0} top={0}>
            授業
          </CostButton>
          <Button name="btn_go" width={250} left={0} top={8}>
            前往出遊
          </Button>
        </Row>,
      ]}
    >
      <List name="list" item="pupil_Item" layout="row" selection="single" gap={8} height={150} />
      <Row height={112} art="row">
        <Growth />
        <Text
          name="txt_huolidesc"
          look="small"
          size={22}
          right={90}
          top={18}
          width={130}
          height={30}
          align="center"
        >
          活力
        </Text>
        <Text
          name="txt_huoli"
          look="heading"
          size={30}
          right={90}
          top={46}
          width={130}
          height={40}
          align="center"
        />
        <Text
          name="txt_cd"
          look="heading"
          size={26}
          right={90}
          top={34}
          width={130}
          height={40}
          align="center"
        />
        <RoundButton name="btn_addHuoli" sign="plus" right={24} top={26} width={56} height={56} />
      </Row>
    </Desk>
  </Place>
);
