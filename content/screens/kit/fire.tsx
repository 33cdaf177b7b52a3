import type { TransitionData } from "../../../src/platform/kit/format";
import { Component, Picture } from "./elements";
import type { Common } from "./hosts";

const FLICKER_MS = 130;

/** A fire in a bowl, whose rim is at its lower edge. Give each of several fires another `late`, so that they differ. */
export const Fire = ({ late = 0, ...place }: Common & { late?: number }) => {
  const shown = [0, 1, 2, 1];
  const flicker: TransitionData = {
    autoPlay: true,
    times: -1,
    steps: [0, 1, 2].flatMap((shape) =>
      [...shown, shown[0]].map((now, i) => ({
        ...{ at: (i + late / 2) * FLICKER_MS, target: `flame${shape}`, what: "alpha" as const },
        to: now === shape ? 1 : 0,
      })),
    ),
  };
  return (
    <Component width={120} height={120} transitions={{ flicker }} {...place}>
      {[0, 1, 2].map((shape) => (
        <Picture name={`flame${shape}`} art={`flame${shape}`} left={0} top={0} alpha={shape ? 0 : 1} />
      ))}
    </Component>
  );
};
