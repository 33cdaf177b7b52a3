// The places of full screens, by the name of their picture.
import { atHour, forenoon, lamplight, moonlight } from "../hour";
import { type Ramp, ramps } from "../look";
import type { Picture } from "../pictures/Picture";
import { cut, type Sheets, sheet } from "../pictures/sheet";
import * as gate from "./arrival";
import * as wayUp from "./ascent";
import * as assembly from "./assemblyHall";
import { boatman, boatmanSize } from "./boatman";
import * as site from "./buildingSite";
import { canyon } from "./canyon";
import { chessBoard } from "./chessBoard";
import { H, W } from "./common";
import { courts } from "./courts";
import { crossroads, crossroadsSize } from "./crossroads";
import * as townGate from "./drumTower";
import { evening } from "./evening";
import * as offers from "./fair";
import * as giftTerrace from "./fairStage";
import * as fame from "./fameGate";
import * as yard from "./feast";
import { forest } from "./forest";
import { founder } from "./founder";
import { gallery } from "./gallery";
import { glacier } from "./glacier";
import { goldYard } from "./goldYard";
import * as house from "./guildHouse";
import { guildSquare } from "./guildSquare";
import { guildYard } from "./guildYard";
import { harbour, harbourCrates, harbourShip } from "./harbour";
import * as homes from "./homes";
import { inspectedTown, townHouse, visitCard } from "./inspectedTown";
import { jail } from "./jail";
import { cageBack, cageFront } from "./jailThings";
import { journey } from "./journey";
import { fanRoom } from "./lakeHouse";
import { landfall } from "./landfall";
import * as late from "./lateFair";
import * as market from "./marketHall";
import { marketSquare } from "./marketSquare";
import * as shop from "./merchantHall";
import * as gateOfHonour from "./merit";
import { mineMouth } from "./mineMouth";
import * as mine from "./mineShaft";
import * as moneyHouse from "./moneyHouse";
import * as moonBridge from "./moonBridge";
import { moonGate, moonGateAtNight } from "./moonGate";
import * as outings from "./outings";
import { gardenHeight, petGarden, seasons } from "./petGarden";
import { prints } from "./prints";
import * as cell from "./prisonCell";
import { proclamation } from "./proclamation";
import * as race from "./regatta";
import { riverOuting } from "./riverOuting";
import { robing } from "./robing";
import { nursery, teaRoom } from "./roundRoom";
import { ruin } from "./ruin";
import * as gateOfRuin from "./ruinGate";
import { senateHall } from "./senateHall";
import { senateSeat } from "./senateSeat";
import { silkWall } from "./silkHouse";
import { snowGate } from "./snowGate";
import { steward } from "./steward";
import * as storeroom from "./storeroom";
import { study } from "./study";
import { suburb, suburbHouse } from "./suburb";
import * as bank from "./sundial";
import * as talk from "./talkStage";
import * as tally from "./tallyWall";
import * as tea from "./teaHouse";
import { terrace } from "./terrace";
import * as theatre from "./theatreBox";
import { threshold } from "./threshold";
import { tradeRoom } from "./tradeRoom";
import * as war from "./warDrum";
import { castle, warMap } from "./warMap";
import { waterLamp } from "./waterside";
import { weaving } from "./weaving";
import { wedding } from "./wedding";
import { wilds } from "./wilds";
import * as pond from "./wishingPond";
import * as work from "./workHall";

const gardens = Object.keys(seasons).map((season) => [
  `garden_${season}`,
  () => sheet(W, gardenHeight, petGarden(season as keyof typeof seasons)),
]);

const theatreIn = (silk: Ramp) => () => sheet(W, theatre.height, theatre.theatreBox(silk));

