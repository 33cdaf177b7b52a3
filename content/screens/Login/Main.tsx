import type { TransitionData } from "../../../src/platform/kit/format";
import { screen } from "../../art/look";
import {
  Button,
  breathe,
  CheckBox,
  Column,
  Component,
  Input,
  Loader,
  Picture,
  popIn,
  Row,
  Text,
} from "../kit";

/** Leaves of the tree at the upper right: where they start, how long they fall, how far the wind takes them. */
const leaves = [
  { x: 700, fall: 9000, drift: -420, wait: 0 },
  { x: 560, fall: 11000, drift: -260, wait: 3500 },
  { x: 740, fall: 13000, drift: -620, wait: 6000 },
  { x: 640, fall: 10000, drift: -160, wait: 8000 },
];

function drifting({ fall, drift, wait }: (typeof leaves)[number], target: string): TransitionData {
  const move = { target, what: "place", relative: true, duration: fall, ease: "linear" } as const;
  return {
    autoPlay: true,
    times: -1,
    steps: [
      { at: 0, target, what: "alpha", to: 0 },
      { at: wait, ...move, from: [0, 0], to: [drift, 1100] },
      { at: wait, target, what: "rotation", from: 0, to: 500, duration: fall, ease: "linear" },
      { at: wait, target, what: "alpha", from: 0, to: 1, duration: 700 },
      { at: wait + fall - 1500, target, what: "alpha", to: 0, duration: 1500 },
    ],
  };
}

/** The chosen server; tapping it opens the list. */
const serverButton = (
  <Component as="button" name="btn_server" width={430} height={64} opaque>
    <Picture art="purse" cover />
    <Row cover pad={[0, 24]} gap={12}>
      <Loader name="loader_status" width={28} height={28} />
      <Text name="txt_server" look="onDark" align="center" grow={1} />
      <Text look="onDarkSmall">換區</Text>
    </Row>
  </Component>
);

export default (
  <Component
    width={screen.width}
    height={screen.height}
    transitions={{
      welcome: { ...popIn("title", 500), autoPlay: true },
      invite: breathe("btn_enter", 1.04, 900),
      ...Object.fromEntries(leaves.map((leaf, i) => [`leaf${i}`, drifting(leaf, `leaf${i}`)])),
    }}
    opaque
  >
    <Loader name="bg" fit="cover" cover />
    {leaves.map(({ x }, i) => (
      <Picture
        name={`leaf${i}`}
        art={i % 2 ? "leafGold" : "leafRed"}
        left={x}
        top={120}
        pivot={[0.5, 0.5]}
        touchable={false}
      />
    ))}
    <Component name="title" width={680} height={300} left={35} top="9%" pivot={[0.5, 0.5]} touchable={false}>
      <Picture art="titleGlow" cover />
      <Picture art="gameTitle" cover />
    </Component>
    <Text name="txt_ver" look="onPicture" size={22} left={20} top={16} width={240} height={30}>
      Ver:
    </Text>
    <Column right={16} top={56} gap={14}>
      <Button name="btn_gonggao" look="paper" small>
        公告
      </Button>
      <Button name="btn_userCenter" look="paper" small visible={false}>
        會員中心
      </Button>
    </Column>
    <Column left={0} right={0} bottom={64} gap={22} align="center">
      <Column height={72} width={430}>
        <Row name="group_account" cover art="field" pad={[6, 22]}>
          <Input name="txt_account" align="center" prompt="請輸入賬號" maxLength={32} grow={1} />
        </Row>
        <Row name="group_operator" cover center>
          <Button name="btn_changeAccount" look="paper" small width={200}>
            切換帳號
          </Button>
        </Row>
      </Column>
      {serverButton}
      <Button name="btn_enter" width={330} height={108} fontSize={38} pivot={[0.5, 0.5]} sound="">
        進入遊戲
      </Button>
      <CheckBox name="btn_preres" color="#fff1cf">
        離線體驗
      </CheckBox>
    </Column>
  </Component>
);
