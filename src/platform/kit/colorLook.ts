import {
  BatcherPipe,
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  roundPixelsBitGl,
  Shader,
} from "pixi.js";

/** What each look does to the colours, which come multiplied by their alpha. */
const looks = {
  /** Like old paper: pure grey looks cold in this game. */
  grey: "finalColor.rgb = dot(finalColor.rgb, vec3(0.299, 0.587, 0.114)) * vec3(1.06, 0.98, 0.87);",
  /** More light, as under a finger. */
  bright: "finalColor.rgb = min(finalColor.rgb * 1.12, finalColor.a);",
};

type Look = keyof typeof looks;

/** The objects that were set to be grey or not. All others take after the nearest one around them that was. */
const greyNodes = new WeakMap<Container, boolean>();
const brightNodes = new Set<Container>();
let anyLook = false;

/** Draws an object and what it holds without colours. Looks cost nothing per object: equal ones share a batch. */
export function setGrey(node: Container, grey: boolean): void {
  if (greyNodes.get(node) === grey || (!grey && !anyLook)) return;
  greyNodes.set(node, grey);
  drawAnew(node);
}

/** Draws an object and what it holds in more light, for a moment. */
export function setBright(node: Container, bright: boolean): void {
  if (brightNodes.has(node) === bright) return;
  if (bright) brightNodes.add(node);
  else brightNodes.delete(node);
  drawAnew(node);
}

function drawAnew(node: Container): void {
  anyLook = true;
  const group = node.renderGroup ?? node.parentRenderGroup;
  if (group) group.structureDidChange = true;
}

function lookOf(node: Container): Look | undefined {
  let grey: boolean | undefined;
  let bright = false;
  for (let at: Container | null = node; at; at = at.parent) {
    grey ??= greyNodes.get(at);
    if (grey) return "grey";
    bright ||= brightNodes.has(at);
  }
  return bright ? "bright" : undefined;
}

class LookShader extends Shader {
  constructor(
    look: Look,
    readonly maxTextures: number,
  ) {
    const bit = { name: look, fragment: { end: looks[look] } };
    super({
      glProgram: compileHighShaderGlProgram({
        name: `${look}-batch`,
        bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, bit],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

function batcherFor(look: Look) {
  let shader: LookShader | undefined;
  return class extends DefaultBatcher {
    constructor(options: { maxTextures: number }) {
      super(options);
      Object.assign(this, { name: look });
      shader ??= new LookShader(look, options.maxTextures);
      this.shader = shader;
    }
  };
}

type Element = Parameters<BatcherPipe["addToBatch"]>[0] & { renderable?: Container };

/** Puts objects that are grey or bright into the batch of that look. */
class LookPipe extends BatcherPipe {
  static override extension = BatcherPipe.extension;

  override addToBatch(element: Element, instructionSet: InstructionSet): void {
    if (anyLook && element.renderable) {
      const look = lookOf(element.renderable);
      if (look) element.batcherName = look;
      else if (element.batcherName in looks) element.batcherName = "default";
    }
    super.addToBatch(element, instructionSet);
  }
}

extensions.remove(BatcherPipe);
for (const look of Object.keys(looks) as Look[])
  extensions.add({ type: ExtensionType.Batcher, name: look, ref: batcherFor(look) });
extensions.add(LookPipe);
