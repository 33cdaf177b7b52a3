/** All that the login does without. Its script comes while the player is there. */
export { default } from "virtual:features/game";
