// The things that are held out to a captive. Each rises into the light, and is gone.
import { put } from "../../draw";
import { type Ramp, ramps } from "../../look";
import { drum } from "../../motifs/contests";
import { padlock, post, speech } from "../../motifs/daily";
import { gift } from "../../motifs/offers";
import { wine } from "../../motifs/places";
import { short } from "../short";
import {
  all,
  burst,
  during,
  flash,
  glint,
  light,
  type Moment,
  ring,
  slowing,
  swell,
  twinkle,
} from "./particles";
import { type Effects, once } from "./plan";

const { gold, jade, cinnabar, rose, sky } = ramps;
const MS = 1500;

const held =
  (sign: () => string): Moment =>
  (t) => {
    const size = 0.5 + slowing(Math.min(1, t * 2)) * 0.6;
    const y = 70 - slowing(Math.min(1, t * 1.6)) * 90;
    const turn = Math.sin(t * 14) * 7 * (1 - t);
    return `<g opacity="${short(Math.min(1, swell(t) * 3))}">${put(`translate(0 ${short(y)}) rotate(${short(turn)}) scale(${short(size)}) translate(-50 -50)`, sign())}</g>`;
  };

const offered = (sign: () => string, ramp: Ramp) => () =>
  once(
    [304, 304],
    MS,
    all(
      light(110, ramp, 0.7),
      held(sign),
      twinkle({ count: 8, reach: 110 }, 1, ramp),
      during(0.7, 1, flash(80, ramp)),
    ),
  );

export const persuading: Effects = {
  ui_talk: offered(speech, sky),
  ui_gift: offered(gift, gold),
  ui_wine: offered(wine, rose),
  ui_shout: () =>
    once(
      [304, 304],
      MS,
      all(
        during(0, 0.34, ring(130, cinnabar)),
        during(0.3, 0.64, ring(130, cinnabar)),
        during(0.6, 0.94, ring(130, cinnabar)),
        held(drum),
      ),
    ),
  ui_letter: offered(post, gold),
  ui_free: () =>
    once(
      [304, 304],
      MS,
      all(
        light(110, jade, 0.7),
        during(0, 0.6, held(padlock)),
        during(
          0.45,
          1,
          burst({ count: 18, reach: 130, fall: 40 }, () => glint(gold)),
        ),
      ),
    ),
};
