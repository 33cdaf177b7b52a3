import { goldenWriting } from "../../art/writing";

export default {
  GN_mingzi: goldenWriting("新功能開啟"),
  GN_mingzi2: goldenWriting("新產業開啟"),
};
