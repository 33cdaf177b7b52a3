import type { GameServer } from "./GameServer";

export const families = [..."趙錢孫李周吳鄭王馮陳沈韓楊朱秦許何呂施張陸顧謝柳白蘇葉程方石"];

/** Given names, by sex. */
export const given: Record<number, readonly string[]> = {
  1: ["文遠", "子安", "伯言", "景行", "懷瑾", "長風", "半城", "萬舟", "七郎", "守拙", "行知", "雲鶴", "千里"],
  2: ["清婉", "若蘭", "月華", "靜姝", "采薇", "小滿", "玉娘", "知秋", "流螢", "半夏", "青禾"],
};

/** `CAdorning.painting` of the heads that show a woman. */
export const womensHeads: ReadonlySet<string> = new Set([
  "player_2",
  "head_event_1",
  ...[2003, 2010, 2012, 2015, 2017, 2019, 2022, 2025, 2027, 2030, 2033, 2037].map((id) => `hero_${id}`),
  ...[3001, 3002, 3003, 3004, 3005, 3006].map((id) => `noble_${id}`),
]);

/** `CText` */
export const NAME_TAKEN = 401022;

export function nameIsTaken(server: GameServer, name: string): boolean {
  return [...server.roles.values(), ...server.neighbours].some((role) => role.name === name);
}

export function randomName(server: GameServer, sex: number): string {
  for (;;) {
    const name = server.pick(families) + server.pick(given[sex] ?? []);
    if (!nameIsTaken(server, name)) return name;
  }
}
