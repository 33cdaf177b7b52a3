// biome-ignore-all format: a table reads best as a block
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { flag, number, numbers, TableBase, text } from "./TableBase";

const COMBO = 1439;
const [TARGET, POSITION, DIRECTION] = [1, 2, 3];

export class SkillCFG extends TableBase {
  ID = number(); Name = text(); Rank = number(); SkillNameImg = text(); Quality = number(); Lv = number();
  IsShow = flag(); Category = text(); Job = number(); NeedLv = number(); UseProficeiency = text();
  NeedProficiency = number(); AutoSkillID = text(); SuitID = text(); ShowLID = text(); FunId = text();
  FunPar = numbers(); FuncID = text(); BookID = text(); BookNum = text(); UpgradeID = number();
  NeedType = number(); NeedNum = number(); CDType = number(); CD = number(); CDPub = number();
  ReleaseType = text(); TargetRelation = numbers(); TargetType = numbers(); TargetSelect = text();
  MinDis = number(); MaxDis = number(); Shape = text(); Range = text(); Predict = number(); AtkType = text();
  AtkRateForRole = text(); AtkValForRole = text(); DmgRateForRole = text(); AtkRateForUnit = text();
  AtkValForUnit = text(); Icon = text(); Sort = number(); ShowType = text(); SkillResID = text();
  HitEffAutoRotate = text(); ZhanShiJing = text(); ZhanShiNu = text(); PreiewID = numbers(); Desc = text();
  EffDes = text(); SpeEffDes = text(); SpeEffDes1 = text(); UpgradeDes = text(); UseDelay = flag();
  DmgDelay = text(); NeedCheck = flag(); IsShock = flag(); IsWhack = flag(); DmgType = text();
  IsNeedTarget = flag(); IsNeedTarget1 = flag(); CanSpeedUp = flag(); IsAuto = flag(); NeedCross = text();
  Dialog = text(); DialogTime = text(); NoShortcutBar = text(); NotPush = flag(); PushCurrJob = flag();
  Offset = text(); XYZJ = flag();

  readonly predictNum = 0;
  readonly iconUrlMain = "";
  readonly webIconUrl = "";

  get iconUrl(): string { return `${PathConfig.image}skillIcon/${this.Icon}.png`; }
  get CDSeconds(): number { return this.CD / 1000; }
  get CDPubSeconds(): number { return this.CDPub / 1000; }
  get canOpen(): boolean { return this.isLvEnough; }
  get isLvEnough(): boolean { return this.NeedLv <= App.roleData.lvl; }

  get isSelectTarget(): boolean { return Number(this.TargetSelect) === TARGET; }
  get isSelectPosition(): boolean { return Number(this.TargetSelect) === POSITION; }
  get isSelectDirection(): boolean { return Number(this.TargetSelect) === DIRECTION; }
  get isSelfPositionSkill(): boolean { return this.MinDis === 0 && this.MaxDis === 0; }
  get isSelfSkill(): boolean { return this.isSelectTarget && this.TargetType[0] === 1 && this.TargetRelation[0] === 1; }
  get isDistanceSkill(): boolean { return (this.isSelectTarget || this.isSelectPosition) && this.MaxDis > 0; }
  get isLineSkill(): boolean { return [2, 4].includes(Number(this.Shape)); }
  get isReleaseAuto(): boolean { return Number(this.ReleaseType) === 2; }
  get isReleasePassive(): boolean { return Number(this.ReleaseType) === 3; }
  get isReleaseDelay(): boolean { return Number(this.ReleaseType) === 4; }
  get isReleaseActive(): boolean { return !this.isReleasePassive; }
  get isComboSkill(): boolean { return this.NeedType === COMBO; }
  get isAutoSkill(): boolean { return Number(this.AutoSkillID) > 0; }

  get nextLvCfg(): TableBase | null { return App.TableMgr.getTable("SkillCFG", this.UpgradeID); }
  get isMax(): boolean { return !this.nextLvCfg; }
  get suitCfg(): TableBase | null { return App.TableMgr.getTable("SuitCFG", this.SuitID); }
  get isSuitSkill(): boolean { return this.suitCfg !== null; }

  get allDes(): string {
    return [
      `技能冷卻:${this.CDSeconds ? `${this.CDSeconds}秒` : "無"}`,
      `技能效果:${this.EffDes || "無"}`,
      `特殊效果:${this.SpeEffDes || "無"}`,
    ].join("\n");
  }

  checkDistance(distance: number): boolean {
    return this.isSelfPositionSkill || (this.MinDis <= distance && distance <= this.MaxDis);
  }
}
