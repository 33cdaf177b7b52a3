// The woodcuts of the newspaper: places of the town in two inks.
import { put } from "../draw";
import { printed } from "../hour";
import { type Sheets, sheet } from "../pictures/sheet";
import { drumTower } from "./drumTower";
import { regatta } from "./regatta";
import { terrace } from "./terrace";

/** Size of the frame in the sheet. */
const [WIDTH, HEIGHT] = [552, 330];

const print = (draw: () => string, x: number, y: number, scale: number) => () =>
  sheet(WIDTH, HEIGHT, put(`scale(${scale}) translate(${-x} ${-y})`, printed(draw())), 1.2);

export const prints: Sheets = {
  printGate: print(drumTower, 0, 80, 0.736),
  printRace: print(regatta, 0, 480, 0.736),
  printTown: print(terrace, 0, 120, 0.736),
};
