import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { listsIn, pairIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CAdorning, CIdentityGrade, CIdentitySkin, CSystemOpen } from "../../data/tables";
import { gradePreview, type PreviewRow } from "./gradePreview";

type SkinRow = Readonly<CIdentitySkin>;
type Adorning = Readonly<CAdorning>;

const FASHION = 3;
const HEAD = 1;
const HERO_HEAD = 1;
const CONFIDANT_HEAD = 2;
const BOUGHT_HEADS = [3, 4];

/** What the profile screens ask of the player's role. */
export abstract class RoleProfile extends BaseModel {
  abstract fashionSkinList: number[];
  abstract adorningIdArr: number[];

  /** One skin of each fashion, the owned ones first. */
  get fashionSkinVoArr(): SkinRow[] {
    const owned = this.fashionSkinList;
    const byGroup = new Map<number, SkinRow>();
    for (const row of rowsOf(CIdentitySkin)) {
      if (row.type === FASHION && !byGroup.has(row.skin_group)) byGroup.set(row.skin_group, row);
    }
    for (const id of owned) {
      const row = CIdentitySkin.take(id);
      if (row && byGroup.has(row.skin_group)) byGroup.set(row.skin_group, row);
    }
    const isOwned = ({ id }: SkinRow) => Number(owned.includes(id));
    return [...byGroup.values()].sort((a, b) => isOwned(b) - isOwned(a) || a.id - b.id);
  }

  /** What a level brings. */
  getRolePreviewInfo(level: number): PreviewRow[] {
    return previewOf(level, false);
  }

  /** What a level brings, next to the values of the level before. */
  getRolePreviewInfo2(level: number): PreviewRow[] {
    return previewOf(level, true);
  }

  /** The names of the features that open at a level. */
  getUnlockInfo(level: number): string[] {
    return rowsOf(CSystemOpen)
      .filter(({ id_display, condition }) => Number(id_display) === 1 && listsIn(condition)[0]?.[1] === level)
      .map(({ systemName }) => systemName);
  }

  /** The adornments of a type by their kinds, each in the order of the screen. */
  getDecorateCfg(type: number): Adorning[][] {
    const kinds: Record<number, Adorning[]> = {};
    for (const row of rowsOf(CAdorning)) {
      if (row.type !== type) continue;
      kinds[row.sub_type] ??= [];
      kinds[row.sub_type]?.push(row);
    }
    return Object.values(kinds).map((rows) => rows.sort((a, b) => this.sortDecorate(a, b)));
  }

  /** What the player can wear comes first. */
  sortDecorate(a: Adorning, b: Adorning): number {
    return Number(this.canWear(b)) - Number(this.canWear(a));
  }

  canWear({ id, type, sub_type, condition }: Adorning): boolean {
    if (type !== HEAD || BOUGHT_HEADS.includes(sub_type)) return this.adorningIdArr.includes(id);
    const [, personId] = pairIn(condition);
    if (sub_type === HERO_HEAD) return !!App.ServantUtil.getSetvantInfo(personId)?.isAct;
    if (sub_type === CONFIDANT_HEAD) return !!App.BosomUtils.getBosomInfo(personId)?.isAct;
    return false;
  }
}

function previewOf(level: number, compares: boolean): PreviewRow[] {
  const grade = CIdentityGrade.take(level);
  return grade ? gradePreview(grade, CIdentityGrade.take(level - 1), compares) : [];
}
