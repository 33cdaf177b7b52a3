import { textArt } from "../text/textArt";
import { Button } from "./Button";
import { Clip } from "./Clip";
import { Component } from "./Component";
import { DropDown } from "./DropDown";
import type { ComponentData, NodeData, NodeOptions, NodeType } from "./format";
import { Group } from "./Group";
import type { KitPart } from "./KitObject";
import { Label } from "./Label";
import { Loader } from "./Loader";
import { List } from "./list/List";
import { ScrollView } from "./list/ScrollView";
import {
  atlasOf,
  classOf,
  createObject,
  framesOf,
  itemTexture,
  type PackageItem,
  setBuilder,
  textureOf,
} from "./Packages";
import { Picture } from "./Picture";
import { ProgressBar } from "./ProgressBar";
import { ScreenInput } from "./ScreenInput";
import { ScreenRichText } from "./ScreenRichText";
import { ScreenText } from "./ScreenText";
import { Shape } from "./Shape";
import { Slider } from "./Slider";

type Part = KitPart & { apply?(options: NodeOptions): void };

/** Classes for components whose item has no class bound to it. */
const behaviours: Record<NonNullable<ComponentData["as"]>, new () => Component> = {
  button: Button,
  label: Label,
  progress: ProgressBar,
  slider: Slider,
  dropdown: DropDown,
  scroll: ScrollView,
};

const makers: Record<NodeType, (node: NodeData) => Part> = {
  component: fromPackage,
  picture: sizedPicture,
  clip: fromPackage,
  text: () => new ScreenText(),
  richtext: () => new ScreenRichText(),
  input: () => new ScreenInput(),
  loader: () => new Loader(),
  list: () => new List(),
  shape: () => new Shape(),
  group: () => new Group(),
};

/** The picture gets its size first, so that it is drawn only once. */
function sizedPicture({ source = "", box, name }: NodeData): Part {
  const picture = new Picture();
  picture.setSize(box[2], box[3]);
  picture.url = source;
  if (!picture.texture) warnOfMissing(source, name);
  return picture;
}

function fromPackage({ source = "", name }: NodeData): Part {
  const part = createObject(source);
  if (!part) warnOfMissing(source, name);
  return part ?? new Component();
}

const warnOfMissing = (source: string, name = "a child") =>
  console.warn(`${name} stays empty: no package in memory has ${source}`);

function makeChild(node: NodeData): KitPart {
  const part = makers[node.type](node);
  const [x, y, width, height] = node.box;
  part.name = node.name ?? "";
  part.designX = x;
  part.designY = y;
  part.designWidth = width;
  part.designHeight = height;
  part.follow = node.follow;
  part.setXY(x, y);
  part.setSize(width, height);
  if (node.options) part.apply?.(node.options);
  if (node.pivot) part.setPivot(...node.pivot, node.anchored);
  if (node.scale) [part.scaleX, part.scaleY] = node.scale;
  if (node.rotation) part.rotation = node.rotation;
  if (node.alpha !== undefined) part.alpha = node.alpha;
  if (node.visible === false) part.visible = false;
  if (node.touchable === false) part.touchable = false;
  if (node.stays) part.stays = true;
  if (node.grayed) part.grayed = true;
  return part;
}

function build(item: PackageItem): KitPart {
  const { address, data } = item;
  if (data.kind === "picture") return new Picture(textureOf(data, atlasOf(item)), data.slice);
  if (data.kind === "clip") {
    const clip = new Clip(framesOf(data, atlasOf(item)));
    clip.play();
    return clip;
  }
  const Class = classOf(address) ?? (data.as ? behaviours[data.as] : Component);
  const component = new Class();
  component.construct(data, makeChild);
  return component;
}

setBuilder(build);
textArt.picture = itemTexture;
