import { BaseView } from "../../core/view/BaseView";

/** Explains the halos that surround beast kings. */
export class PetEffView extends BaseView.of("Pet/PetEffView") {}
