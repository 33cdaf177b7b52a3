import {
  Button,
  type Children,
  Column,
  Component,
  Heading,
  Loader,
  Picture,
  Popup,
  Row,
  Rows,
  Text,
  Use,
} from "../kit";
import { OfferPage } from "../kit/offers";

const HEIGHT = 152;
const shown = (...pages: string[]) => ({ state: { show: pages } });

/** A target: what it brings everybody on paper, what it brings those who bought the fund on lacquer. */
export const FundWishItem = (
  <Component
    width={702}
    height={HEIGHT}
    controllers={{ state: ["unknown", "unreached", "claimable", "half", "done"] }}
  >
    <Picture art="halfFree" left={0} top={0} width={170} height={HEIGHT} />
    <Picture art="halfPaid" left={258} top={0} width={444} height={HEIGHT} />
    <Picture art="ladderLine" left={207} top={0} width={14} height={HEIGHT} />
    <Picture name="img_line" art="ladderLineOn" left={207} top={0} width={14} height={HEIGHT / 2} />
    <Picture
      name="img_progress2"
      art="ladderLineOn"
      left={207}
      top={HEIGHT / 2}
      width={14}
      height={HEIGHT / 2}
    />
    <Picture art="ladderSeat" left={176} top={36} />
    <Picture name="img_progress1" art="ladderSeatOn" left={176} top={36} />
    <Text
      name="txt_target"
      look="number"
      size={30}
      color="#ffe9a0"
      align="center"
      left={176}
      width={76}
      top={54}
      height={40}
    />
    <Use name="item_0" item="UILibNew/gainSlot" left={41} top={29} />
    <Text name="txt_progress" look="onDarkSmall" color="#f3d9a6" left={284} right={28} top={7} height={30} />
    <Use name="item_1" item="UILibNew/gainSlot" left={282} top={50} />
    <Use name="item_2" item="UILibNew/gainSlot" left={394} top={50} />
    <Row flow="stack" left={520} top={52} width={156} height={80} center>
      <Button name="btn_go" look="paper" small width={150} at={shown("unreached")}>
        前往
      </Button>
      <Button name="btn_get" look="jade" small width={150} at={shown("claimable")}>
        領取
      </Button>
      <Button name="btn_get2" look="jade" small width={150} at={shown("half")}>
        領取
      </Button>
      <Picture name="img_had" art="had" at={shown("done")} />
    </Row>
  </Component>
);

/** The fund, before the goddess of the fair: it pays everybody for targets, and more to players who have bought it. */
export default (
  <OfferPage
    scene={
      <Component left={0} top={0} width={750} height={560} touchable={false}>
        <Loader
          art="resource/assets/image/full/noble_3006.png"
          fit="contain"
          left={262}
          top={98}
          width={470}
          height={705}
        />
      </Component>
    }
    pad={[26, 24, 0, 24]}
  >
    <Rows item="FundWishItem" gap={0} grow={1} />
    <Column left={24} top={-266} width={300} gap={8}>
      <Row art="caption" height={88} pad={[8, 16]}>
        <Text look="onDarkSmall" color="#fff1cf" wrap grow={1}>
          身份每升一級，人人有賞；購買基金，更有厚禮
        </Text>
      </Row>
      <Button name="btn_buy" width={260}>
        女神厚禮
      </Button>
    </Column>
  </OfferPage>
);

const Gifts = ({ title, first, children }: { title: string; first: number; children?: Children }) => (
  <Column gap={14}>
    <Heading>{title}</Heading>
    <Row justify="center" gap={40} height={124}>
      {[first, first + 1].map((i) => (
        <Use name={`item${i}`} item="UILibNew/GridItem" />
      ))}
      {children}
    </Row>
  </Column>
);

/** All that the fund brings, and what of it can be claimed right away. */
export const FundWishBuy = (
  <Popup title="女神基金" close="btn_close" gap={22}>
    <Gifts title="購買後總計可得" first={1} />
    <Gifts title="購買後立即可領" first={3}>
      <Row cover center>
        <Text name="txt_none" look="small" align="center" grow={1}>
          尚未達成目標，日後逐一領取
        </Text>
      </Row>
    </Gifts>
    <Row justify="center">
      <Button name="btn_buy" width={280} />
    </Row>
  </Popup>
);
