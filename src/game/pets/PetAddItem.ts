import { BaseItemView } from "../../core/view/BaseItemView";

/** The slot that the next awakening fills. */
export class PetAddItem extends BaseItemView.of("Pet/petAddItem") {}
