import { Display } from "../../../platform/display/Display";
import { TextField } from "../../../platform/text/TextField";
import { CharBool } from "./CharBool";

const BAR_Y = 30;
const ABOVE = 4;

/** The name of a character and, when wanted, its health bar below; the middle stands at `x`, `y`. */
export class CharHead extends Display {
  private readonly label = new TextField({
    fontSize: 22,
    color: "#ffffff",
    outline: { color: "#3a1c12", width: 3 },
  });
  private readonly bar = new CharBool();

  constructor() {
    super();
    this.touchSelf = this.touchChildren = false;
    this.bar.visible = false;
    this.addChild(this.bar);
    this.addChild(this.label);
    this.bar.setValue(100, 100);
    this.toRender();
  }

  get char_name(): string {
    return this.label.text;
  }
  set char_name(value: string) {
    this.label.text = value;
    this.toRender();
  }

  setNameColor(color: number): void {
    this.label.color = color;
  }

  get charNameVisible(): boolean {
    return this.label.visible;
  }
  set charNameVisible(value: boolean) {
    this.label.visible = value;
    this.toRender();
  }

  get boolVisible(): boolean {
    return this.bar.visible;
  }
  set boolVisible(value: boolean) {
    this.bar.visible = value;
    this.toRender();
  }

  setBoolValue(current: number, max: number): void {
    this.bar.setValue(current, max);
  }

  private toRender(): void {
    const { label, bar } = this;
    const top = -this.measure().height / 2 - ABOVE;
    label.setXY(-label.textWidth / 2, top);
    bar.setXY(-bar.width / 2, top + BAR_Y);
  }
}
