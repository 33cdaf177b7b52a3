import { Component, Loader, Picture, RoundButton, Text } from "../kit";

/** The title ribbon of every frame, with its help button. While an announcement runs, it takes the title's place. */
function ribbon(art: string) {
  return (
    <Component as="label" width={420} height={84} controllers={{ c_news: ["title", "news"] }}>
      <Picture art={art} cover />
      <Text
        name="title"
        look="title"
        align="center"
        left={70}
        right={70}
        top={6}
        bottom={16}
        at={{ c_news: { alpha: { news: 0 }, tween: 200 } }}
      />
      <Component name="comp_news" left={37} top={15} width={346} height={44} touchable={false} />
      <Loader name="titleIcon" left={70} right={70} top={6} bottom={16} touchable={false} />
      <RoundButton name="Btn_Tips" sign="help" right={6} top={11} visible={false} />
    </Component>
  );
}

export const title = ribbon("title");
export const titleNight = ribbon("titleNight");
