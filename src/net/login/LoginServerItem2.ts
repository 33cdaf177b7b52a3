import { BaseItemView } from "../../core/view/BaseItemView";

/** A tab of the server list. */
export class LoginServerItem2 extends BaseItemView.of("Login/LoginServerItem2") {}
