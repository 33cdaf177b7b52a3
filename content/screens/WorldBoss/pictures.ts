import { drumPictures } from "./drum";
import { giantPictures } from "./giants";
import { huntPictures } from "./hunt";

export default { ...drumPictures, ...giantPictures, ...huntPictures };
