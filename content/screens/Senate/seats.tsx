import {
  ClosingHint,
  Column,
  Component,
  Loader,
  Picture,
  PlayerRow,
  Popup,
  RichText,
  Row,
  Rows,
  Stack,
  Text,
  Vignette,
} from "../kit";
import { SenatorName, SenatorTitle } from "../kit/senate";

/** A player who holds a seat, or has held it. */
export const senateRankItem = (
  <PlayerRow width={640}>
    <Column width={190} gap={2}>
      <Text name="txt_rank" look="heading" size={26} align="right" height={38} />
      <Text name="txt_date" look="small" align="right" height={32} />
    </Column>
  </PlayerRow>
);

/** All who ever held a seat, the latest first. */
export const SenateRankView = (
  <Popup
    title="元老譜"
    width={700}
    height={860}
    pad={[66, 30, 36, 30]}
    controllers={{ c1: ["list", "nobody"] }}
  >
    <Stack grow={1}>
      <Rows item="senateRankItem" gap={4} cover at={{ c1: { show: "list" } }} />
      <Column cover center touchable={false} at={{ c1: { show: "nobody" } }}>
        <Text look="small" align="center" width={460}>
          譜上尚無一人，虛位以待。
        </Text>
      </Column>
    </Stack>
  </Popup>
);

/** A senator thanks for a bow. */
export const SenateWorshipBase = (
  <Popup title="膜拜" width={660} gap={12} pad={[64, 32, 44, 32]} align="center">
    <Vignette place="senateSeat" view={[-12, -446, 620, 1342]} holder="loadAvator" width={596} height={520} />
    <SenatorName left={70} top={506} />
    <SenatorTitle margin={[10, 0, 0, 0]} />
    <Text name="txt_des" look="song" size={30} align="center" width={560} />
    <Row height={56} gap={8} justify="center">
      <Loader name="loader_award" width={52} height={52} />
      <Text name="txt_award" look="heading" size={38} fit="both">
        +20
      </Text>
    </Row>
  </Popup>
);

/** The policy that is in force, on yellow silk. */
export const SenateGuoceEffView = (
  <Component panel="popup" width={690} height={470}>
    <Picture art="edict" cover />
    <Text
      name="txt_name"
      look="song"
      size={44}
      color="#8a2418"
      align="center"
      left={90}
      right={90}
      top={84}
      height={64}
    />
    <Text name="txt_desc" look="body" align="center" wrap left={110} right={110} top={188} height={84} />
    <Row left={0} right={0} top={300} height={44} justify="center" gap={14}>
      <Text look="small" fit="both">
        今日剩余
      </Text>
      <Text name="txt_count" look="heading" width={80} />
    </Row>
    <ClosingHint bottom={-30} touchable={false}>
      點擊空白處關閉
    </ClosingHint>
  </Component>
);

const Policy = ({ index }: { index: number }) => (
  <Row height={112} art="insetDark" pad={[8, 22]} gap={16}>
    <Picture art={`policy${index}`} width={80} height={80} />
    <RichText name={`txt_guoce${index}`} look="onDark" lineSpacing={4} grow={1} height={84} valign="middle" />
  </Row>
);

/** All policies; the one in force stands out. */
export const SenateGuoceView = (
  <Popup title="國策" width={700} gap={0} pad={[66, 34, 60, 34]}>
    <Column art="cardDark" pad={16} gap={10}>
      {[1, 2, 3, 4].map((index) => (
        <Policy index={index} />
      ))}
    </Column>
  </Popup>
);
