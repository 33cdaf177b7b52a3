import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { proto } from "../../net/proto";
import type { Button } from "../../platform/kit/Button";
import type { KitPart } from "../../platform/kit/KitObject";
import type { List } from "../../platform/kit/list/List";
import type { TextField } from "../../platform/text/TextField";
import { type CandidateItem, PeopleChooser, type SeatItem } from "../../ui/choose/PeopleChooser";
import { ServantUtil } from "../heroes/ServantUtil";
import { warHeroes } from "./warHeroes";

/** Children by the names that `WarAppointment` of the screens gives them. */
interface TeamParts {
  readonly list_type: List<Button>;
  readonly list: List<CandidateItem>;
  readonly list2: List<SeatItem>;
  readonly txt_power: TextField;
  readonly btn_clear: KitPart;
}

const PLACES = 6;
const NOBODY_CHOSEN = 416013;

export type Fighter = Pick<proto.BattleGuestData, "guestId" | "pos">;

/** Heroes who are chosen for a fight, with what they are worth together. */
export class WarTeam {
  private readonly chooser: PeopleChooser;

  constructor(
    private readonly parts: TeamParts,
    candidates: typeof warHeroes = warHeroes,
    private readonly onChange?: () => void,
  ) {
    const { list_type, list, list2 } = parts;
    this.chooser = new PeopleChooser({
      ...{ jobs: list_type, people: list, seats: list2, places: PLACES, candidates },
      onChange: () => this.tell(),
    });
  }

  get heroIds(): readonly number[] {
    return this.chooser.chosen;
  }

  begin(heroIds?: readonly number[]): void {
    this.chooser.begin(heroIds);
  }

  refresh(): void {
    this.chooser.refresh();
  }

  clear(): void {
    this.chooser.choose([]);
  }

  /** The heroes in the order in which they were chosen. If there are none, the player is told. */
  muster(): Fighter[] {
    if (!this.heroIds.length) App.TipsMgr.ErrorInfo(App.LangMgr.format(NOBODY_CHOSEN));
    return this.heroIds.map((guestId, pos) => ({ guestId, pos }));
  }

  private tell(): void {
    const { txt_power, btn_clear } = this.parts;
    const power = this.heroIds.reduce((sum, id) => sum + ServantUtil.getSetvantInfo(id).makeMoney, 0);
    txt_power.text = `陣容總戰力：${EuiUtils.overLength(power)}`;
    btn_clear.visible = this.heroIds.length > 0;
    this.onChange?.();
  }
}
