import { numbersIn } from "../../data/lists";
import {
  CBeautyEarnSkill,
  CChapterMap,
  CGuest,
  CPartyflag,
  CPupilShow,
  CSkillGift,
  CSystemOpen,
} from "../../data/tables";
import type { HashKey } from "../collections/Hash";
import { Log } from "../Log";

const RES_PREFIX = "resource/assets/";
const image = `${RES_PREFIX}image/`;

/** The addresses of assets; "*" stands for the name or number. The spellings are those of the assets. */
const addresses = {
  getAbsoluteUrl: `${RES_PREFIX}*`,
  getEffectUrl: `${RES_PREFIX}effect/*`,
  getAudionRes: `${RES_PREFIX}audio/sound/*.mp3`,
  getAudionDialogueRes: `${RES_PREFIX}audio/dialogue/*.mp3`,
  getAudionBGRes: `${RES_PREFIX}audio/bgm/*.mp3`,
  getHeadIconUrl: `${image}headIcon/*.png`,
  getServntHeadIcon: `${image}headIcon/servant/*.png`,
  getWifeHeadIcon: `${image}headIcon/wife/*.png`,
  getHeadIcon: `${image}head/*.png`,
  getHaltIcon: `${image}half/*.png`,
  getFullIcon: `${image}full/*.png`,
  getDinerIcon: `${image}diner/*.png`,
  getItemIconUrl: `${image}itemIcon/*.png`,
  getTitleUrl: `${image}title/*.png`,
  getBuildIconUrl: `${image}build/*.png`,
  /** What lies and stands on the map, by its short name: "B_101001", "road_3", "buff_in". */
  getMapPictureUrl: `${RES_PREFIX}map/*.png`,
  getBuildProductIconUrl: `${image}build/product/*.png`,
  getBuildBgUrl: `${image}build/bg/*.png`,
  getSystemOpenIconUrl: `${image}SystemOpen/*.png`,
  getQizhi: `${image}bg/LD_qizhi/*.png`,
  heroUpKuangBg: `${image}servant/kuang/YX_PZ_Up_*.png`,
  getNpcSkin: `${image}npc/*.png`,
  getGuildJobBgUrl: `${image}guild/*.png`,
  getBosomIcon: `${image}bosom/smallIcon/bosom_*.png`,
  getBosomQuality: `${image}bosom/kuang/ZJ_PZK_*.png`,
  getRankFirstKuang: `${image}rank/kuang/P_paihangbang_k_*.png`,
  FuncIconUrl: `${image}funcIcon/*.png`,
  getServantType: "ui://UILibNew/GYZY_ZC_*",
  marryType: "ui://UILibNew/GYZY_BY_job_*",
  buildType: "ui://Build/LD_tubiao*",
  getTypeQuatilyBg: "ui://UILibNew/MK_qye_*",
  getCircleQuatilyBg: "ui://UILib/lib_cirle_bg*",
  getKapai_A: "ui://UILibNew/XC_kapai_a_*",
  getKapai_B: "ui://UILibNew/XC_kapai_b_*",
  getKapai_C: "ui://UILibNew/XC_kapai_c_*",
  getItemQuatilyBg: "ui://UILibNew/GYZY_DJK2_*",
  getHeadBgByQuatily: "ui://UILibNew/touxiang_*",
  getPupilType: "ui://UILibNew/HY__diban_pinzhi__00*",
  getPupilTeachTypeBg: "ui://Pupil/HY_diban_shenzao_000*",
  getPupilTeachTypeBg2: "ui://Pupil/HY_huizhang_000*",
  getBanquetName: "ui://Banquet/S_SY_mingcheng*",
  getBookUrl: "ui://Pupil/book_*",
  getGuildPostionIcon: "ui://Guild/postion_*",
  btnBigImgFont: "ui://UILibNew/*",
} as const;

type Builders = { [Name in keyof typeof addresses]: (name: string | number) => string };

const builders = Object.fromEntries(
  Object.entries(addresses).map(([name, address]) => {
    const [before, after] = address.split("*");
    return [name, (asset: string | number) => `${before}${asset}${after}`];
  }),
) as Builders;

/** The growth of a descendant who has graduated. */
const GRADUATE = 10001;
const MAN = 1;

/** Where each asset lies: `PathConfig.getItemIconUrl(1001)`. */
export const PathConfig = {
  image,
  /** Skeletal figures. */
  spine: `${RES_PREFIX}spine/`,
  RES_SUFFIX_JPG: ".jpg",
  ...builders,

  getBigBGUrl: (name: string | number, suffix = ".png") => `${image}bigBg/${name}${suffix}`,
  getBigMapBGUrl: (name: string | number, suffix = ".png") => `${image}bigBg/map/${name}${suffix}`,
  getJobType: (job: number, kind = 1) => (kind === 1 ? `ui://UILib/normal_type${job}` : ""),

  // The picture that a table row names; empty without a row.
  getServantCellIcon: (id: HashKey) => picture("servant/cell", CGuest.take(id)?.head),
  getBosomSkillIcon: (id: HashKey) => picture("skillIcon", CBeautyEarnSkill.take(id)?.icon),
  getPassCityIcon: (id: HashKey) => picture("passCity/bigIcon", CChapterMap.take(id)?.city_icon),
  getFuncIcon: (id: HashKey) => picture("funcIcon", CSystemOpen.take(id)?.entrance),
  getJumpIcon: (id: HashKey) => picture("jumpIcon", CSystemOpen.take(id)?.jump_icon),
  getGuildFlagSkin: (id: HashKey) => picture("guild", CPartyflag.take(id)?.exp),
  getGuildFlagIcon: (id: HashKey) => picture("guild", CPartyflag.take(id)?.exp),
  getSkillIcon(id: HashKey): string {
    const row = CSkillGift.take(id);
    if (!row) Log.error("===技能id===有问题");
    return picture("skillIcon", row?.icon);
  },

  /**
   * The figure of a descendant. A cell may name two pictures, "a,b": the first is for men who have graduated and for
   * younger twins of one sex, the second for everyone else.
   */
  getPupilRoleImage(showId: HashKey, growth = 0, sex = 0, partnerSex = 0): string | null {
    const row = CPupilShow.take(showId);
    if (!row) return null;
    const [first = "", second] = pupilLook(row, growth).split(",");
    if (second === undefined) return first;
    const takesFirst = growth === GRADUATE ? sex === MAN : sex !== 0 && sex === partnerSex;
    return takesFirst ? first : second;
  },
};

function pupilLook(row: InstanceType<typeof CPupilShow>, growth: number): string {
  if (growth === GRADUATE) return row.graduatePainting === "0" ? row.youthPainting : row.graduatePainting;
  const [juvenile = 0, youth = 0] = numbersIn(row.changePoint);
  if (growth < juvenile) return row.painting;
  return growth < youth ? row.juvenilePainting : row.youthPainting;
}

function picture(folder: string, name: string | number | undefined): string {
  return name === undefined ? "" : `${image}${folder}/${name}.png`;
}
