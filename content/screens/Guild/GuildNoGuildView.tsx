import { height, width } from "../../art/places/guildSquare";
import { Component, Entrance, inScene, Loader, Place, RoundButton, Row, Text } from "../kit";

/** For players without a guild: houses to found one, to look for one, or to go where everybody is welcome. */
export default (
  <Place
    title="公會"
    tint="Dusk"
    scene={
      <Component name="comp_square" cover>
        <Loader
          art="resource/assets/image/place/guildSquare.jpg"
          {...inScene(0, 0, width, height)}
          touchable={false}
        />
        <Component name="comp_people" {...inScene(0, 0, width, height)} touchable={false} />
        <Entrance name="btn_rank" title="公會列表" sign="Notice" x={375} y={746} wide={260} high={300} />
        <Entrance name="btn_create" title="創建公會" sign="Work" x={160} y={998} wide={290} high={310} />
        <Entrance name="btn_random" title="隨機加入" sign="Members" x={594} y={998} wide={280} high={360} />
      </Component>
    }
  >
    <Row left={60} right={60} top={112} height={96} art="plaque" pad={[0, 34, 12, 34]}>
      <Text name="txt_help" look="onDark" size={24} align="center" wrap grow={1} />
    </Row>
    <RoundButton name="btn_back" sign="back" left={20} bottom={152} />
  </Place>
);
