import type { TransitionData, TransitionStep } from "../../../src/platform/kit/format";
import {
  Button,
  Component,
  GiftItem,
  GiftPopup,
  Loader,
  MaskShape,
  Nobody,
  Picture,
  Popup,
  Progress,
  RichText,
  RoundButton,
  Row,
  Rows,
  Spring,
  Stack,
  Text,
  Use,
} from "../kit";

/** A person whom the player has met on the way, or could meet. */
export const GirlItem = (
  <Component width={622} height={132} controllers={{ c_yijieshi: ["met", "unmet"], c_bar: ["none", "bar"] }}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={20} top={20} />
    <Stack cover at={{ c_bar: { move: { none: [0, 14] } } }}>
      <Text name="txt_name" look="body" size={28} left={126} top={14} width={200} height={38} />
      <Picture name="img_aixin" art="UILibNew/GYZY_yingxiangli" left={470} top={14} width={36} height={36} />
      <Text name="txt_friendVal" look="heading" size={26} left={512} top={14} width={96} height={38} />
      <RichText
        name="txt_condtion"
        look="small"
        size={22}
        left={126}
        top={54}
        width={470}
        height={32}
        wrap={false}
      />
    </Stack>
    <Row left={126} top={88} width={470} height={32} gap={8} at={{ c_bar: { show: "bar" } }}>
      <Picture art="UILibNew/GYZY_meiguihua" width={32} height={32} />
      <Progress name="bar_progress" look="red" grow={1} />
    </Row>
  </Component>
);

export const TravelMeetView = (
  <Popup title="相逢" width={676} height={900} gap={12} pad={[66, 24, 36, 24]}>
    <Row art="card" height={64} pad={[0, 24]}>
      <Text name="txt_tip" look="small" size={22} align="center" grow={1} />
    </Row>
    <Row flow="stack" grow={1}>
      <Rows item="GirlItem" cover />
    </Row>
  </Popup>
);

export const TravelGirlsView = (
  <Popup
    title="遊歷"
    width={676}
    height={560}
    pad={[66, 24, 36, 24]}
    controllers={{ state: ["list", "nobody"] }}
  >
    <Row flow="stack" grow={1}>
      <Rows item="GirlItem" at={{ state: { show: "list" } }} cover />
      <Nobody art="signMeet" at={{ state: { show: "nobody" } }}>
        此地清幽，未聞有人常住。
      </Nobody>
    </Row>
  </Popup>
);

const PILL = "resource/assets/image/itemIcon/2012.png";

/** An allied family with its present of the day. */
export const shijiaoitem = (
  <Component width={672} height={116}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={13} />
    <Text name="txt_name" look="body" size={28} left={124} top={14} width={200} height={38} />
    <Text name="txt_title" look="small" size={22} left={124} top={54} width={200} height={32} />
    <Button name="btn_get" look="gold" small right={168} top={23} width={136}>
      領取
    </Button>
    <Button name="btn_send" look="jade" small right={20} top={23} width={136}>
      贈送
    </Button>
    <Loader art={PILL} right={134} top={14} width={44} height={44} touchable={false} />
  </Component>
);

export const TravelSJZLView = (
  <Popup
    title="世交贈禮"
    width={726}
    height={900}
    gap={12}
    pad={[66, 24, 60, 24]}
    controllers={{ c_noData: ["list", "nobody"] }}
  >
    <Row justify="center" gap={10} height={44}>
      <Loader art={PILL} width={44} height={44} />
      <Text look="body" size={24}>
        世交之間，每日互贈一枚體力丹
      </Text>
    </Row>
    <Text name="txt_desc" look="small" align="center" height={36} />
    <Row flow="stack" grow={1}>
      <Rows item="shijiaoitem" at={{ c_noData: { show: "list" } }} cover />
      <Nobody art="signMeet" at={{ c_noData: { show: "nobody" } }}>
        還沒有世交。子女成婚，兩家便是世交。
      </Nobody>
    </Row>
    <Row justify="center" gap={16}>
      <Button name="btn_get" look="paper" width={200}>
        全部領取
      </Button>
      <Button name="btn_send" look="paper" width={200}>
        全部贈送
      </Button>
      <Button name="btn_onekey" width={220}>
        一鍵收贈
      </Button>
    </Row>
  </Popup>
);

