import { App } from "../../core/App";

declare module "../../core/App" {
  interface SharedObjects {
    PupilUtils: typeof PupilUtils;
  }
}

const model = { hasAdultPupil: false };

export class PupilUtils {
  static getPupilModel(): typeof model {
    return model;
  }
}

App.PupilUtils = PupilUtils;
