/** All features that the login does without. Their script comes while the player is there. */
export { default } from "virtual:features/game";
