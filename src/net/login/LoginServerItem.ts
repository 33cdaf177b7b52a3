import { BaseItemView } from "../../core/view/BaseItemView";
import { LoginUtils } from "./LoginUtils";

/** What a row shows of a server; those of developers have no state. */
export interface ShownServer {
  name: string;
  state?: number;
}

const NEW = 0;

export class LoginServerItem extends BaseItemView.of("Login/LoginServerItem") {
  show({ name, state }: ShownServer): void {
    this.parts.txt_server.text = name;
    this.parts.img_new.visible = state === NEW;
    this.parts.loader_status.url = LoginUtils.getStatusUrl(state);
  }
}
