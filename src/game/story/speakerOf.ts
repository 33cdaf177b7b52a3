import { App } from "../../core/App";
import { CBeauty, CGuest, CNpc, type CStory } from "../../data/tables";
import { confidantLook, heroLook, type Look, ownLook } from "../../ui/figures/looks";

export interface Speaker {
  readonly name: string;
  readonly look: Look;
}

/** `CStory.type` */
export enum ESpeaker {
  player = 1,
  hero,
  confidant,
  other,
}

const speakers: Record<number, (id: number) => { name: string | undefined; look: Look }> = {
  [ESpeaker.player]: () => ({ name: App.roleData.name, look: ownLook() }),
  [ESpeaker.hero]: (id) => ({ name: CGuest.take(id)?.guestName, look: heroLook(id) }),
  [ESpeaker.confidant]: (id) => ({
    name: CBeauty.take(id)?.beautyName,
    look: confidantLook(id, App.BosomUtils.getBosomInfo(id)?.fId),
  }),
  [ESpeaker.other]: (id) => ({ name: CNpc.take(id)?.npc_name, look: { model: CNpc.take(id)?.icon_2 ?? "" } }),
};

/** The `relation` of lines for the companion, whom the player has chosen to come along. */
const COMPANION = -1;

export function speakerOf({ type, relation, overturn }: Readonly<CStory>, companion = 0): Speaker {
  const { name, look } = speakers[type]?.(relation === COMPANION ? companion : relation) ?? {
    name: "",
    look: { model: "" },
  };
  return { name: name || "请配形象啊", look: { ...look, isMirrored: overturn === 1 } };
}
