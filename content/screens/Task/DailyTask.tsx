import {
  Chest,
  Desk,
  List,
  Loader,
  Picture,
  Place,
  Progress,
  RoundButton,
  Row,
  Scene,
  TargetRow,
  Text,
} from "../kit";

const edge = 520;
/** Where the chests begin, so that they stand on the painted plinths. */
const chestTop = 296;

/** The day's tasks, and three chests for the points that they bring. */
export default (
  <Place title="每日任務" tint="Jade" scene={<Scene name="sundial" height={560} stands={edge} foot={40} />}>
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    {[132, 375, 618].map((x, i) => (
      <Chest
        name={`btn_box${i + 1}`}
        grade={i + 1}
        left={x - 70}
        top={chestTop}
        width={140}
        gap={20}
        look="heading"
      >
        {i === 2 && <Picture name="img_rooster" art="rooster" left={10} top={-128} pivot={[0.4, 1]} />}
      </Chest>
    ))}
    <Desk
      edge={edge}
      tabbed
      pad={[52, 24, 0, 24]}
      head={
        <Row left={24} right={24} top={26} height={88} art="plaque" pad={[0, 34, 10, 30]} gap={14}>
          <Loader art="resource/assets/image/itemIcon/1029.png" width={56} height={56} />
          <Text look="onDarkSmall">活躍度</Text>
          <Text name="txt_active" look="songDark" size={44} color="#ffdf7a" width={84}>
            0
          </Text>
          <Progress name="pro_active" max={80} grow={1} />
        </Row>
      }
    >
      <List name="list_task" item="DailyTaskItem" gap={-4} grow={1} virtual scroll="vertical" />
    </Desk>
  </Place>
);

export const DailyTaskItem = <TargetRow />;
