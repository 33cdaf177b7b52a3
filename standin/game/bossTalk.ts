/** What neighbours shout while the town fights the giant. */
export const shouts = [
  "讓一讓，我家英雄助跑要三丈！",
  "它瞪我！它剛才瞪的是我！",
  "轉盤轉到三倍再出手，聽我的，我試過九次了。",
  "誰的頭盔掉了？左邊石縫裡，還挺新的。",
  "別敲額頭那塊「石」字，敲了它更生氣。",
  "一人一下，排好隊，石頭管夠。",
  "我的英雄說手麻了，要加工錢。",
  "它肩上那棵松樹長得真好，倒下時往右邊倒啊！",
] as const;

/** What a neighbour says who has struck the last blow. */
export const boasts = [
  "其實我只是來撿銅錢的，手滑了一下。",
  "諸位先打了一個時辰，我補了一下。功勞歸大家，銅錢歸我。",
  "讓它睡會兒吧。輕點走，別踩松樹。",
] as const;
