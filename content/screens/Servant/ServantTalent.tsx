import {
  Button,
  Column,
  Component,
  Cost,
  CostButton,
  Desk,
  List,
  Picture,
  Place,
  RichText,
  Row,
  Rows,
  Scene,
  Shape,
  Stack,
  Stand,
  Tabs,
  Text,
  Use,
} from "../kit";

const EDGE = "42%";

/** A talent, which grows with the stars, or a skill that they open. */
export const ServantTalentItem = (
  <Component width={702} height={116} controllers={{ ctr_state: ["talent", "locked", "upgrade", "top"] }}>
    <Picture art="row" cover />
    <Row cover pad={[0, 20, 8, 20]} gap={12}>
      <Stack width={96} height={100}>
        <Use name="comp_skill" item="ServantSkillItem" scale={0.8} left={0} top={-2} />
      </Stack>
      <Column grow={1} gap={4}>
        <Row height={36} gap={10}>
          <Text name="txt_name" look="heading" size={26} width={118} />
          <Text name="txt_lv" look="song" size={24} width={50} />
          <List
            name="list_star"
            item="UILibNew/xiaoxing"
            layout="row"
            gap={-6}
            width={152}
            height={35}
            selection="none"
            touchable={false}
          />
        </Row>
        <RichText name="txt_des" look="small" wrap={false} height={34} />
      </Column>
      <Stack width={196} height={74}>
        <Row cover justify="end" at={{ ctr_state: { show: "locked" } }}>
          <Text look="bad" align="right" width={200}>
            進階後解鎖
          </Text>
        </Row>
        <Row cover justify="end" at={{ ctr_state: { show: "top" } }}>
          <Text look="good" align="right" width={200}>
            已滿級
          </Text>
        </Row>
        <Row
          left={-110}
          right={0}
          top={0}
          height={74}
          justify="end"
          gap={8}
          at={{ ctr_state: { show: "upgrade" } }}
        >
          <Cost name="cost" plain />
          <Button name="btn_up" look="jade" small width={110}>
            升級
          </Button>
        </Row>
      </Stack>
    </Row>
  </Component>
);

const ROW = 122;
const STAR = 64;

/** One star of the sky, and what it adds to the strength of a hero. */
export const talentStar = (
  <Component width={STAR} height={84} controllers={{ ctr_lit: ["dark", "lit"] }}>
    <Picture art="skyStar" left={6} top={4} width={52} height={52} at={{ ctr_lit: { show: "dark" } }} />
    <Picture art="skyStarLit" left={-14} top={-16} width={92} height={92} at={{ ctr_lit: { show: "lit" } }} />
    <Text
      name="title"
      look="number"
      size={22}
      color="#8fa6d8"
      align="center"
      left={-8}
      right={-8}
      top={56}
      height={28}
      at={{ ctr_lit: { color: { lit: "#ffe9a0" } } }}
    />
  </Component>
);

/** Heights of the stars, as shares of the room below a hero's only talent. */
const river = [0.86, 0.5, 0.72, 0.3, 0.56, 0.1, 0.4, 0.02, 0.34, 0];

const sky = (
  <Component name="comp_sky" cover touchable={false}>
    <Picture art="nightSky" left={0} right={0} top={ROW} bottom={0} />
    {river.slice(1).map((_, i) => (
      <Shape name={`thread_${i + 1}`} fill="#8fa6ff" fillAlpha={0.5} left={0} top={0} width={60} height={2} />
    ))}
    {river.map((y, i) => (
      <Use
        name={`star_${i}`}
        item="talentStar"
        left={14 + i * 68}
        top={`${Math.round(y * 100)}% ${Math.round(ROW + 14 - y * (ROW + 104))}`}
      />
    ))}
  </Component>
);

interface BonusProps {
  star: string;
  percent: string;
  earn: string;
  good?: boolean;
}

/** What a star gives. */
const Bonus = ({ star, percent, earn, good }: BonusProps) => (
  <Row grow={1} gap={12}>
    <Stack width={62} height={60}>
      <Picture art="star" width={62} height={60} />
      <Text name={star} look="number" size={26} align="center" left={0} right={0} top={16} height={34} />
    </Stack>
    <Column grow={1} gap={0}>
      {[
        ["戰力加成", percent],
        ["戰力", earn],
      ].map(([label = "", name = ""]) => (
        <Row gap={8} height={36}>
          <Text look="small" width={92}>
            {label}
          </Text>
          <Text name={name} look={good ? "good" : "song"} grow={1} />
        </Row>
      ))}
    </Column>
  </Row>
);

/** The pavilion at night, where stars raise a hero's talents. */
export default (
  <Place
    title="天賦"
    controllers={{ ctr_tab: ["talents", "skills"], ctr_star: ["next", "top"] }}
    scene={[<Scene name="moonGateAtNight" stands={EDGE} foot={640} />, <Stand stands={EDGE} soles={-250} />]}
  >
    <Use name="comp_pennant" item="heroPennant" left={16} top={84} />
    <Desk
      edge={EDGE}
      gap={8}
      head={
        <Row
          grow={1}
          height={79}
          margin={[-9, 130, 0, 130]}
          art="plaque"
          pad={[0, 30, 10, 30]}
          center
          gap={14}
        >
          <Use name="comp_stars" item="heroStars" />
          <Text name="txt_star" look="number" size={36} color="#ffdf7a" width={70}>
            X0
          </Text>
        </Row>
      }
      foot={[
        <Row grow={1} />,
        <CostButton name="btn_refine" width={292}>
          進階
        </CostButton>,
      ]}
    >
      <Row name="group_bonus" height={104} art="row" pad={[0, 20, 8, 26]} gap={14}>
        <Bonus star="txt_now" percent="txt_percent" earn="txt_earn" />
        <Picture art="arrowRight" width={44} height={44} />
        <Stack grow={1} height={84}>
          <Row cover at={{ ctr_star: { show: "next" } }}>
            <Bonus star="txt_next" percent="txt_nextPercent" earn="txt_nextEarn" good />
          </Row>
          <Text look="good" size={30} align="center" cover at={{ ctr_star: { show: "top" } }}>
            已滿星
          </Text>
        </Stack>
      </Row>
      <Tabs controller="ctr_tab" tabs={{ btn_talents: "天賦", btn_skills: "天賦技能" }} width={360} />
      <Stack grow={1}>
        {sky}
        <Rows name="list_talent" item="ServantTalentItem" cover />
      </Stack>
    </Desk>
  </Place>
);
