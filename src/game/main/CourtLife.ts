import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import type { Component } from "../../platform/kit/Component";
import { figureOf } from "../../ui/figures/looks";
import { Birds } from "./Birds";
import { Passers, type Walk } from "./Passers";
import { Petals } from "./Petals";

type Courts = Screens["Main/Scene_FuNei"];

/** Servants and guests and where they walk, in pixels of the painting. */
const household: readonly Walk[] = [
  {
    look: "maid",
    way: [
      [572, 796],
      [500, 842],
    ],
  },
  {
    look: "porter",
    way: [
      [70, 1100],
      [30, 1190],
    ],
  },
  { look: "scholar", way: [[768, 1120]] },
  {
    look: "elder",
    way: [
      [1286, 796],
      [1214, 842],
    ],
  },
  {
    look: "maid",
    way: [
      [858, 790],
      [914, 838],
    ],
  },
  {
    look: "singer",
    way: [
      [1392, 1120],
      [1440, 1190],
    ],
  },
  {
    look: "matron",
    way: [
      [1572, 790],
      [1630, 838],
    ],
  },
  {
    look: "servant",
    way: [
      [2000, 796],
      [1928, 842],
    ],
  },
  { look: "lady", way: [[1784, 912]] },
];

/** What moves in the courts: people, cranes and petals. */
export class CourtLife {
  private readonly passers = new Passers();
  private readonly birds: Birds;
  private readonly petals: Petals;

  constructor(private readonly courts: Courts) {
    this.birds = new Birds(courts.comp_bidr_layer);
    this.petals = new Petals(courts.comp_petals);
  }

  /** `sex` is that of the house's owner. */
  start(sex = App.roleData.sex): void {
    this.stop();
    const { comp_people, btn_child, btn_nu } = this.courts;
    const owner: Walk = { look: figureOf(sex), way: [[1071, 884]] };
    this.passers.start(comp_people, [...household, owner]);
    this.passers.start(btn_child, [atHome(btn_child, "child")]);
    this.passers.start(btn_nu, [atHome(btn_nu, "lady")]);
    this.birds.start();
    this.petals.start();
  }

  stop(): void {
    this.passers.stop();
    this.birds.stop();
    this.petals.stop();
  }
}

/** Puts a person into their button, so that a tap on the figure is a tap on the button. */
const atHome = ({ width, height }: Component, look: string): Walk => ({
  look,
  way: [[width / 2, height - 14]],
});
