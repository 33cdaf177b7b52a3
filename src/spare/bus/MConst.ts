export const MConst = {
  NETWORK_MODULE_NAME: "nyr.NetworkModule",
  DEFAULT_MODULE_NAME: "Default_Module",
  MODULE_TO_MODULE: "Module_To_Module",
  MODULE_TO_SERVICE: "Module_To_Service",
  MODULE_TO_TOTAL_MODULES: "Module_To_Total_Modules",
} as const;

export type MessageType =
  typeof MConst.MODULE_TO_MODULE | typeof MConst.MODULE_TO_SERVICE | typeof MConst.MODULE_TO_TOTAL_MODULES;
