import { screen } from "../../art/look";
import { ClosingHint, Column, Component, Loader, Picture, Popup, Row, Text, Use } from "../kit";

const comes = (target: string, at: number, by: number) => [
  { at: 0, target, what: "alpha" as const, to: 0 },
  { at, target, what: "alpha" as const, to: 1, duration: 160 },
  {
    at,
    target,
    what: "place" as const,
    from: [0, by] as [number, number],
    to: [0, 0] as [number, number],
    relative: true,
    duration: 360,
    ease: "backOut" as const,
  },
];

const Gold = () => (
  <Row height={56} gap={8} justify="center">
    <Loader name="loader_gold" width={52} height={52} />
    <Text name="txt_value" look="number" size={38} color="#ffdf7a" fit="both">
      +20
    </Text>
  </Row>
);

/** One of the best players before the gilded screen, and the reward for bowing to them. */
export const RankWorship = (
  <Component panel="screen" width={screen.width} height={screen.height} opaque clip>
    <Component
      name="comp_base"
      left={0}
      top={0}
      width={screen.width}
      height={screen.height}
      pivot={[0.5, 0.5]}
      transitions={{
        t0: {
          steps: [
            ...comes("comp_figure", 0, 50),
            ...comes("group_saying", 180, -50),
            ...comes("group_plate", 260, 80),
          ],
        },
      }}
    >
      <Loader name="loader_BG" left={-225} top={-190} width={1200} height={2598} touchable={false} />
      <Picture art="footShade" left={215} top={874} width={320} height={50} />
      <Component name="comp_figure" left={75} top={270} width={600} height={630} touchable={false} />
      <Row
        name="group_saying"
        left={75}
        top={110}
        width={600}
        height={84}
        art="card"
        center
        pad={[0, 30, 6, 30]}
      >
        <Text name="txt_des" look="song" size={30} align="center" grow={1} />
      </Row>
      <Column
        name="group_plate"
        left={65}
        top={940}
        width={620}
        height={264}
        art="plaque"
        pad={[30, 40, 36, 40]}
        gap={2}
      >
        <Text name="txt_rankName" look="songDark" size={28} color="#ffdf7a" align="center" />
        <Text name="txt_playName" look="title" align="center" height={58} />
        <Row height={40} gap={4}>
          <Text name="txt_area" look="onDarkSmall" align="right" width={236} />
          <Use name="titleCom" item="UILibNew/titleLine" />
        </Row>
        <Gold />
      </Column>
    </Component>
    <ClosingHint bottom="4%" />
  </Component>
);

/** The best guild, to which the player has bowed. */
export const RankGangWorship = (
  <Popup title="公會榜" width={560} gap={10} align="center">
    <Loader name="loader_flag" width={220} height={220} />
    <Text name="txt_name" look="heading" size={38} align="center" width={460} />
    <Text name="txt_area" look="small" align="center" width={460} />
    <Row width={300} art="plaque" height={92} center pad={[0, 20, 14, 20]}>
      <Gold />
    </Row>
  </Popup>
);
