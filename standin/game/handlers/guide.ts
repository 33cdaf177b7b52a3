import type { Feature } from "../Feature";

export const answers: Feature["answers"] = {
  CSopeningAnimation(role) {
    role.openingSeen = true;
  },

  CSStoryNode(role, { storyNode }) {
    role.storyNode = storyNode;
    role.send("SCStoryNode");
  },
};
