import { screen } from "../../art/look";
import {
  Button,
  breathe,
  Component,
  Input,
  Loader,
  MaskShape,
  Picture,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

/** A choice of the new player's sex: a face in a ring; the chosen one larger, in gold and light. */
export const sexButton = (
  <Component as="button" width={156} height={184} controllers={{ button: ["up", "selected"] }}>
    <Picture
      art="chosen"
      left={-8}
      top={-12}
      width={172}
      height={172}
      at={{ button: { show: "selected" } }}
    />
    <Picture art="cardGround1" left={24} right={24} top={20} height={108} at={{ button: { show: "up" } }} />
    <Picture
      art="cardGround5"
      left={24}
      right={24}
      top={20}
      height={108}
      at={{ button: { show: "selected" } }}
    />
    <MaskShape name="round" kind="ellipse" left={21} top={17} width={114} height={114} />
    <Loader name="icon" fit="stretch" left={8} top={4} width={140} height={140} mask="round" />
    <Picture art="head1" left={8} top={4} width={140} height={140} at={{ button: { show: "up" } }} />
    <Picture art="head5" left={8} top={4} width={140} height={140} at={{ button: { show: "selected" } }} />
    <Row left={8} right={8} bottom={8} height={40} art="caption" justify="center">
      <Text name="title" look="songDark" color="#ffe08a" align="center" grow={1} />
    </Row>
  </Component>
);

const Sex = ({ index, title, selected }: { index: number; title: string; selected?: boolean }) => (
  <Use
    item="sexButton"
    icon={`resource/assets/image/head/player_${index + 1}.png`}
    mode="radio"
    selected={selected}
    page={{ controller: "ctr_sex", index }}
  >
    {title}
  </Use>
);

/** The new player comes home by ship: the figure on deck, both choices in their rings, the name on paper. */
export default (
  <Component
    width={screen.width}
    height={screen.height}
    controllers={{ ctr_sex: ["man", "woman"] }}
    transitions={{ invite: breathe("btn_login", 1.04, 900) }}
    opaque
  >
    <Loader name="img_bg" left={0} width={screen.width} height={screen.tall} bottom={0} touchable={false} />
    <Component
      name="btn_spine"
      left={45}
      bottom={330}
      width={660}
      height={730}
      touchable={false}
      transitions={{
        enter: {
          steps: [
            { at: 0, what: "alpha", from: 0, to: 1, duration: 260 },
            {
              at: 0,
              what: "place",
              relative: true,
              from: [0, 46],
              to: [0, 0],
              duration: 420,
              ease: "backOut",
            },
          ],
        },
      }}
    />
    <Picture art="banner" left={65} top={26} touchable={false} />
    <Row left={18} right={18} bottom={300} justify="between">
      <Sex index={0} title="少東家" selected />
      <Sex index={1} title="大小姐" />
    </Row>
    <Row left={105} width={540} bottom={152} height={136} art="handScroll" pad={[0, 46, 4, 100]} gap={10}>
      <Input name="iTxt_name" size={36} align="center" prompt="請輸入名字" maxLength={8} grow={1} />
      <RoundButton name="btn_random" sign="refresh" />
    </Row>
    <Button name="btn_login" left={195} width={360} height={112} bottom={30} fontSize={44} pivot={[0.5, 0.5]}>
      開始經營
    </Button>
  </Component>
);
