import { PathConfig } from "../core/text/PathConfig";
import { BaseView } from "../core/view/BaseView";
import { LayerMgr } from "../core/view/LayerMgr";

/** Shows above everything else how much has been loaded. */
export class LoadingPanel extends BaseView.of("Loader/Loader") {
  static override sample(): unknown[] {
    return [45, 60];
  }

  override extraParams: [loaded?: number, total?: number];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_TOP;
    this.clickClose = true;
    this.parts.bg.url = `${PathConfig.image}loader/login.png`;
    this.setDescTxt("正在加載");
  }

  override addEvent(): void {
    this.onNotices({ REMOVE_ALL_LOADING_PANEL: this.removeThis });
  }

  override initData(): void {
    const [loaded = 0, total = 0] = this.extraParams;
    this.setProgress(loaded, total);
  }

  setDescTxt(text: string): void {
    this.parts.txt_desc.text = text;
  }

  setProgress(loaded: number, total: number): void {
    const { bar_load } = this.parts;
    bar_load.value = total ? Math.round((100 * loaded) / total) : 0;
    bar_load.title = `${bar_load.value}%`;
  }

  removeThis(): void {
    this.hide();
  }
}
