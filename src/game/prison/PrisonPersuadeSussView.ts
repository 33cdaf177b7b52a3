import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CTextId } from "../../core/text/CTextId";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CPrisoner } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { proto } from "../../net/proto";
import { escapeMarkup } from "../../platform/text/markup";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { PrisonConsts } from "./PrisonConsts";
import { PrisonUtils } from "./PrisonUtils";
import { captiveLook, lineOf, showVirtues, silkOf } from "./showCaptive";

/** The direction from the factory's yard to its house, in which the captive is going to walk. */
const RIGHT = 2;

/** Shown when a captive has surrendered. */
export class PrisonPersuadeSussView extends BaseView.of("Prison/PrisonPersuadeSussView") {
  static override sample = (): [captive: proto.PowStruct | null | undefined, option: number] => [
    PrisonUtils.Model.cellData.find(({ hasPOW }) => hasPOW)?.pow,
    1,
  ];

  override extraParams: [captive: proto.PowStruct | null | undefined, option: number];
  private figure: PersonFigure;
  /** The figure that walks to the factory once this panel closes. */
  private powActorName = "";

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_table.parts.persuadeAvator, "fit");
  }

  override addEvent(): void {
    this.onTaps({ maskBg: this.hide });
    const { btn_confirm, btn_cancel } = this.parts.comp_table.parts;
    EventMgr.addClick(btn_confirm, this.hide, this);
    EventMgr.addClick(btn_cancel, this.goToFactory, this);
  }

  override initData(): void {
    const [captive] = this.extraParams;
    if (!captive) return;
    const { parts } = this.parts.comp_table;
    const look = captiveLook(captive);
    this.powActorName = look.model;
    void AvatarPart.prepare(`${EGlobal.mid}_${look.model}`, [ActConst.Walk, ActConst.Stand], RIGHT);
    this.figure.show(look);
    parts.img_di.visible = false;
    parts.txt_name.text = captive.name;
    parts.loader_job.url = PathConfig.getServantType(captive.jobOccupation);
    parts.loader_quatityBg.url = silkOf(CPrisoner.take(captive.configId)?.quality);
    const name = HtmlUtil.createColor2(escapeMarkup(captive.name), ColorUtil.C_40AD66_STR);
    parts.txt_desc.text = App.LangMgr.format(CTextId.cId_447037, [name]);
    showVirtues(parts, captive);
    this.contentPane?.playTransition("rise", { onEnd: this.talk, owner: this });
  }

  override onDispose(): void {
    if (this.powActorName) this.sendNotification("PRISON_HOSTAGE_TO_FACTORYER", this.powActorName);
    this.powActorName = "";
    this.sendNotification("PRISON_CLOSEPERSUADE", true);
  }

  private goToFactory(): void {
    this.hide();
    const factory = PrisonUtils.getFactory(PrisonConsts.FACTORY_TYPE1);
    App.ViewMgr.openPanel("PrisonFactorySandView", [factory]);
  }

  private talk(): void {
    const [captive, option] = this.extraParams;
    const { comp_table } = this.parts;
    const { img_di } = comp_table.parts;
    img_di.parts.title.text = lineOf(PrisonUtils.getTalk(captive?.jobOccupation ?? 0, true, option));
    img_di.visible = true;
    comp_table.playTransition("talk");
    this.figure.act("joy");
  }
}
