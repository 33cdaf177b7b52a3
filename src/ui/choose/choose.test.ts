import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import type { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import { List } from "../../platform/kit/list/List";
import { stage } from "../../platform/stage/Stage";
import { useScreens } from "../widgets/trial";
import { type Candidate, CandidateItem, PeopleChooser, SeatItem } from "./PeopleChooser";

const ScaleTips = vi.fn();
const told: string[] = [];
let chooser: PeopleChooser;
let people: List<CandidateItem>;
let seats: List<SeatItem>;
let jobs: List<Button>;

const someone = (id: number, more: Partial<Candidate> = {}): Candidate => {
  const [name, half, head, value] = [`${id}`, "", "", "1"];
  return { id, name, half, head, quality: 1, job: (id % 2) + 1, value, ...more };
};
const listOf = <Row extends KitPart>(item: string) => {
  const list = stage.root.addChild(new List<Row>());
  list.apply({ item: `ui://UILibNew/${item}` });
  return list;
};
const tap = (list: List, index: number) => list.emit("itemClick", { index, row: list.rowAt(index) } as never);
const looks = () => people.children.map((card) => (card as CandidateItem).pages.state.selectedPage);
const places = () => seats.children.map((seat) => (seat as SeatItem).pages.state.selectedPage);

beforeAll(async () => {
  await startTrial({ CandidateItem, SeatItem }, []);
  await useScreens();
  addClasses({ CandidateItem, SeatItem });
  bindComponents();
  setApp({ TipsMgr: { ScaleTips } });
});

beforeEach(() => {
  vi.clearAllMocks();
  told.length = 0;
  [people, seats, jobs] = [listOf("candidateItem"), listOf("seatItem"), listOf("jobTab")];
  const restsUntil = App.TimerMgr.serverUnixtime + 5000;
  const special: Record<number, Partial<Candidate>> = {
    4: { refusal: "休息中", restsUntil },
    5: { refusal: "", isAway: false },
  };
  const all = [1, 2, 3, 4, 5].map((id) => someone(id, special[id]));
  chooser = new PeopleChooser({
    people,
    seats,
    jobs,
    places: 3,
    openPlaces: () => 2,
    candidates: (job) => all.filter((one) => !job || one.job === job),
    onLocked: (index) => told.push(`locked ${index}`),
    onFull: () => told.push("full"),
    onChange: (chosen) => told.push(chosen.join()),
  });
  chooser.begin([3, 77]);
});

it("chooses people in the order of taps, no more than there are places; a tap on the card or the seat lets them go", () => {
  tap(people, 0);
  tap(people, 1);
  expect([looks(), places()]).toEqual([
    ["chosen", "free", "chosen", "away", "free"],
    ["taken", "taken", "locked"],
  ]);
  tap(seats, 0);
  tap(seats, 1);
  tap(seats, 2);
  tap(people, 0);
  expect(told).toEqual(["3", "3,1", "full", "1", "locked 2", ""]);
});

it("people of other jobs stay chosen", () => {
  tap(jobs, 1);
  expect(looks()).toEqual(["free", "away"]);
  tap(people, 0);
  expect(chooser.chosen).toEqual([3, 2]);
});

it("tells why somebody can't be chosen, until they have rested", async () => {
  tap(people, 3);
  tap(people, 4);
  expect([ScaleTips.mock.calls, chooser.chosen]).toEqual([[["休息中"]], [3]]);
  for (let i = 0; i < 6; i++) await pass(1000);
  expect(looks()[3]).toBe("free");
  tap(people, 3);
  expect(chooser.chosen).toEqual([3, 4]);
});

it("somebody who rests is let go by a tap on the seat, not on the card", () => {
  chooser.begin([4]);
  tap(people, 3);
  expect(chooser.chosen).toEqual([4]);
  tap(seats, 0);
  expect(chooser.chosen).toEqual([]);
});
