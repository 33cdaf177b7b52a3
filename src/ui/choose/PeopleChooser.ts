import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import type { ItemClick, List } from "../../platform/kit/list/List";
import { NEXT_TAP_MS, root } from "../../platform/kit/Root";
import { showJobs } from "./jobs";

/** A person who can be chosen. */
export interface Candidate {
  readonly id: number;
  readonly name: string;
  /** Pictures of the table row: `CGuest.half`, `CGuest.head`. */
  readonly half: string;
  readonly head: string;
  readonly quality: number;
  readonly job: number;
  /** What this person adds, as the player reads it. */
  readonly value: string;
  /** Set for somebody whom a tap neither chooses nor lets go. The player reads it as a tip, unless it is empty. */
  readonly refusal?: string;
  /** Whether the card is dark; by default that of everybody with a `refusal`. */
  readonly isAway?: boolean;
  /** Until when the person rests, in milliseconds of server time. `refusal` holds no longer than that. */
  readonly restsUntil?: number;
  /** A word on the card: "已派駐", "無次數". */
  readonly note?: string;
  /** How often the person can still go. */
  readonly times?: number | string;
}

interface ChooserOptions {
  readonly people: List<CandidateItem>;
  readonly seats: List<SeatItem>;
  readonly jobs?: List<Button>;
  /** The people of a job, in the order in which they show. Called at the beginning, and for each job that is chosen. */
  candidates(job: number): readonly Candidate[];
  /** How many places there are, and how many of them are open; by default all. */
  readonly places: number;
  openPlaces?(): number;
  /** Whether one more person may take an open place; by default everybody may. */
  hasPlaceFor?(id: number, chosen: readonly number[]): boolean;
  /** Called by a tap on a locked place. */
  onLocked?(index: number): void;
  /** Called when the player chooses more people than there is room for. */
  onFull?(): void;
  /** Called after every change, for instance to write down what all add together. */
  onChange?(chosen: readonly number[]): void;
}

const ALL_JOBS = 0;
/** Lets a row ignore taps for a moment, so that the next taps of a hasty finger don't undo the first. */
export const keepChoice = (row: KitPart): void => root.deafen(row, NEXT_TAP_MS);

export class CandidateItem extends BaseItemView.of("UILibNew/candidateItem") {
  show(person: Candidate, isChosen: boolean, onRested: () => void): void {
    const { loader_ground, loader_half, loader_frame, loader_job } = this.parts;
    const { txt_name, txt_value, group_note, txt_note, group_times, txt_times } = this.parts;
    loader_ground.url = PathConfig.getKapai_C(person.quality);
    loader_frame.url = PathConfig.getKapai_A(person.quality);
    loader_half.url = PathConfig.getHaltIcon(person.half);
    loader_job.url = PathConfig.getServantType(person.job);
    txt_name.text = person.name;
    txt_value.text = person.value;
    const isAway = person.isAway ?? refusalOf(person) !== undefined;
    this.pages.state.selectedPage = isChosen ? "chosen" : isAway ? "away" : "free";
    group_note.visible = isResting(person) || !!person.note;
    group_times.visible = !!person.times;
    txt_times.text = `${person.times ?? ""}`;
    stopCountDown(txt_note);
    txt_note.text = person.note ?? "";
    if (isResting(person)) countDown(txt_note, person.restsUntil ?? 0, { over: onRested });
  }
}

export class SeatItem extends BaseItemView.of("UILibNew/seatItem") {
  show(person: Candidate | undefined, isOpen: boolean): void {
    this.pages.state.selectedPage = person ? "taken" : isOpen ? "open" : "locked";
    this.parts.loader_head.url = person ? PathConfig.getHeadIcon(person.head) : "";
    this.parts.loader_ring.url = `ui://UILibNew/head${person?.quality ?? 1}`;
    this.parts.txt_value.text = person?.value ?? "";
  }
}

const isResting = ({ restsUntil = 0 }: Candidate) => restsUntil > App.TimerMgr.serverUnixtime;
const refusalOf = (person: Candidate) =>
  person.restsUntil && !isResting(person) ? undefined : person.refusal;

