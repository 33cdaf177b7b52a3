import { confidants } from "./confidants";
import { change, type Sketch } from "./describe";
import { heroes } from "./heroes";

const worn = (by: Sketch | undefined, dress: Partial<Sketch>): Sketch => {
  if (!by) throw new Error(`Nobody wears the dress of ${Object.values(dress).join(", ")}`);
  return change(by, dress);
};

/** New clothes of heroes and confidants, by the names of the fashions. */
export const fashions: Record<string, Sketch> = {
  巧手新裝: worn(heroes.artisan.魯巧兒, {
    robe: "sky",
    trim: "cinnabar",
    hat: "cinnabar",
    dress: "apron",
    sleeve: "rolled",
  }),
  遠洋船長: worn(heroes.merchant.沈萬舟, {
    robe: "jade",
    trim: "silver",
    cape: "snow",
    headdress: "outlawScarf",
    hat: "gold",
    weave: "wave",
  }),
  踏雪尋梅: worn(heroes.fighter.顧長風, {
    dress: "coat",
    robe: "moon",
    trim: "cinnabar",
    cape: "fur",
    headdress: "strawHat",
    weave: "blossom",
  }),
  煙雨江南: worn(confidants.林婉清, {
    robe: "celadon",
    trim: "moon",
    lead: "parasol",
    near: "belt",
    weave: "wave",
  }),
  天青雨過: worn(confidants.沈青瓷, {
    headdress: "brushKnot",
    robe: "sky",
    trim: "moon",
    under: "celadon",
    dress: "gown",
    wears: ["shawl"],
  }),
  月下霓裳: worn(confidants.葉知秋, {
    headdress: "tallCrown",
    band: "silver",
    robe: "midnight",
    trim: "silver",
    under: "lilac",
    lead: "featherFan",
    near: "greeting",
  }),
  山茶初綻: worn(confidants.蘇雲袖, {
    headdress: "loops",
    jewel: "cinnabar",
    robe: "rose",
    trim: "cinnabar",
    under: "moon",
    belt: "leaf",
    dress: "gown",
    sleeve: "wide",
    weave: "blossom",
    wears: ["shawl"],
    near: "greeting",
  }),
  金縷百蝶: worn(confidants.趙錦書, {
    jewel: "gold",
    robe: "ebony",
    trim: "gold",
    under: "wine",
    belt: "gold",
    weave: "cloud",
    wears: ["pendant", "shawl"],
    lead: "pearls",
    near: "belly",
  }),
  寒梅映雪: worn(confidants.秦暮雪, {
    headdress: "peonyBun",
    jewel: "cinnabar",
    robe: "snow",
    trim: "cinnabar",
    under: "wine",
    dress: "gown",
    sleeve: "wide",
    cape: "wine",
    burden: undefined,
    lead: "lantern",
    near: "breast",
  }),
  乘風破浪: worn(confidants.江亦川, {
    headdress: "claspedTail",
    band: "silver",
    robe: "indigo",
    trim: "silver",
    under: "paper",
    belt: "cinnabar",
    dress: "coat",
    cape: "snow",
    weave: "wave",
    lead: "armillary",
    near: "hip",
  }),
  金鵰王子: worn(confidants.賀蘭歌, {
    headdress: "crest",
    band: "gold",
    robe: "cinnabar",
    trim: "gold",
    cape: "fur",
    dress: "armour",
    lead: "bow",
    near: "belt",
  }),
};
