import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { Util } from "../../core/util/Util";
import { settings } from "../../data/settings";
import { CText } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { Loader } from "../../platform/kit/Loader";
import { createObject } from "../../platform/kit/Packages";
import { BagConsts } from "../../ui/items/BagConsts";
import { Crossing } from "./Crossing";

type Cheer = Component<Screens["Senate/SenateTxtItem"]>;

const COIN_SPEED = 120;
const COIN_SIZE = 84;
/** Where the bands begin in which coins fall at random; the last one reaches to the edge of the screen. */
const bands = [0, 201, 401, 600];

const CHEER_SPEED = 80;
const LAST_ROW = 5;
const BETWEEN_ROWS = 10;
const APART = 50;
const ANY_CHEER = "大佬真有錢,Nice";

export const cheerText = (textId: number | undefined): string => CText.take(textId ?? 0)?.des ?? ANY_CHEER;

/** Gold falls from the sky, and cheers fly by. */
export class Festivity {
  private readonly coins: Crossing<Loader>;
  private readonly cheers: Crossing<Cheer>;

  constructor(gold: Component, shouts: Component) {
    this.coins = new Crossing(gold, makeCoin, COIN_SPEED);
    this.cheers = new Crossing(shouts, () => createObject("Senate/SenateTxtItem") as Cheer, CHEER_SPEED);
  }

  dropCoin(): void {
    const { width, height } = App.stage;
    const band = Util.getRandomInt(0, bands.length - 1);
    const coin = this.coins.take();
    coin.setXY(
      Util.getRandomInt(bands[band] ?? 0, (bands[band + 1] ?? width + 1) - 1),
      Util.getRandomInt(-100, -50),
    );
    this.coins.send(coin, "y", height + 100);
  }

  /** Sends a cheer behind the last one in its row. A row whose last one isn't in sight yet gets no more. */
  shout(): void {
    const row = Util.getRandomInt(0, LAST_ROW);
    const edge = App.stage.width;
    const others = [...this.cheers.onTheWay].filter(({ y, height }) => y === row * (height + BETWEEN_ROWS));
    if (others.some(({ x }) => x >= edge)) return;
    const cheer = this.cheers.take();
    const { title } = cheer.parts;
    title.text = cheerText(settings.cheers[Util.getRandomInt(0, settings.cheers.length - 1)]);
    cheer.width = title.textWidth;
    const ends = others.map(({ x, width }) => x + width);
    cheer.setXY(Math.max(edge, ...ends) + APART, row * (cheer.height + BETWEEN_ROWS));
    this.cheers.send(cheer, "x", -cheer.width);
  }

  end(): void {
    this.coins.clear();
    this.cheers.clear();
  }
}

function makeCoin(): Loader {
  const coin = new Loader();
  coin.touchable = false;
  coin.setSize(COIN_SIZE, COIN_SIZE);
  coin.url = EuiUtils.getItemUrl(BagConsts.Gold_Coin);
  return coin;
}