/**
 * People, and places for them: a tap on somebody chooses them or lets them go, a tap on a place empties it.
 *
 *     this.chooser = new PeopleChooser({
 *       jobs: list_type, people: list, seats: list2, places: 6,
 *       candidates: (job) => heroesFor(job),
 *       onChange: (heroes) => this.showPower(heroes),
 *     });
 *     this.chooser.begin(appointedIds);
 *
 * `chosen` holds them in the order of choosing. The drawing has `JobTabs`, `CandidateList` and `SeatList`.
 */
export class PeopleChooser {
  chosen: readonly number[] = [];
  private job = ALL_JOBS;
  private shown: readonly Candidate[] = [];
  private everybody = new Map<number, Candidate>();

  constructor(private readonly options: ChooserOptions) {
    const { people, seats, jobs } = options;
    if (jobs) showJobs(jobs, (job) => job !== this.job && this.showJob(job));
    people.setRenderer((index, card) => this.drawCard(index, card));
    for (const list of [people, seats]) list.on("itemClick", ({ row }: ItemClick) => keepChoice(row));
    people.on("itemClick", ({ index }: ItemClick) => this.toggle(this.shown[index]));
    seats.setRenderer((index, seat) => this.drawSeat(index, seat));
    seats.on("itemClick", ({ index }: ItemClick) => this.empty(index));
  }

  begin(chosen: readonly number[] = []): void {
    this.everybody = new Map(this.options.candidates(ALL_JOBS).map((person) => [person.id, person]));
    this.chosen = chosen.filter((id) => this.everybody.has(id));
    this.showAll();
    this.change(this.chosen);
  }

  /** Shows the people of all jobs. Also to be called when the candidates change; those who are chosen stay so. */
  showAll(): void {
    const { jobs } = this.options;
    if (jobs) jobs.selectedIndex = ALL_JOBS;
    this.showJob(ALL_JOBS);
  }

  /** Draws everybody again, after something about them has changed. */
  refresh(): void {
    this.shown = this.options.candidates(this.job);
    this.change(this.chosen);
  }

  /** Chooses people all at once, no more than there are open places. */
  choose(ids: readonly number[]): void {
    this.change(ids.slice(0, this.openPlaces));
  }

  private get openPlaces(): number {
    return this.options.openPlaces?.() ?? this.options.places;
  }

  private hasPlaceFor(id: number): boolean {
    const isOpen = this.chosen.length < this.openPlaces;
    return isOpen && (this.options.hasPlaceFor?.(id, this.chosen) ?? true);
  }

  private showJob(job: number): void {
    const { people, candidates } = this.options;
    this.job = job;
    this.shown = candidates(job);
    people.count = this.shown.length;
    people.scrollToItem(0);
  }

  private toggle(person: Candidate | undefined): void {
    if (!person) return;
    const refusal = refusalOf(person);
    if (refusal !== undefined) refusal && App.TipsMgr.ScaleTips(refusal);
    else if (this.chosen.includes(person.id)) this.change(this.chosen.filter((id) => id !== person.id));
    else if (!this.hasPlaceFor(person.id)) this.options.onFull?.();
    else this.change([...this.chosen, person.id]);
  }

  private empty(index: number): void {
    const id = this.chosen[index];
    if (id !== undefined) this.change(this.chosen.filter((one) => one !== id));
    else if (index >= this.openPlaces) this.options.onLocked?.(index);
  }

  /** Takes a new choice, and draws it. Everybody keeps their place in the list. */
  private change(chosen: readonly number[]): void {
    const { people, seats, places, onChange } = this.options;
    this.chosen = chosen;
    people.count = this.shown.length;
    seats.count = places;
    onChange?.(chosen);
  }

  private drawCard(index: number, card: CandidateItem): void {
    const person = this.shown[index];
    if (person) card.show(person, this.chosen.includes(person.id), () => this.drawCard(index, card));
  }

  private drawSeat(index: number, seat: SeatItem): void {
    seat.show(this.everybody.get(this.chosen[index] ?? -1), index < this.openPlaces);
  }
}
