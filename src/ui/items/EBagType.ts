/** `CItem.type`. */
export enum EBagType {
  BOX_ITEM = 1,
  /** Makes a hero or a confidant stronger. */
  UP_ITEM,
  COLLECT_ITEM,
  CHIP_ITEM,
  FUN_ITEM,
  CARD_ITEM,
}
