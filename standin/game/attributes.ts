/** What a player gains and spends, with its keys in messages. */
export const attributes = {
  level: 1,
  moneySpeed: 2,
  mansionId: 3,
  silver: 1001,
  gold: 1002,
  knowledge: 1003,
  reputation: 1007,
} as const;

export type Attributes = Record<keyof typeof attributes, number>;
