import { BagConsts } from "../../ui/items/BagConsts";

export const MineSoilType = { soil: 0, silver: 1, rock: 2, lava: 3, space: 4 } as const;

/** Ways to strike, as requests name them. */
export const DigMineDjType = { clean_screen: 154, hammer: 155, cannon: 156, bomb: 157 } as const;

/** The item that each thrown tool uses up. */
export const toolItems: Readonly<Record<number, number>> = {
  [DigMineDjType.hammer]: BagConsts.Mine_hammer,
  [DigMineDjType.cannon]: BagConsts.Mine_rocket,
  [DigMineDjType.bomb]: BagConsts.Mine_bomb,
};

/** Tiles in a row, and the size of each. */
export const DigMineConst = { columns: 6, grid_width: 110, grid_height: 110 } as const;
