import { countries } from "./countries";
import { drumPictures } from "./drum";
import { giantPictures } from "./giants";
import { huntPictures } from "./hunt";
import { ruinPictures } from "./ruins";

export default { ...countries, ...drumPictures, ...giantPictures, ...huntPictures, ...ruinPictures };
