import { height, sites } from "../../art/places/homes";
import {
  Button,
  Component,
  Foot,
  FootSign,
  hop,
  Loader,
  Picture,
  Place,
  RedPoint,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";

interface HouseProps {
  /** The number of the house's row in the table. */
  index: number;
  id: number;
  /** The middle of the board before the house. */
  x: number;
  y: number;
}

const [BOARD, WIDE, HIGH] = [228, 320, 330];
const [other, mine] = [{ whose: { show: "other" } }, { whose: { show: "mine" } }];

/** The area of a house that can be tapped, from the middle of its quay. */
const [ASIDE, ABOVE, BELOW] = [190, 340, 100];

/** A house and the board before its quay, as one button. */
const House = ({ index, x, y }: HouseProps, place: number) => {
  const [left, top] = [x - WIDE / 2, y - HIGH + 31];
  const quay = sites[place] ?? { x, y };
  return (
    <Component
      name={`build_${index}`}
      as="button"
      left={left}
      top={top}
      width={WIDE}
      height={HIGH}
      controllers={{ whose: ["other", "mine"] }}
      opaque
    >
      <Component
        left={quay.x - ASIDE - left}
        top={quay.y - ABOVE - top}
        width={2 * ASIDE}
        height={ABOVE + BELOW}
        opaque
      />
      <Stack left={(WIDE - BOARD) / 2} bottom={0} width={BOARD} height={62}>
        <Picture art="nameBoard" cover at={other} />
        <Picture art="nameBoardMine" cover at={mine} />
        <Picture art="medalHouse" left={-8} top={-8} at={other} />
        <Picture art="medalHome" left={-8} top={-8} at={mine} />
      </Stack>
      <Text
        name="title"
        look="onDark"
        font="Song"
        size={28}
        align="center"
        left={(WIDE - BOARD) / 2 + 62}
        bottom={13}
        width={BOARD - 80}
        height={40}
      />
      <RedPoint right={(WIDE - BOARD) / 2 - 6} top={HIGH - 76} />
    </Component>
  );
};

const Flag = ({ id, x, y }: HouseProps) => (
  <Picture
    name={`imgFlag${id}`}
    art="flagPassed"
    left={x + BOARD / 2 - 40}
    top={y - 92}
    visible={false}
    touchable={false}
  />
);

/** From far to near, as they are painted. */
const houses: readonly HouseProps[] = [
  { index: 5, id: 103, x: 596, y: 806 },
  { index: 4, id: 102, x: 446, y: 1404 },
  { index: 3, id: 101, x: 192, y: 1906 },
  { index: 2, id: 3, x: 574, y: 2346 },
  { index: 1, id: 2, x: 150, y: 2556 },
  { index: 0, id: 1, x: 574, y: 2898 },
];

/** The harbour, from the sunset at the top down to the house where everybody begins. */
export const Scene_MoveHouse = (
  <Component width={750} height={1334} as="scroll" options={{ scroll: "vertical", bounce: false }} opaque>
    <Loader name="loader_bg" left={0} top={0} width={750} height={height} touchable={false} />
    <Component name="shipEff" left={0} top={0} width={0} height={0} touchable={false} />
    {/* Near houses first: their towers reach up to the boards of those behind them. */}
    {houses.map(House).reverse()}
    {houses.map(Flag)}
    <Component
      name="challengeEff"
      as="button"
      left={0}
      top={0}
      width={130}
      height={130}
      pivot={[0.5, 0.5]}
      anchored
      transitions={{ hop: { ...hop("swords"), autoPlay: true } }}
      opaque
    >
      <Picture name="swords" art="swords" cover />
    </Component>
  </Component>
);

/** The houses of the harbour, and the buttons below them. */
export default (
  <Place title="港口風雲" tint="Night" scene={<Use name="sceneMoveHouse" item="Scene_MoveHouse" cover />}>
    <Foot left={0} right={0} bottom={0}>
      <Spring />
      <FootSign name="btn_report" art="signReport" title="戰報" />
      <FootSign name="btn_mine" art="signMine" title="宅院" />
      <FootSign name="btn_shop" art="signShop" title="商店" />
      <Stack width={236} height={98}>
        <Button name="btn_buy" cover fontSize={36}>
          喬遷
        </Button>
      </Stack>
    </Foot>
  </Place>
);