const places: Sheets = {
  ...Object.fromEntries(gardens),
  ...prints,
  XY_BG2: () => sheet(W, pond.height, pond.templeYard()),
  L_bg: () => sheet(W, H, chessBoard()),
  G_createRole: () => sheet(W, H, landfall()),
  battleBg1: () => sheet(W, H, atHour(marketSquare(), lamplight)),
  battleBg2: () => sheet(W, H, marketSquare()),
  S_DBJ_ditu: () => sheet(W, H, yard.feastHall()),
  S_DBJ_ditu1: () => sheet(W, H, yard.feast()),
  GYZY_DT_dabaijing: () => sheet(W, H, atHour(yard.feastHall(), lamplight)),
  feastDancer: () => sheet(yard.dancerSize.width, yard.dancerSize.height, yard.dancer(), 1.4),
  moveNewBG: () => sheet(W, homes.height, homes.homes()),
  G_liebiao_bg: () => sheet(W, H, homes.outlook()),
  G_xueweiyidai_bg: () => sheet(W, H, homes.vacantSeat()),
  G_xueweiyidai_shang: () => sheet(homes.vacancy.width, homes.vacancy.height, homes.vacancyBoard()),
  G_xueweiyidai_xia: () => sheet(W, 240, homes.vacancyMist()),
  J_NR_ditu1: () => sheet(W, H, mineMouth()),
  W_WK_baijing1: () => sheet(W, H, mine.pit()),
  W_WK_baijing2: () => sheet(mine.wallSize.width, mine.depthsHeight, mine.depths()),
  W_WK_baijing3: () => sheet(mine.wallSize.width, mine.wallSize.height, mine.wall()),
  arrival: () => sheet(W, H, gate.arrival()),
  ascent: () => sheet(wayUp.width, wayUp.height, wayUp.ascent()),
  ascentCrowd: () => sheet(wayUp.crowdSize.width, wayUp.crowdSize.height, wayUp.crowd()),
  moonrise: () => sheet(W, H, gate.moonrise()),
  assemblyHall: () => sheet(W, assembly.height, assembly.assemblyHall()),
  buildingSite: () => sheet(W, site.height, site.buildingSite()),
  doorLeaf: () => sheet(gate.leafWidth, H, gate.doorLeaf()),
  silkCurtain: () => sheet(gate.leafWidth, H, gate.silkCurtain()),
  rays: () => sheet(gate.raysSize, gate.raysSize, gate.rays()),
  drumTower: () => sheet(W, townGate.height, townGate.drumTower()),
  evening: () => sheet(W, H, evening()),
  fair: () => sheet(W, offers.height, offers.fair()),
  fairAtNight: () => sheet(W, offers.height, offers.fairAtNight()),
  lateFair: () => sheet(W, late.height, late.lateFair()),
  fairRocket: () => sheet(offers.rocketSize, offers.rocketSize, offers.rocket()),
  S_shouchong_bg: () => sheet(W, giftTerrace.height, giftTerrace.fairStage()),
  S_beijing1: () => sheet(W, giftTerrace.height, giftTerrace.fairStage(moonlight)),
  fameGate: () => sheet(W, fame.height, fame.fameGate()),
  G_XB_BG0: () => sheet(W, H, wilds()),
  G_XB_BG1: () => sheet(W, H, canyon()),
  G_XB_BG2: () => sheet(W, H, forest()),
  G_XB_BG3: () => sheet(W, H, glacier()),
  gallery: () => sheet(W, H, gallery()),
  fanRoom: () => sheet(W, H, fanRoom()),
  fanRoomByLamps: () => sheet(W, H, atHour(fanRoom(), lamplight)),
  guildHouse: () => sheet(house.width, house.height, house.guildHouse()),
  guildSquare,
  goldYard: () => sheet(W, H, goldYard()),
  boatman: () => sheet(boatmanSize.width, boatmanSize.height, boatman()),
  crossroads: () => sheet(crossroadsSize.width, crossroadsSize.height, crossroads()),
  harbour,
  harbourShip,
  harbourCrates,
  shi_cha_bg: inspectedTown,
  jail: () => sheet(W, H, jail()),
  jailCageBack: cageBack,
  jailCageFront: cageFront,
  journey: () => sheet(W, H, journey()),
  marketHall: () => sheet(W, H, market.marketHall()),
  marketLight: () => sheet(W, H, market.marketLight()),
  ...Object.fromEntries(
    [0, 1, 2, 3].map((i) => [
      `marketPasser${i}`,
      () => cut(market.passerSize.width, market.passerSize.height, market.marketPasser(i)),
    ]),
  ),
  marketWares: () => sheet(190, 176, market.marketWares()),
  merchantHall: () => sheet(W, shop.height, shop.merchantHall()),
  merchantHallByLamps: () => sheet(W, shop.height, atHour(shop.merchantHall(), lamplight)),
  merchantCounter: () => sheet(W, shop.counterHeight, shop.counter()),
  merit: () => sheet(W, gateOfHonour.height, gateOfHonour.merit()),
  moneyHouse: () => sheet(W, moneyHouse.height, moneyHouse.moneyHouse()),
  moneyCounter: () => sheet(W, shop.counterHeight, moneyHouse.moneyCounter()),
  moonBridge: () => sheet(moonBridge.width, moonBridge.height, moonBridge.moonBridge()),
  moonGate: () => sheet(W, H, moonGate()),
  moonGateAtNight: () => sheet(W, H, moonGateAtNight()),
  moonGateByLamps: () => sheet(W, H, atHour(moonGate(), lamplight)),
  tallyWall: () => sheet(W, tally.height, tally.tallyWall()),
  prisonCell: () => sheet(W, cell.height, cell.prisonCell()),
  proclamation: () => sheet(W, H, proclamation()),
  regatta: () => sheet(W, race.height, race.regatta()),
  riverOuting,
  robing: () => sheet(W, H, robing()),
  CZ_zise_beijing: theatreIn(ramps.plum),
  CZ_huangse_beijing: theatreIn(["#ffe9a8", "#d79b36", "#a56a1c", "#59340c"]),
  CZ_hongse_beijing: theatreIn(ramps.cinnabar),
  WorldBoss_Bg_0: () => sheet(W, H, ruin()),
  G_bg: () => sheet(W, H, atHour(ruin(), forenoon)),
  ruinGate: () => sheet(W, H, gateOfRuin.ruinGate()),
  ruinDen: () => sheet(W, H, atHour(gateOfRuin.ruinDen(), forenoon)),
  giantGrip: () => sheet(gateOfRuin.grip.width, gateOfRuin.grip.height, gateOfRuin.giantGrip()),
  giantLookout: () => sheet(gateOfRuin.lookout.width, gateOfRuin.lookout.height, gateOfRuin.giantLookout()),
  senateHall: () => sheet(W, H, senateHall()),
  senateSeat: () => sheet(W, H, senateSeat()),
  silkWall: () => sheet(W, H, silkWall()),
  snowGate: () => sheet(W, H, snowGate()),
  steward,
  blossomHill: () => sheet(W, H, outings.blossomHill()),
  lampLake: () => sheet(W, H, outings.lampLake()),
  pleasureBoat: () => sheet(outings.boatSize.width, outings.boatSize.height, outings.pleasureBoat()),
  nursery: () => sheet(W, H, nursery()),
  talkStage: () => sheet(W, H, talk.talkStage()),
  talkFan: () => sheet(talk.fanSize, talk.fanSize, talk.fan(), 0.8),
  talkFanGuard: () => sheet(talk.guardSize.width, talk.guardSize.height, talk.fanGuard()),
  talkCurtainBlue: () => sheet(talk.curtainSize.width, talk.curtainSize.height, talk.blueCurtain()),
  talkCurtainRed: () => sheet(talk.curtainSize.width, talk.curtainSize.height, talk.redCurtain()),
  teaRoom: () => sheet(W, H, teaRoom()),
  teaHouse: () => sheet(W, H, tea.teaHouse()),
  teaTable: () => sheet(2 * tea.pane.r, 2 * tea.pane.r, tea.teaTable()),
  YX_beijing3: () => sheet(W, H, tradeRoom()),
  warDrum: () => sheet(W, H, war.warDrum()),
  warDrumSkin: () => sheet(2 * war.drum.r, 2 * war.drum.r, war.drumSkin()),
  warFlag: () => sheet(war.clothSize.width, war.clothSize.height, war.flagCloth()),
  warMap: () => sheet(W, H, warMap()),
  weaving: () => sheet(W, H, weaving()),
  wedding: () => sheet(W, H, wedding()),
  wishingPond: () => sheet(W, pond.height, pond.wishingPond()),
  workHall: () => sheet(W, work.height, work.workHall()),
  waterLamp: () => sheet(160, 130, waterLamp(80, 70, 1)),
  storeroom: () => sheet(W, storeroom.height, storeroom.storeroom()),
  study: () => sheet(W, H, study()),
  threshold: () => sheet(W, H, threshold()),
  sundial: () => sheet(W, bank.height, bank.sundial()),
  terrace: () => sheet(W, H, terrace()),
};

export const placeNames: readonly string[] = Object.keys(places);

const feastCard = (name: string): Picture | undefined => {
  const drawn = yard.feastCard(name);
  return drawn === undefined ? undefined : sheet(yard.cardSize.width, yard.cardSize.height, drawn);
};

/** Scenes of several pictures, each with its number. */
const numbered: Record<string, (index: number) => Picture | undefined> = {
  castle,
  courts,
  founder,
  guildYard,
  shi_cha_module: visitCard,
  suburb,
  suburbHouse,
  townHouse,
};

export function place(name: string): Picture | undefined {
  const [, scene = "", index] = /^(\w+)_(\d+)$/.exec(name) ?? [];
  return places[name]?.() ?? feastCard(name) ?? numbered[scene]?.(Number(index));
}
