import type { BagData } from "../items/BagData";

/** The box that spares the player the next dialog of its kind. */
export enum AlerShowAgainType {
  not_show = 0,
  /** Before read mail is deleted. */
  mail_show = 1,
}

export enum AlertButtons {
  two = 0,
  /** Only the one that confirms. */
  one = 1,
}

/** One request for a dialog. Its buttons keep their last words if there are none for them. */
export interface AlertData {
  str: string;
  title: string;
  /** The slider dialog tells the chosen count. */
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
  /** Of the dialog with two places for its text. */
  isLongText?: boolean;
}
