import { screen } from "../../art/look";
import {
  Component,
  Desk,
  EdgeTab,
  List,
  Loader,
  MaskShape,
  Picture,
  Place,
  RedPoint,
  RoundButton,
  Row,
  Scene,
  Spring,
  Text,
  Use,
} from "../kit";

/** Height of the desk: enough for all cards above the bottom bar, which stays. */
const DESK = 838;

export const rankTab = <EdgeTab lockable />;

/** A board, and who leads it. */
export const RankItem = (
  <Component as="button" width={344} height={326} controllers={{ c1: ["player", "nobody", "guild"] }} opaque>
    <Loader name="icon" cover touchable={false} />
    <MaskShape name="window" left={14} right={16} top={16} bottom={40} />
    <Loader
      name="loader_half"
      left={32}
      top={-12}
      width={280}
      height={450}
      mask="window"
      touchable={false}
      at={{ c1: { show: "player" } }}
    />
    <Loader
      name="loader_flag"
      left={102}
      top={62}
      width={140}
      height={140}
      touchable={false}
      at={{ c1: { show: "guild" } }}
    />
    <Loader
      name="loader_r_type1"
      left={102}
      top={70}
      width={140}
      height={140}
      alpha={0.4}
      touchable={false}
      at={{ c1: { show: "nobody" } }}
    />
    <Row left={62} right={62} top={-6} height={54} art="quality6" center pad={[0, 10, 4, 10]}>
      <Text name="title" look="title" size={34} align="center" grow={1} />
    </Row>
    <Row left={8} right={10} bottom={4} height={100} art="plaque" />
    <Text name="txt_name" look="onDark" color="#ffffff" left={34} bottom={57} width={168} height={34} />
    <Text name="txt_server" look="onDarkSmall" align="right" right={34} bottom={57} width={110} height={32} />
    <Loader name="loader_r_type" left={32} bottom={23} width={34} height={34} />
    <Text
      name="txt_value"
      look="number"
      size={30}
      color="#ffdf7a"
      left={74}
      bottom={21}
      right={34}
      height={38}
    />
    <RedPoint right={2} top={-4} />
  </Component>
);

/** The four great boards on the terrace. */
export default (
  <Place
    title="排行榜"
    tint="Rose"
    scene={[
      <Scene name="terrace" stands={0} foot={screen.tall} />,
      <Picture name="img_tripod" art="tripod" left={240} bottom={DESK - 8} />,
    ]}
  >
    <RoundButton name="btn_back" sign="back" scale={0.78} left={14} top={101} />
    <Desk
      tabbed
      height={DESK}
      pad={[18, 24, 0, 24]}
      head={[
        <Spring />,
        <Use name="btn_local" item="rankTab" mode="radio" selected>
          本服
        </Use>,
        <Use name="btn_cross" item="rankTab" touchable={false}>
          跨服
        </Use>,
      ]}
    >
      <List
        name="list_show"
        item="RankItem"
        layout="flowAcross"
        columns={2}
        selection="none"
        gap={[14, 14]}
        grow={1}
      />
    </Desk>
  </Place>
);
