import type { Screens } from "../../../build/types/screens";
import { PathConfig } from "../../core/text/PathConfig";
import type { proto } from "../../net/proto";
import { Passers, type Walk } from "../main/Passers";
import { Procession } from "./Procession";
import { wayUp } from "./rules";

type Town = Screens["Inspection/Scene_Town"];

/** People of the town and where they walk, in pixels of the painting. Two of them hold kites. */
const people: readonly Walk[] = [
  { look: "elder", way: [[330, 742]] },
  { look: "child", way: [[542, 812]] },
  { look: "maid", way: [[232, 812]] },
  {
    look: "matron",
    way: [
      [236, 884],
      [286, 952],
    ],
  },
  {
    look: "vendor",
    way: [
      [566, 888],
      [506, 944],
    ],
  },
  {
    look: "porter",
    way: [
      [392, 1118],
      [250, 1224],
    ],
  },
];

/** From which level on a place has its next look. */
const LOOKS = [1, 3, 6, 10];

/** What moves in the town, and what grows. */
export class TownLife {
  private readonly passers = new Passers();
  private readonly procession = new Procession();

  constructor(private readonly town: Town) {}

  start(): void {
    const { comp_people } = this.town;
    this.passers.start(comp_people, people);
    this.procession.start(comp_people);
  }

  stop(): void {
    this.passers.stop();
    this.procession.stop();
  }

  visit(module: number): void {
    this.procession.visit(module);
  }

  board(place: number) {
    return this.town[`btn_type_${place}` as "btn_type_1"];
  }

  /** Lights a place's lamps as its next level comes nearer, and shows its house, which gets finer with some levels. */
  grow(place: number, module: proto.donationModuleInfoStruct): void {
    const look = LOOKS.filter((from) => module.currentLevel >= from).length;
    const house = this.town[`loader_house_${place}` as "loader_house_1"];
    house.url = `${PathConfig.image}place/townHouse_${place}${look}.png`;
    const { img_lamp0, img_lamp1, img_lamp2, img_lamp3, img_lamp4 } = this.board(place).parts;
    const lamps = [img_lamp0, img_lamp1, img_lamp2, img_lamp3, img_lamp4];
    for (const [i, lamp] of lamps.entries()) lamp.visible = i < wayUp(module) * lamps.length;
  }
}
