import { MConst } from "./MConst";
import { Module } from "./Module";

/** Stands for the way to a server. */
export class NetworkModule extends Module {
  override get name(): string {
    return MConst.NETWORK_MODULE_NAME;
  }
}
