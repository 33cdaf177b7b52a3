import { screen } from "../../art/look";
import {
  Button,
  Desk,
  DropDown,
  Picture,
  Place,
  RedPoint,
  Row,
  Rows,
  Scene,
  SceneButton,
  Spring,
  Stack,
  Tabs,
  Text,
  UNDER_CHAT,
} from "../kit";

const edge = "50%";

/** The hall of weddings, and all children who have come of age. */
export default (
  <Place
    title="聯姻"
    tint="Plum"
    controllers={{ c_tab: ["waiting", "married", "single"], c_noData: ["list", "nobody"] }}
    // The scene hangs from the eave: low screens hide the couple's feet, not their faces.
    scene={<Scene name="wedding" stands={0} foot={screen.tall} />}
  >
    <SceneButton name="btn_detail" art="signTotal" title="總覽" left={10} top={112} />
    <SceneButton name="btn_rank" art="signRank" title="後裔榜" right={10} top={112} />
    <SceneButton name="btn_crossservice" art="signCross" title="跨服" right={10} top={242} />
    <Desk
      edge={edge}
      pad={[10, 24, UNDER_CHAT, 24]}
      head={
        <Tabs
          controller="c_tab"
          grow={1}
          tabs={{ btn_waiting: "待聯姻", btn_married: "已聯姻", btn_single: "單身" }}
        />
      }
      foot={[
        <Text look="onDarkSmall" width={52}>
          人數
        </Text>,
        <Text name="txt_num" look="number" size={26} width={50} />,
        <DropDown
          name="combox"
          width={170}
          choices={[
            { label: "按戰力", value: "1" },
            { label: "按時間", value: "2" },
          ]}
        />,
        <Spring />,
        <Stack width={230} height={92}>
          <Button name="btn_myservice" width={230}>
            提親
          </Button>
          <RedPoint name="img_news" />
        </Stack>,
      ]}
    >
      <Row flow="stack" grow={1}>
        <Rows item="marryItem" gap={4} cover at={{ c_noData: { show: "list" } }} />
        <Row cover center gap={16} touchable={false} at={{ c_noData: { show: "nobody" } }}>
          <Picture art="tie" alpha={0.8} />
          <Text look="onDarkSmall" width={380} wrap>
            後裔出師之後，便在此談婚論嫁。
          </Text>
        </Row>
      </Row>
    </Desk>
  </Place>
);
