import { screen } from "../../art/look";
import {
  Button,
  breathe,
  Column,
  Component,
  Input,
  Loader,
  Picture,
  RoundButton,
  Row,
  Text,
  Use,
} from "../kit";

/** Only the chosen one has its colours. */
const restful = { button: { grayed: { up: true } } };

export const sexButton = (
  <Component as="button" width={150} height={150} controllers={{ button: ["up", "selected"] }}>
    <Picture
      art="bottomSeatOn"
      left={-20}
      top={-30}
      width={190}
      height={190}
      at={{ button: { show: "selected" } }}
    />
    <Picture art="iconSeat" left={10} top={0} width={130} height={130} at={restful} />
    <Loader name="icon" left={26} top={14} width={98} height={98} at={restful} />
    <Row left={25} right={25} bottom={0} art="caption" height={36}>
      <Text name="title" look="onDark" size={24} align="center" grow={1} />
    </Row>
  </Component>
);

const Sex = ({ index, icon, title }: { index: number; icon: string; title: string }) => (
  <Use item="sexButton" icon={icon} mode="radio" page={{ controller: "ctr_sex", index }}>
    {title}
  </Use>
);

/** The new player stands in the street, with the two choices at both sides. */
export default (
  <Component
    width={screen.width}
    height={screen.height}
    controllers={{ ctr_sex: ["man", "woman"] }}
    transitions={{ invite: breathe("btn_login", 1.04, 900) }}
    opaque
  >
    <Loader name="img_bg" fit="cover" cover />
    <Component
      name="btn_spine"
      left={155}
      right={155}
      top="21%"
      bottom={330}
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
      touchable={false}
    />
    <Picture art="title" left={165} top={48} />
    <Text look="title" align="center" left={225} top={54} width={300} height={62}>
      初入商海
    </Text>
    <Row left={24} right={24} top="52%" justify="between">
      <Sex index={0} icon="tabHeroes" title="男" />
      <Sex index={1} icon="tabFriends" title="女" />
    </Row>
    <Column left={0} right={0} bottom={64} gap={24} align="center">
      <Row gap={12}>
        <Row art="field" width={380} height={72} pad={[6, 22]}>
          <Input name="iTxt_name" align="center" prompt="請輸入名字" maxLength={8} grow={1} />
        </Row>
        <RoundButton name="btn_random" sign="refresh" />
      </Row>
      <Button name="btn_login" width={330} height={108} fontSize={38} pivot={[0.5, 0.5]}>
        開始經營
      </Button>
    </Column>
  </Component>
);