/** A hero or confidant who could come along. */
export const heroSelectItem = (
  <Component width={622} height={112} controllers={{ kind: ["hero", "confidant"] }}>
    <Picture art="row" cover />
    <Use name="btn_head" item="UILibNew/HeadItem_row" left={18} top={11} />
    <Text name="txt_name" look="body" size={28} left={124} top={14} width={240} height={38} />
    <Row left={124} top={54} width={260} height={40} gap={6}>
      <Picture art="power" width={34} height={34} at={{ kind: { show: "hero" } }} />
      <Picture
        art="UILibNew/GYZY_yingxiangli"
        left={0}
        top={3}
        width={34}
        height={34}
        at={{ kind: { show: "confidant" } }}
      />
      <Text name="txt_value" look="heading" size={26} width={200} left={42} top={2} height={36} />
    </Row>
    <Button name="btn_use" look="jade" small right={22} top={21} width={140}>
      同行
    </Button>
  </Component>
);

export const TravelHeroSelectView = (
  <Popup
    title="選擇英雄"
    width={676}
    height={860}
    pad={[66, 24, 36, 24]}
    controllers={{ state: ["list", "nobody"] }}
  >
    <Row flow="stack" grow={1}>
      <Rows item="heroSelectItem" at={{ state: { show: "list" } }} cover />
      <Nobody art="signMeet" at={{ state: { show: "nobody" } }}>
        眼下無人可以同行。
      </Nobody>
      <RoundButton name="btn_close" sign="close" right={-30} top={-80} at={{ state: { show: "nobody" } }} />
    </Row>
  </Popup>
);

export const selectGiftItem = <GiftItem />;
export const TravelGiftSelectView = <GiftPopup title="贈物">相贈</GiftPopup>;

export const TravelBuffView = (
  <Popup width={620} height={420} pad={[80, 44, 40, 44]} gap={18}>
    <Component name="titleEff" left={310} top={126} width={1} height={1} touchable={false} />
    <Text name="txt_buffTitle" look="heading" size={44} align="center" height={60} />
    <RichText name="txt_desc" look="body" size={28} align="center" height={80} />
    <Spring />
    <Row justify="center">
      <Button name="btn_go" width={260}>
        前往約會
      </Button>
    </Row>
  </Popup>
);

const card = { width: 220, height: 320 } as const;

/** A noble at a banquet. */
export const guizuItem = (
  <Component as="button" {...card} controllers={{ known: ["yes", "no"] }}>
    <Picture art="cardGround4" cover />
    <MaskShape name="inside" left={10} right={10} top={10} bottom={14} radius={12} />
    <Loader
      name="loader_half"
      left={10}
      right={10}
      top={14}
      bottom={20}
      fit="cover"
      valign="top"
      mask="inside"
    />
    <Picture art="cardFrame4" cover />
    <Row left={14} right={14} bottom={12} height={64} art="caption" pad={[2, 10]}>
      <Text name="txt_name" look="onDark" size={24} grow={1} />
      <Picture
        art="UILibNew/GYZY_yingxiangli"
        width={28}
        height={28}
        at={{ known: { icon: { no: "UILibNew/GYZY_meiguihua" } } }}
      />
      <Text name="txt_value" look="number" size={22} width={52} />
    </Row>
  </Component>
);

const whom = { step: { show: "whom" } };
const how = { step: { show: "how" } };
const t1: TransitionData = {
  steps: [
    { at: 0, target: "btn_actor", what: "alpha", from: 0, to: 1, duration: 400 },
    ...[0, 1, 2].map((i): TransitionStep => {
      const [at, target] = [300 + i * 120, `guizuSel${i}`];
      return { at, target, what: "scale", from: [0, 0], to: [1, 1], duration: 260, ease: "backOut" };
    }),
  ],
};

/** A banquet with six nobles. */
export const TravelGuizuSelectView = (
  <Component
    panel="popup"
    width={750}
    height={1000}
    controllers={{ step: ["whom", "how"] }}
    transitions={{ t1 }}
  >
    <Row left={75} right={75} top={0} height={76} art="caption" center>
      <Text name="txt_desc" look="songDark" size={32} color="#ffe08a" align="center" width={560} />
    </Row>
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <Use
        name={`item${i}`}
        item="guizuItem"
        left={27 + (i % 3) * 238}
        top={130 + Math.floor(i / 3) * 350}
        pivot={[0.5, 0.5]}
        at={whom}
      />
    ))}
    <Component name="btn_actor" left={75} top={100} width={600} height={620} touchable={false} at={how} />
    {[0, 1, 2].map((i) => (
      <Use
        name={`guizuSel${i}`}
        item="Story/guizuSelectItem"
        left={40 + i * 230}
        top={760}
        pivot={[0.5, 0.5]}
        at={how}
      />
    ))}
  </Component>
);
