import type { BagData } from "../items/BagData";

/** Whether a dialog has a box to tick that spares the player the next one of its kind. */
export enum AlerShowAgainType {
  not_show = 0,
  /** The dialog before read mail is deleted. */
  mail_show = 1,
}

export enum AlertButtons {
  two = 0,
  /** Only the one that confirms. */
  one = 1,
}

/** A request for a dialog. A button without a new text keeps its last one. */
export interface AlertData {
  str: string;
  title: string;
  /** The slider dialog passes on the chosen count. */
  callConfirm: ((count?: number) => void) | null;
  callCancel: (() => void) | null;
  /** Texts that begin with "ui://" are icons. */
  confirmStr: string;
  cancleStr: string;
  type: AlertButtons;
  awardList: readonly BagData[];
  showAgainType: AlerShowAgainType;
  modal: boolean;
  /** What confirming costs. */
  cost?: { itemId: number; count: number };
  /** Where a dialog has two places for its text: whether to use the one for longer texts. */
  isLongText?: boolean;
}
