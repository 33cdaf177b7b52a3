import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { Display } from "../../platform/display/Display";
import { itemTexture } from "../../platform/kit/Packages";
import { ActorCharGroup } from "../../spare/orders/ActorCharGroup";
import { MoveAI } from "../../spare/orders/MoveAI";
import { TaskStatus } from "../../spare/orders/Order";
import { Char } from "../../spare/world/char/Char";
import { NumberImage } from "../../spare/world/char/NumberImage";
import { WorldPartRequester } from "../../spare/world/char/WorldPartRequester";
import { Scene } from "../../spare/world/Scene";

const TICK_MS = 33;
const FULL_HEALTH = 100;
const DAMAGE = 25;
const DOWN = 4;
const fighters = [
  ["新兵", "xfm004"],
  ["行商", "xfm005"],
] as const;

/** People of the map: a tap hits both fighters, and two guards go their rounds. */
export class TestWorld extends BaseSimpleView.of("Test/world") {
  private watch: ActorCharGroup;
  private rounds: MoveAI[];
  private people: Char[];
  private health: number;
  private shadows: Display | null;

  override addEvent(): void {
    this.onTaps({ comp_ground: this.hit });
    this.addTimer(TICK_MS, -1, this.tick, this);
  }

  override initData(): void {
    for (const tag of ["bool_0", "bool_1", "bool_2"]) {
      void WorldPartRequester.getInstance().loadImage(`resource/assets/image/world/${tag}.png`, tag);
    }
    const { comp_ground } = this.parts;
    this.shadows = AvatarUnitDisplay.shoawdLayer;
    const scene = comp_ground.addChild(new Scene());
    this.health = FULL_HEALTH;
    this.people = fighters.map(([name, look], i) => {
      const char = new Char();
      char.loadAvatarParts(EGlobal.mid, look, true);
      char.dir = DOWN;
      char.charName = name;
      char.head.boolVisible = true;
      char.setXY(130 + i * 140, 150);
      scene.addItem(char);
      return char;
    });
    this.watch = new ActorCharGroup();
    this.rounds = ["xnp002", "xfm004"].map((look, i) => {
      const guard = this.watch.addActor(`guard${i}`, look, "", i === 0);
      const [x, y] = [40 + i * 40, 240 + i * 36];
      guard.setXY(x, y);
      comp_ground.addChild(guard);
      const round = new MoveAI();
      round.setup(guard, [
        { x: x + 280, y },
        { x, y },
      ]);
      return round;
    });
  }

  override onDispose(): void {
    this.watch.dispose();
    for (const char of this.people) char.dispose();
    Scene.display?.dispose();
    AvatarUnitDisplay.shoawdLayer = this.shadows;
  }

  private tick(): void {
    for (const round of this.rounds) if (round.tick(TICK_MS) !== TaskStatus.Running) round.onInit();
  }

  private hit(): void {
    this.health = this.health > DAMAGE ? this.health - DAMAGE : FULL_HEALTH;
    for (const char of this.people) {
      char.setCharBool(this.health, FULL_HEALTH);
      const image = NumberImage.GetNew();
      image.write(`-${DAMAGE}`, (sign) => itemTexture(`ui://UILibNew/LDFont:${sign}`));
      image.setStartY(-110);
      char.addHeadImage(image);
    }
  }
}
