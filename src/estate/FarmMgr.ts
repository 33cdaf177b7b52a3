import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { AptConst } from "../engine/avatar/AptConst";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { checkBuildIsOpen } from "../game/buildings/businesses";
import { EBuildType } from "../game/buildings/EBuildType";
import { getCropOn, getGuildModel } from "../game/buildings/ownBuildings";
import type { ProductVo } from "../game/buildings/ProductVo";
import { Build } from "./Build";
import { lookOf } from "./buildingLooks";
import { floatOver } from "./floatOver";
import { flyToStore } from "./flyToStore";
import type { MainScene } from "./MainScene";
import { OperationFarmPlantView } from "./OperationFarmPlantView";
import { OperationFarmView } from "./OperationFarmView";

const NOTHING = -1;
const CROP = 2;
/** Effects on a field: leaves fly up when a crop is sown or reaped, and a ripe one gleams. */
const LEAVES = "Td001";
const GLEAM = "idjk005";
const GLEAM_KEY = "stateEnd";
const FIELD_MIDDLE = { offsetY: 15 };

/** The fields of the town: their crops are sown, shown and reaped here. */
export class FarmMgr {
  private seeds: OperationFarmView | null = null;
  private growth: OperationFarmPlantView | null = null;

  constructor(private readonly scene: MainScene) {
    const mgr = this;
    App.farmSeeds = {
      get view() {
        return mgr.seeds;
      },
      isVisible: () => !!mgr.seeds?.onStage,
    };
    const changes = {
      PLANT_CROP: this.onPlanted,
      UPDATE_PRODUCT_CD: this.onSecond,
      REAP_PRODUCT_RETURN: this.onReaped,
      SET_FASTBUILD: this.refresh,
    };
    NotificationMgr.listen(changes, this);
    // Crops may have grown while the town wasn't shown.
    scene.on("added", this.refresh, this);
  }

  // --- how they look ---

  refresh(): void {
    for (const display of this.scene.estate.itemDisplayQueue) {
      const isField = display instanceof Build && display.data?.cbuildBasic?.type === EBuildType.FARMLAND;
      if (isField && display.isOwn) this.show(display);
    }
  }

  private show(field: Build): void {
    const { data } = field;
    if (!data) return;
    const crop = getCropOn(data.objId);
    crop?.grow();
    field.plantId = crop?.buildId ?? NOTHING;
    field.showBody(lookOf(data).mid?.(data) ?? null);
    const isRipe = !!crop && crop.cd <= 0;
    if (!isRipe) field.removeEffect(GLEAM_KEY);
    else if (!field.hasEffect(GLEAM_KEY)) {
      field.loadEffect(GLEAM, AptConst.layer_body_top, { key: GLEAM_KEY, ...FIELD_MIDDLE });
    }
  }

  private find(objId: number): Build | null {
    const display = this.scene.estate.take(String(objId));
    return display instanceof Build ? display : null;
  }

  private onSecond(): void {
    if (!this.scene.isSeen) return;
    for (const { serviceData } of getGuildModel().farmData.values()) {
      const field = this.find(serviceData.producerId);
      if (field) this.show(field);
    }
  }

  private onPlanted(cropId: number): void {
    const crop = getGuildModel().farmData.get(cropId);
    const field = crop && this.find(crop.serviceData.producerId);
    if (!field) return;
    App.SoundMgr.playEffect(SoundConst.BTN_PUTDOWN);
    this.change(field);
  }

  private onReaped([, type, fieldId, itemId]: readonly [number, number, number, number]): void {
    if (type !== CROP) return;
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const field = this.find(fieldId);
    if (!field) return;
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    this.change(field);
    if (!this.scene.isSeen) return;
    this.scene.showGain(field, itemId, 1);
    flyToStore(this.scene, itemId, this.scene.toStage(field.x, field.y));
  }

  private change(field: Build): void {
    this.show(field);
    field.loadEffect(LEAVES, AptConst.layer_body_top, FIELD_MIDDLE);
  }

  // --- under the finger ---

  tap({ buildId, objId, cbuildBasic: kind }: BuildData): void {
    const field = this.find(objId);
    const crop = getCropOn(objId);
    if (!field || !kind) return;
    if (!checkBuildIsOpen(buildId)) App.TipsMgr.ScaleTips(kind.des);
    else if (!crop) this.chooseSeed(field);
    else if (crop.cd > 0) this.showGrowth(field, crop);
    else BuildReq.reqCSGetProItem(crop.buildId, objId);
  }

  private chooseSeed(field: Build): void {
    if (!field.data) return;
    this.seeds ??= OperationFarmView.make();
    this.seeds.show(this.scene.uiLayer);
    this.seeds.setData(field.data);
    floatOver(this.seeds, field);
    NotificationMgr.sendNotification("CHECK_GUIDE_STATUS", "OperationFarmView");
  }

  private showGrowth(field: Build, crop: ProductVo): void {
    this.growth ??= OperationFarmPlantView.make();
    this.growth.show(this.scene.uiLayer);
    this.growth.setData(crop);
    floatOver(this.growth, field);
  }

  hideBars(): void {
    this.growth?.hide();
    this.seeds?.hide();
  }
}
