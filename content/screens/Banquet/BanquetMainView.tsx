import { Button, Component, Loader, Place, RoundButton, Row, SceneButton, Spring, Text } from "../kit";

/** Room for the bottom bar and the chat strip above it, which stay. */
const below = 190;

/** On low screens the yard rises, so that the dancer's head stays above the buttons. */
const inYard = (y: number) => `25% ${y - 333}` as const;

interface RunningProps {
  name: string;
  /** Ends the names of the texts. */
  suffix?: string;
  top: number;
}

/** A feast of the player's that is going on, written on the table cloth. */
const Running = ({ name, suffix = "", top }: RunningProps) => (
  <Row
    name={name}
    left={95}
    top={inYard(top)}
    width={560}
    height={44}
    art="fact"
    pad={[0, 30, 2, 30]}
    gap={16}
    visible={false}
  >
    <Text name={`txt_name${suffix}`} look="onPicture" size={30} color="#ffe08a" grow={1}>
      酒宴
    </Text>
    <Text look="onDarkSmall" fit="both">
      賓客
    </Text>
    <Text name={`txt_person${suffix}`} look="number" width={84} align="center">
      3/20
    </Text>
    <Text name={`txt_cd${suffix}`} look="number" width={120} align="right">
      01:26:08
    </Text>
  </Row>
);

/** From here the player hosts a feast or goes to one: a laid table under the full moon. */
export default (
  <Place
    title="盛宴"
    tint="Plum"
    scene={<Loader name="loader_bg" left={0} top={inYard(0)} width={750} height={1624} touchable={false} />}
  >
    <Running name="myBanquet" top={614} />
    <Running name="myserviceBanquet" suffix="_myser" top={660} />
    <Running name="mycrossBanquet" suffix="_mycro" top={706} />
    <Component name="btn_myservice" as="button" width={0} height={0} visible={false} />
    <Component name="btn_kuafu" as="button" width={0} height={0} visible={false} />
    <SceneButton name="btn_record" art="signRecord" title="記錄" left={12} top={112} />
    <SceneButton name="btn_shop" art="signShop" title="商店" right={12} top={112} />
    <Row left={20} right={16} bottom={below} gap={10}>
      <RoundButton name="btn_back" sign="back" />
      <Spring />
      <Button name="btn_fuyan" look="jade" width={200} height={90} fontSize={34}>
        赴宴
      </Button>
      <Button name="btn_myself" width={220} height={90} fontSize={34}>
        設宴
      </Button>
    </Row>
  </Place>
);
