import { PathConfig } from "../../core/text/PathConfig";
import { CBanquet } from "../../data/tables";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";

/** The backgrounds of rows begin again with every fifth kind. */
const GROUNDS = 5;

interface FeastRow {
  readonly loader_bg: Loader;
  readonly loader_name: Loader;
  readonly txt_person: TextField;
  readonly txt_renqi: TextField;
}

/** Fills in what rows tell of any feast, and returns its kind; null, with nothing filled in, if no table knows it. */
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
