import { drumPictures } from "./drum";
import { giantPictures } from "./giants";
import { huntPictures } from "./hunt";
import { ruinPictures } from "./ruins";

export default { ...drumPictures, ...giantPictures, ...huntPictures, ...ruinPictures };
