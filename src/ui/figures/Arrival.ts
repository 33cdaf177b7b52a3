import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import type { BaseView } from "../../core/view/BaseView";
import type { Component } from "../../platform/kit/Component";
import type { Look } from "./looks";
import { PersonFigure } from "./PersonFigure";
import { playEntrance } from "./playEntrance";

/** The colour of the light in which somebody arrives, by quality. */
const lights = [0xffffff, 0xf4f0dc, 0xb9f08a, 0x8accff, 0xd79bff, 0xffc44d, 0xff7a5c];

const WAVES_MS = 1200;

interface Newcomer {
  readonly name: string;
  readonly quality: number;
  readonly job: number;
  readonly look: Look;
  readonly voice: string;
}

/** Shows how somebody new steps out of the light, on a screen whose drawing has an `Arrival`. */
export class Arrival {
  private readonly figure: PersonFigure;

  constructor(
    private readonly view: BaseView & { parts: Component<Screens["Servant/ServantGet"]>["parts"] },
  ) {
    this.figure = new PersonFigure(view.parts.comp_hero, "fit");
  }

  show({ name, quality, job, look, voice }: Newcomer): void {
    const { comp_name, loader_quality, loader_rays } = this.view.parts;
    comp_name.parts.txt_name.text = name;
    comp_name.parts.loader_job.url = PathConfig.getServantType(job);
    loader_quality.url = PathConfig.getTypeQuatilyBg(quality);
    loader_rays.tint = lights[quality] ?? 0xffffff;
    this.figure.show(look);
    playEntrance(this.view, this.figure, () => {
      this.view.addTimer(WAVES_MS, 1, this.greet, this);
      App.SoundMgr.playDialogue(voice);
    });
  }

  private greet(): void {
    this.figure.act("wave");
  }
}
