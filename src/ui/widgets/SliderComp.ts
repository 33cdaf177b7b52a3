import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { callLater } from "../../platform/time/later";

/** The highlight only shows above this value. Up to here, the grip covers its place. */
const HIGHLIGHT_FROM = 5;

/**
 * A slider that asks how many:
 *
 *     comp_slider.setData(owned);
 *     comp_slider.getVal();
 */
export class SliderComp extends BaseSimpleView.of("UILibNew/com_Slider") {
  /** The smallest value at which the player can leave the slider. */
  defaultVal = 1;
  defaultDes: string;

  override initSkin(): void {
    this.defaultDes = "數量:";
  }

  override addEvent(): void {
    this.onTaps({ btn_left: this.onLess, btn_right: this.onMore });
    const { slider } = this.parts;
    EventMgr.addEvent(slider, "change", this.onDrag, this);
  }

  setData(max: number, value = this.defaultVal, min = 0): void {
    const { slider } = this.parts;
    slider.max = max;
    slider.min = min;
    slider.value = value;
    this.refresh();
  }

  setTitleDes(text: string): void {
    this.defaultDes = text;
  }

  setDefault(value: number): void {
    this.defaultVal = value;
  }

  getVal(): number {
    return this.parts.slider.value;
  }

  private onDrag(): void {
    if (this.getVal() <= this.defaultVal) callLater(this.springBack, this);
    else this.refresh();
  }

  private springBack(): void {
    this.parts.slider.value = this.defaultVal;
    this.refresh();
  }

  private onLess(): void {
    const { slider } = this.parts;
    if (slider.value > slider.min) slider.value--;
    this.refresh();
  }

  private onMore(): void {
    const { slider } = this.parts;
    if (slider.value < slider.max) slider.value++;
    this.refresh();
  }

  private refresh(): void {
    const { slider, btn_left, btn_right, title } = this.parts;
    const { value, max } = slider;
    btn_left.enabled = value > this.defaultVal;
    btn_right.enabled = value < max;
    title.text = `${this.defaultDes}${value}/${max}`;
    const highlight = slider.getChild("gaoguang");
    if (highlight) highlight.visible = value > HIGHLIGHT_FROM;
    slider.touchable = max > 0;
    this.sendNotification("Slider_Change");
  }
}
