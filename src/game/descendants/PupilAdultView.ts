import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { Util } from "../../core/util/Util";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CGraduateJob, CPupilQuality } from "../../data/tables";
import type { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { after } from "../../platform/time/Timers";
import { pupilLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { tipByButton } from "../../ui/tips/holdTip";
import { showPennant } from "../heroes/heroMarks";
import { MarryUtils } from "../marriages/MarryUtils";
import { sampleChild } from "../marriages/sampleChild";
import { adultDetails } from "./PupilAdultDetail";
import { PupilConst } from "./PupilConst";
import { PupilUtils } from "./PupilUtils";
import { share } from "./share";

const MALE = 1;
const [MAN_IS, WOMAN_IS] = [22, 20];
const CHARACTER_MS = 100;
const TWIN_COMES_MS = 1000;

/** Shows a child who has come of age: who it is, what became of them, and what they bring. */
export class PupilAdultView extends BasePopupCDView.of("Pupil/PupilAdultView") {
  static override sample = () => [sampleChild({ teachPuls: 1000, joyPuls: 1000 })];

  override exclusion = ViewExclusionEnum.PupilAdultView;
  override extraParams: [adult: proto.pupil];
  private figure: PersonFigure;
  /** The story that is still being typed; empty once it is complete. */
  private story = "";

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.avator, "fit");
    this.parts.comp_scroll.parts.btn_tip.on("tap", this.explain, this);
    this.figure.onCome = () => this.figure.act("joy");
  }

  override addEvents(): void {
    this.onTaps({ btn_ok: this.toNext, btn_goto: this.toMarriages });
  }

  override initData(): void {
    const [adult] = this.extraParams;
    const { parts } = this;
    const scroll = parts.comp_scroll.parts;
    const job = CGraduateJob.take(adult.graduate_joy);
    App.SoundMgr.playEffect("graduation");
    this.pages.c_start.selectedPage = "story";
    this.contentPane?.getTransition("come")?.play();
    this.figure.show(pupilLook(adult.showId, PupilConst.MAXTRAINNUM + 1, adult.sex));
    showPennant(parts.pupilType, { Quality: adult.quatily, Type: adult.joy });
    scroll.txt_name.text = adult.pupilName;
    scroll.txt_job.text = job?.GraduateDec ?? "";
    scroll.txt_age.text = Util.format(CN.ageStr, [adult.sex === MALE ? MAN_IS : WOMAN_IS]);
    scroll.txt_teacher.text = App.BosomUtils.getBosomInfo(adult.techerId)?.Config?.beautyName ?? "";
    scroll.txt_money.text = EuiUtils.overLength(adult.moneySpeed);
    scroll.txt_book.text = booksOf(adult);
    scroll.item_book.setData(MarryUtils.getBook(adult.joy, adult.quatily));
    scroll.item_book.isShowNum = false;
    this.write(Util.format((adult.single ? job?.singleDogDec : job?.synopsis) ?? "", [adult.pupilName]));
  }

  override onDispose(): void {
    if (this.story) EffUtils.removeAddSrt();
    this.story = "";
  }

  private write(story: string): void {
    this.story = story;
    const { txt_desc } = this.parts.comp_scroll.parts;
    EffUtils.typerEffect(txt_desc, story, CHARACTER_MS, () => {
      this.story = "";
    });
  }

  /** The first tap completes the story, the next one turns the page. */
  override onClickPanel(): void {
    if (!this.story) {
      this.pages.c_start.selectedPage = "buttons";
      return;
    }
    EffUtils.removeAddSrt();
    this.parts.comp_scroll.parts.txt_desc.text = this.story;
    this.story = "";
  }

  private explain(): void {
    const { btn_tip } = this.parts.comp_scroll.parts;
    const tip = adultDetails(this.extraParams[0]);
    tipByButton(tip, btn_tip);
    tip.x = (root.width - tip.width) / 2;
  }

  private toNext(): void {
    if (!this.isCanClose) return;
    this.hide();
    const model = PupilUtils.Model;
    if (model.adultIndex >= 1) return;
    model.adultIndex = 1;
    after(TWIN_COMES_MS, () => this.sendNotification("PUPIL_ADULT_NEXT"));
  }

  /** Children may grow up before marriages are open to the player. */
  private toMarriages(): void {
    if (!this.isCanClose || !App.ViewMgr.checkIsCanOpen("MarryMainPanel")) return;
    this.hide();
    App.ViewMgr.closePanel("PupilMainView");
    App.ViewMgr.openPanel("MarryMainPanel");
  }
}

function booksOf({ quatily, single, singlePlus }: proto.pupil): string {
  const count = CPupilQuality.take(quatily)?.book ?? 0;
  return `+${count}${single ? `(+${Math.floor(count * share(singlePlus))})` : ""}`;
}
