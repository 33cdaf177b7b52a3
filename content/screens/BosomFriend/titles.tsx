import {
  Button,
  Column,
  Component,
  List,
  Loader,
  Picture,
  Popup,
  Reading,
  RichText,
  RoundButton,
  Row,
  Spring,
  Stack,
  Text,
  Vignette,
} from "../kit";
import type { Common } from "../kit/hosts";

const next = { c1: { show: "next" } };

/** A title with its crest, and the talent of the children that come with it. */
const Title = ({ crest, name, talent }: { crest: string; name: string; talent: string }) => (
  <Column width={220} align="center" gap={2}>
    <Loader name={crest} width={120} height={120} />
    <Text name={name} look="heading" size={34} align="center" width={220} />
    <Row gap={6}>
      <Text look="small" fit="both">
        後裔資質
      </Text>
      <Text name={talent} look="good" size={24} width={66} />
    </Row>
  </Column>
);

const Demand = ({ art, name, children }: { art: string; name: string; children: string }) => (
  <Row height={56} art="inset" pad={[0, 20, 2, 14]} gap={10}>
    <Picture art={art} width={38} height={38} />
    <Text grow={1}>{children}</Text>
    <RichText name={name} look="song" size={28} align="right" width={230} wrap={false} height={40} />
  </Row>
);

/** What a title asks for, and what it brings. */
export const BosomBeauty = (
  <Popup title="封號" width={690} gap={12} controllers={{ c1: ["next", "top"] }}>
    <Row justify="center" gap={26} height={216}>
      <Title crest="loader_now" name="txt_now" talent="txt_talentNow" />
      <Picture art="arrowRight" width={56} height={56} at={next} />
      <Stack width={220} height={216} at={next}>
        <Title crest="loader_next" name="txt_next" talent="txt_talentNext" />
      </Stack>
    </Row>
    <Row art="row" height={84} pad={[0, 14, 8, 24]} gap={10}>
      <Text name="txt_effect" grow={1} />
      <Text name="txt_effectNext" look="good" size={24} align="right" width={150} />
      <RoundButton name="btn_tip0" sign="help" scale={0.86} />
    </Row>
    <Demand art="influence" name="txt_friendship">
      影響力
    </Demand>
    <Demand art="charm" name="txt_charm">
      榮譽
    </Demand>
    <Demand art="signBond" name="txt_amount">
      結識的貴族
    </Demand>
    <Row height={96} gap={16} margin={[8, 0, 0, 0]}>
      <Button name="btn_tip1" look="paper" small width={160}>
        後裔資質
      </Button>
      <Spring />
      <Button name="btn_up" width={280}>
        晉封
      </Button>
    </Row>
  </Popup>
);

const Talent = ({ side, ...place }: { side: "now" | "next"; left: number; at?: Common["at"] }) => (
  <Column width={190} top={20} gap={8} {...place}>
    <Text name={`txt_quality_${side}`} look="onDark" color="#ffe08a" align="center" width={190} />
    {["basic", "book", "power"].map((fact) => (
      <Row gap={10} height={40} pad={[0, 0, 0, 24]}>
        <Loader name={`loader_${fact}_${side}`} width={38} height={38} />
        <Text name={`txt_${fact}_${side}`} look="number" size={24} width={110} />
      </Row>
    ))}
  </Column>
);

/** What children of a certain talent bring; beside it, the next better talent. */
export const talentTip = (
  <Component width={460} height={214} touchable={false} controllers={{ c1: ["both", "one"] }}>
    <Picture art="tooltip" cover />
    <Talent side="now" left={20} />
    <Picture art="arrowRight" left={206} top={88} width={40} height={40} at={{ c1: { show: "both" } }} />
    <Talent side="next" left={250} at={{ c1: { show: "both" } }} />
  </Component>
);

/** All who bear a title. */
export const BosomBeautyItem = (
  <Component width={702} height={470}>
    <Picture art="silkPanel" left={0} right={0} top={52} bottom={0} />
    <Row left={0} right={0} top={0} height={72} art="row" pad={[0, 14, 8, 16]} gap={12}>
      <Loader name="icon" width={60} height={60} />
      <Text name="title" look="heading" grow={1} />
      <RoundButton name="btn_tip" sign="help" scale={0.86} />
    </Row>
    <List
      name="list_item"
      item="BosomtItem"
      layout="flowAcross"
      columns={3}
      align="center"
      gap={[8, 44]}
      left={13}
      right={13}
      top={116}
      bottom={14}
      touchable={false}
    />
  </Component>
);

/** The titles from the highest down, with those who bear them. */
export const BosomBeautyDirectory = (
  <Popup title="封號名冊" width={746} height={960} gap={0} pad={[64, 22, 34, 22]}>
    <List name="list" item="BosomBeautyItem" scroll="vertical" selection="none" gap={14} grow={1} />
  </Popup>
);

/** Details about a confidant. */
export const Bosomdetails = (
  <Popup title="詳情" width={660} gap={16}>
    <Row gap={20}>
      <Vignette place="fanRoom" view={[-160, -330, 600, 1300]} holder="comp_figure" />
      <Column grow={1} gap={10}>
        <Text name="txt_name" look="heading" size={36} />
        <Reading name="txt_beauty">封號</Reading>
        <Reading name="txt_job">職業</Reading>
        <Reading name="txt_pupils">後裔</Reading>
        <Reading name="txt_earn">後裔收益</Reading>
      </Column>
    </Row>
    <Text name="txt_dec" look="song" wrap height={84} valign="top" />
  </Popup>
);
