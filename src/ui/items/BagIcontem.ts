import { BaseItemView } from "../../core/view/BaseItemView";

/** The badges of confidants: 0 for somebody who was met on a journey, −1 for somebody who never was. */
const badges: Partial<Record<number, string>> = {
  0: "ui://UILibNew/GYZY_TS_tubiao",
  [-1]: "ui://UILibNew/GYZY_meiguihua",
};
const OTHER_BADGE = "ui://UILibNew/GYZY_TS_tubiao1";

/** The portrait of a hero or confidant among awards. */
export class BagIcontem extends BaseItemView.of("UILibNew/GridItem_1") {
  setIconInfo(url: string, text: string): void {
    this.parts.loader_bosomType.visible = false;
    this.parts.icon.url = url;
    this.parts.txt_value_1.text = text;
  }

  setBosomInfo(kind: number): void {
    const { loader_bosomType } = this.parts;
    loader_bosomType.url = badges[kind] ?? OTHER_BADGE;
    loader_bosomType.visible = true;
  }
}
