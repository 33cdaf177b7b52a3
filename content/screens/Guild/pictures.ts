import { worksPictures } from "./worksPictures";

export default { ...worksPictures };
