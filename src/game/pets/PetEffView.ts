import { BaseView } from "../../core/view/BaseView";

/** What surrounds the kings of some species. */
export class PetEffView extends BaseView.of("Pet/PetEffView") {}
