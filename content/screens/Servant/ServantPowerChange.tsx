import { Component, Picture, Row, Text } from "../kit";

/** A hero's power, which counts up; the difference rises out of it. */
export default (
  <Component
    width={440}
    height={150}
    touchable={false}
    transitions={{
      gain: {
        steps: [
          {
            at: 0,
            target: "txt_change",
            what: "place",
            from: [0, 34],
            to: [0, 0],
            relative: true,
            duration: 320,
            ease: "backOut",
          },
          {
            at: 0,
            target: "txt_change",
            what: "scale",
            from: [0.6, 0.6],
            to: [1, 1],
            duration: 320,
            ease: "backOut",
          },
        ],
      },
    }}
  >
    <Text
      name="txt_change"
      look="number"
      size={40}
      color="#a8e58c"
      align="center"
      left={90}
      top={0}
      width={260}
      height={54}
      pivot={[0.5, 0.5]}
    />
    <Row left={0} right={0} bottom={0} height={88} art="plaque" center gap={12} pad={[0, 0, 10, 0]}>
      <Picture art="power" width={48} height={48} />
      <Text look="onDarkSmall" fit="both">
        戰力
      </Text>
      <Text name="txt_power" look="number" size={40} color="#ffdf7a" align="center" width={190} />
    </Row>
  </Component>
);
