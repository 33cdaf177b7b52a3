import { drumPictures } from "./drum";
import { giantPictures } from "./giants";

export default { ...drumPictures, ...giantPictures };
