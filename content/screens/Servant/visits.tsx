import {
  Button,
  Column,
  Component,
  List,
  Loader,
  Nobody,
  Picture,
  Popup,
  Reading,
  Row,
  Spring,
  Stack,
  Tab,
  Tabs,
  Text,
  Use,
  Vignette,
} from "../kit";
import { PetFacts } from "../kit/pets";

/** Another player's hero, and what they can do. */
export const ServantVisitDetail = (
  <Popup
    title="英雄"
    width={680}
    gap={12}
    pad={[64, 40, 34, 40]}
    controllers={{ ctr_page: ["main", "sideline", "skins"] }}
  >
    <Row gap={22}>
      <Vignette place="moonGate" view={[-118, -318, 500, 1083]} holder="comp_hero" height={312} />
      <Column grow={1} gap={8}>
        <Row gap={10}>
          <Text name="txt_name" look="heading" size={34} grow={1}>
            謝蘭亭
          </Text>
          <Loader name="loader_quality" fit="none" width={76} height={34} />
        </Row>
        <Use name="comp_stars" item="heroStars" />
        <Reading name="txt_level">等級</Reading>
        <Reading name="txt_job">職業</Reading>
        <Reading name="txt_power">戰力</Reading>
      </Column>
    </Row>
    <Row gap={4} height={62} margin={[0, 0, -18, 0]}>
      <Tab name="btn_main" controller="ctr_page" index={0} height={58}>
        技能
      </Tab>
      <Tab name="btn_sideline" controller="ctr_page" index={1} height={58}>
        副業
      </Tab>
      <Tab name="btn_skins" controller="ctr_page" index={2} height={58}>
        時裝技
      </Tab>
    </Row>
    <Stack height={222}>
      <Picture art="insetDark" cover />
      <List
        name="list_skill"
        item="ServantSkillItem"
        layout="row"
        virtual
        scroll="horizontal"
        selection="single"
        gap={26}
        left={16}
        right={16}
        top={4}
        height={132}
      />
      <Row left={8} right={8} top={136} height={78} art="row" pad={[0, 24, 8, 24]} gap={14}>
        <Text name="txt_lv" look="heading" size={26} width={90} />
        <Text name="txt_value" look="body" size={24} grow={1} />
      </Row>
    </Stack>
    <Row justify="center" height={66}>
      <Button name="btn_other" look="jade" small width={200}>
        猛獸與羈絆
      </Button>
    </Row>
  </Popup>
);

const pages = ["pet", "bonds", "about"];

/** What makes another player's hero stronger: the beast that they lead, and who is close to them. */
export const ServantOtherInfoView = (
  <Popup
    title="羈絆"
    width={680}
    gap={0}
    pad={[66, 48, 44, 48]}
    controllers={{ ctr_page: pages, ctr_pet: ["none", "one"] }}
  >
    <Tabs controller="ctr_page" tabs={{ btn_pet: "猛獸", btn_bonds: "貴族", btn_about: "說明" }} />
    <Stack height={486} margin={[12, 0, 0, 0]}>
      <Column cover at={{ ctr_page: { show: "pet" } }}>
        <Spring />
        <Component name="comp_beast" height={300} at={{ ctr_pet: { show: "one" } }}>
          <PetFacts />
        </Component>
        <Spring />
      </Column>
      <Stack cover at={{ ctr_page: { show: "pet" } }}>
        <Nobody art="lostPet" at={{ ctr_pet: { show: "none" } }}>
          暫無猛獸
        </Nobody>
      </Stack>
      <Use name="comp_love" item="ServantLove" left={16} top={10} at={{ ctr_page: { show: "bonds" } }} />
      <Column cover justify="center" gap={26} pad={[0, 20]} at={{ ctr_page: { show: "about" } }}>
        <Text wrap height={110} valign="top" lineSpacing={10}>
          英雄攜猛獸同行，戰力便多一分。猛獸的技能若合英雄之職業，加成更高。
        </Text>
        <Text wrap height={110} valign="top" lineSpacing={10}>
          與英雄心意相通的貴族，結識之後會助其一臂之力。交情越深，助力越大。
        </Text>
      </Column>
    </Stack>
  </Popup>
);
