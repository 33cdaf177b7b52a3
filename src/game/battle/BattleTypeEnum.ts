/** What a battle is about. */
export enum BattleTypeEnum {
  /** For a house. */
  qiao_qian = 0,
  /** A fight of the business war. */
  shang_zhan = 1,
}

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    BATTLE_END: [battleType: BattleTypeEnum, isRepeat: boolean];
  }
}
