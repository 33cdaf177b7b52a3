import { PathConfig } from "../../core/text/PathConfig";
import { CBanquet } from "../../data/tables";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";

/** So many grounds for rows there are; every fifth kind begins anew. */
const GROUNDS = 5;

interface FeastRow {
  readonly loader_bg: Loader;
  readonly loader_name: Loader;
  readonly txt_person: TextField;
  readonly txt_renqi: TextField;
}

/** What rows tell of any feast. Nothing of one whose kind no table knows. */
export function showFeast(
  { loader_bg, loader_name, txt_person, txt_renqi }: FeastRow,
  kindId: number,
  guests: number,
  popularity: number,
  ground: "S_DT_fuyan" | "S_DT1_jilu",
): Readonly<CBanquet> | null {
  const kind = CBanquet.take(kindId);
  if (!kind) return null;
  loader_bg.url = `ui://Banquet/${ground}${kindId % GROUNDS || 1}`;
  loader_name.url = PathConfig.getBanquetName(kindId);
  txt_person.text = `${guests}/${kind.limit}`;
  txt_renqi.text = `${popularity}`;
  return kind;
}
