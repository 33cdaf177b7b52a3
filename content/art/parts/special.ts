// One line for each file of parts that only some packages take along.
export { chatBubbles } from "./bubbles";
export { cabinet } from "./cabinet";
export { chests } from "./chests";
export { estateParts } from "./estate";
export { flames } from "./flames";
export { goodsParts } from "./goods";
export { handScroll } from "./handScroll";
export { honour } from "./honour";
export { ladder } from "./ladder";
export { mainView } from "./mainView";
export { nameBoards } from "./nameBoards";
export { outcome } from "./outcome";
export { placeParts } from "./places";
export { signs } from "./signs";
