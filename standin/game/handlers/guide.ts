import { type Feature, perRole } from "../Feature";

/** Tasks whose guide the player has followed to the end. */
const followedBy = perRole(() => new Set<number>());

export const welcome: Feature["welcome"] = (role) =>
  role.send("SCreturnRecord", { ids: [...followedBy(role)] });

export const answers: Feature["answers"] = {
  CSrecordId: (role, { id }) => void followedBy(role).add(id),

  CSopeningAnimation(role) {
    role.openingSeen = true;
  },

  CSStoryNode(role, { storyNode }) {
    role.storyNode = storyNode;
    role.send("SCStoryNode");
  },
};
