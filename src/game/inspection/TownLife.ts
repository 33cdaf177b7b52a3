import type { Screens } from "../../../build/types/screens";
import type { Button } from "../../platform/kit/Button";
import type { Loader } from "../../platform/kit/Loader";
import { Passers, type Walk } from "../main/Passers";
import { Procession } from "./Procession";

type Town = Screens["Inspection/Scene_Town"];

/** In pixels of the painting. Two of them hold kites. */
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

  house(module: number): Loader {
    return this.town[`loader_house_${module}` as "loader_house_1"];
  }
  board(module: number): Button {
    return this.town[`btn_type_${module}` as "btn_type_1"];
  }

  grow(module: number, level: number): void {
    const look = LOOKS.filter((from) => level >= from).length;
    this.house(module).url = `resource/assets/image/place/townHouse_${module}${look}.png`;
  }
}
