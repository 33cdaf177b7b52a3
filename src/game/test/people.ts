import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { rowsOf } from "../../data/rows";
import { CGuest } from "../../data/tables";
import { proto } from "../../net/proto";
import { type Candidate, PeopleChooser } from "../../ui/choose/PeopleChooser";
import { confidantLook, heroLook, ownLook, petLook, pupilLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { ownFace, showPlace, showPlayer } from "../../ui/players/showPlayer";
import { showLevel } from "../../ui/targets/showLevel";
import { showTarget, type Target } from "../../ui/targets/showTarget";
import { getTaskDesc } from "../tasks/taskTexts";

const somebody = (roleId: string, fields: Partial<proto.SimpleRoleData>) =>
  Object.assign(
    new proto.SimpleRoleData(),
    { roleId, effectTitle: -1, headId: 1, curIdSkin: 3, roleLevel: 11, serverNumber: 12 },
    fields,
  );

const players = [
  somebody("900001", { name: "沈萬三", title: "縣伯", vipLevel: 8, headBox: 101, data: 302_000_000 }),
  somebody("900002", {
    name: "八個字的一位玩家",
    effectTitle: 202,
    vipLevel: 12,
    sex: 2,
    headId: 2,
    curIdSkin: 4,
    gangName: "[u]臨江商會",
    data: 287_000,
  }),
  somebody("900003", { name: "柳七郎", title: "皇商", headId: 12, data: 2510 }),
  somebody("-3", { title: "行販", data: 12 }),
];

const gains = [
  [1002, 20],
  [1001, 5000],
] as const;
const makeTargets = (): Target[] => [
  { state: "complete", text: getTaskDesc(101, [30]), value: 30, max: 30, gains },
  { state: "doing", text: getTaskDesc(107, [5]), value: 2, max: 5, gains },
  { state: "end", text: getTaskDesc(112, [3]), value: 3, max: 3, gains },
];

const candidatesOf = (job: number): Candidate[] =>
  rowsOf(CGuest)
    .filter((row) => !job || row.job === job)
    .map((row, i) => ({
      ...row,
      name: row.guestName,
      value: "1000",
      refusal: i % 4 === 1 ? "正在休息" : undefined,
      restsUntil: i % 4 === 1 ? App.TimerMgr.timeIn(5000 + i * 9000) : undefined,
      note: i % 4 === 2 ? "已派駐" : undefined,
    }));

export class TestPlayerItem extends BaseItemView.of("Test/playerItem") {
  show(player: proto.SimpleRoleData, place: number): void {
    showPlayer(this, player);
    showPlace(this.parts, place);
    this.parts.txt_value.text = EuiUtils.overLength(player.data);
  }
}

export class TestLadderItem extends BaseSimpleView.of("Test/ladderItem") {}

export class TestTargetItem extends BaseSimpleView.of("Test/targetItem") {}

/** The shared pieces that show people. */
export class TestPeople extends BaseSimpleView.of("Test/people") {
  override initSkin(): void {
    const { list_players, comp_hero, comp_confidant, comp_pet, comp_pupil, comp_player } = this.parts;
    list_players.show([...players, ownFace()], (row, player, index) => row.show(player, index + 2));
    const { btn_top1, btn_top2, btn_top3 } = this.parts;
    for (const [i, top] of [btn_top1, btn_top2, btn_top3].entries()) {
      top.setPlayer(players[i], EuiUtils.overLength(players[i]?.data ?? 0));
    }
    new PersonFigure(comp_hero, 0.3).show(heroLook(2003));
    new PersonFigure(comp_confidant, 0.3).show(confidantLook(3002));
    new PersonFigure(comp_pet, 0.3).show(petLook(6002));
    new PersonFigure(comp_pupil, 0.3).show(pupilLook(1));
    new PersonFigure(comp_player, 0.3).show(ownLook());
  }
}

/** The shared pieces that show what is to be done, and by whom. */
export class TestTasks extends BaseSimpleView.of("Test/tasks") {
  override initSkin(): void {
    const { list_targets, list_ladder, list_type, list, list2, txt_total } = this.parts;
    list_targets.show(makeTargets(), showTarget);
    list_ladder.setRenderer((index, row) => {
      const [isReached, free] = [index < 3, gains[0]];
      const states = ["had", "had", "ready", "waits"] as const;
      showLevel(row, index + 1, isReached, [
        { gain: free, state: states[index] ?? "waits" },
        { gain: gains[1], state: isReached ? "ready" : "waits", isLocked: index === 2 },
        ...(index % 2 ? [] : [{ gain: free, state: "waits" as const, isLocked: true }]),
      ]);
    });
    list_ladder.count = 6;
    const chooser = new PeopleChooser({
      jobs: list_type,
      people: list,
      seats: list2,
      places: 6,
      openPlaces: () => 5,
      candidates: candidatesOf,
      onChange: (chosen) => {
        txt_total.text = `總戰力：${chosen.length * 1000}`;
      },
    });
    chooser.begin([2003]);
  }
}
