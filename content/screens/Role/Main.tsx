import {
  Button,
  type Children,
  Column,
  Component,
  Desk,
  Loader,
  Mark,
  Picture,
  Place,
  Row,
  Scene,
  SceneButton,
  Spring,
  Stack,
  Stand,
  Text,
} from "../kit";
import { NamePlate, WornTitle } from "../kit/profile";

const DESK = 348;

interface FieldProps {
  name: string;
  label: string;
  art?: string;
  /** Drawn over the picture. */
  children?: Children;
}

/** A fact about the player, as a button that leads to more of it. */
const Fact = ({ name, label, art, children }: FieldProps) => (
  <Component as="button" name={name} grow={1} height={112}>
    <Picture art="insetDark" cover />
    <Loader name="icon" art={art} left={12} top={16} width={78} height={78} />
    {children}
    <Text look="onDarkSmall" left={98} right={8} top={22} height={28}>
      {label}
    </Text>
    <Text name="title" look="number" size={30} color="#ffdf7a" left={98} right={8} top={52} height={40} />
  </Component>
);

/** The player in the robing room, before a painting that looks like them. */
export default (
  <Place
    title="身份"
    controllers={{ c1: ["profile", "figure"] }}
    scene={[<Scene name="robing" above={DESK} foot={DESK} />, <Stand above={DESK} soles={40} />]}
  >
    <Component name="btn_body" left={0} right={0} top={95} bottom={0} opaque />
    <Stack cover at={{ c1: { show: "profile" } }}>
      <WornTitle left={255} top={110} />
      <Column left={10} top={112} gap={8}>
        <SceneButton name="btn_preview" art="gradesAhead" title="預覽" />
        <SceneButton name="btn_pos" art="homeTown" title="籍貫" />
      </Column>
      <Desk
        height={DESK}
        pad={[66, 24, 0, 24]}
        foot={[
          <Spring />,
          <Stack width={200} height={98}>
            <Button name="btn_decorate" look="paper" cover>
              裝飾
            </Button>
          </Stack>,
          <Stack width={250} height={98}>
            <Button name="btn_skin" cover>
              時裝
            </Button>
          </Stack>,
        ]}
      >
        <Row gap={10} height={112}>
          <Fact name="btn_lvl" label="身份" art="gradeSeal">
            <Text
              name="txt_lvl"
              look="number"
              size={26}
              align="center"
              left={26}
              top={36}
              width={50}
              height={38}
            />
          </Fact>
          <Fact name="btn_vip" label="貴賓" art="vipCrown" />
          <Fact name="btn_reward" label="每日獎勵" />
        </Row>
      </Desk>
      <NamePlate bottom={DESK - 52} act={<Mark name="btn_rename" sign="Name" />} copy="btn_copy" />
    </Stack>
  </Place>
);
