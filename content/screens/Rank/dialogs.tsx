import {
  BoardRow,
  BoardRows,
  Button,
  Column,
  Component,
  List,
  Loader,
  Picture,
  Popup,
  Row,
  Spring,
  Stack,
  Text,
} from "../kit";

/** How the player's place on a board has changed. */
export const RankChangedItem = (
  <Component width={640} height={112} controllers={{ c1: ["risen", "same", "fallen", "gone"] }}>
    <Picture art="row" cover />
    <Row cover pad={[0, 18, 8, 22]} gap={12}>
      <Column name="btn_title" width={112} gap={0} align="center">
        <Loader name="loader_type" width={56} height={56} />
        <Text name="txt_board" look="small" align="center" width={112} />
      </Column>
      <Text name="txt_title_0" look="song" size={30} color="#7d5b40" align="center" width={104} />
      <Stack width={56} height={56}>
        <Picture art="arrowUp" left={4} top={4} at={{ c1: { show: "risen" } }} />
        <Picture art="arrowDown" left={4} top={4} at={{ c1: { show: "fallen" } }} />
        <Text look="small" size={34} align="center" cover at={{ c1: { show: ["same", "gone"] } }}>
          —
        </Text>
      </Stack>
      <Text
        name="txt_title_1"
        look="song"
        size={38}
        align="center"
        width={104}
        at={{ c1: { color: { risen: "#2f7d3c", fallen: "#c22f22", gone: "#7d5b40" } } }}
      />
      <Spring />
      <Button name="btn_go" look="jade" small width={124}>
        前往
      </Button>
    </Row>
  </Component>
);

/** What has happened on the boards since the player was here. */
export const RankChanged = (
  <Popup title="名次變化" width={704} height={672} gap={8} pad={[66, 32, 40, 32]}>
    <Row height={34} pad={[0, 0, 0, 146]} gap={12}>
      <Text look="small" align="center" width={104}>
        上次排名
      </Text>
      <Row width={56} />
      <Text look="small" align="center" width={104}>
        當前排名
      </Text>
    </Row>
    <List name="list_show" item="RankChangedItem" layout="column" selection="none" gap={4} grow={1} />
  </Popup>
);

export const RankInfoItem0 = <BoardRow width={676} />;

/** A board of another feature. */
export const RankDialog = (
  <Popup
    title="排行榜"
    width={726}
    height={940}
    gap={8}
    pad={[66, 25, 60, 25]}
    controllers={{ c1: ["plain", "items"], c2: ["list", "nobody"] }}
  >
    <Row height={44} pad={[0, 24, 0, 28]} gap={8}>
      <Text look="small" width={62}>
        排名
      </Text>
      <Text name="txt_title0" look="small" grow={1} />
      <Loader name="btn_icon_0" width={40} height={40} at={{ c1: { show: "items" } }} />
      <Text name="txt_title1" look="small" align="right" width={116} />
    </Row>
    <Stack grow={1}>
      <BoardRows name="list_show" item="RankInfoItem0" cover />
      <Column cover center touchable={false} at={{ c2: { show: "nobody" } }}>
        <Text look="small" align="center" width={460}>
          榜上無人，虛位以待。
        </Text>
      </Column>
    </Stack>
    <Row height={84} art="rowMine" pad={[0, 28, 8, 28]} gap={10}>
      <Text look="small" width={96}>
        我的排名
      </Text>
      <Text name="txt_rank" look="heading" width={90} />
      <Spring />
      <Text
        name="txt_des0"
        look="small"
        align="right"
        width={110}
        at={{ c1: { move: { plain: [134, 0] } } }}
      />
      <Loader name="btn_icon_1" width={44} height={44} at={{ c1: { show: "items" } }} />
      <Text name="txt_item" look="small" width={70} at={{ c1: { show: "items" } }} />
      <Text name="txt_value" look="heading" align="right" width={114} />
    </Row>
  </Popup>
);
