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

/** What was set by hand. Whatever wasn't looks as the nearest object around it that was. */
const greyNodes = new WeakMap<Container, boolean>();
let anyGrey = false;

/** Draws an object and what it holds without colours. It costs nothing per object: greys share one batch. */
export function setGrey(node: Container, grey: boolean): void {
  if (greyNodes.get(node) === grey || (!grey && !anyGrey)) return;
  greyNodes.set(node, grey);
  anyGrey ||= grey;
  const group = node.renderGroup ?? node.parentRenderGroup;
  if (group) group.structureDidChange = true;
}

function isGrey(node: Container): boolean {
  for (let at: Container | null = node; at; at = at.parent) {
    const grey = greyNodes.get(at);
    if (grey !== undefined) return grey;
  }
  return false;
}

const greyBit = {
  name: "grey",
  fragment: { end: "finalColor.rgb = vec3(dot(finalColor.rgb, vec3(0.299, 0.587, 0.114)));" },
};

class GreyShader extends Shader {
  constructor(readonly maxTextures: number) {
    super({
      glProgram: compileHighShaderGlProgram({
        name: "grey-batch",
        bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, greyBit],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

let shader: GreyShader | undefined;

class GreyBatcher extends DefaultBatcher {
  constructor(options: { maxTextures: number }) {
    super(options);
    Object.assign(this, { name: "grey" });
    shader ??= new GreyShader(options.maxTextures);
    this.shader = shader;
  }
}

type Element = Parameters<BatcherPipe["addToBatch"]>[0] & { renderable?: Container };

/** Sends what is grey to the grey batch. */
class ColorOrGreyPipe extends BatcherPipe {
  static override extension = BatcherPipe.extension;

  override addToBatch(element: Element, instructionSet: InstructionSet): void {
    if (anyGrey && element.renderable) {
      const grey = isGrey(element.renderable);
      if (grey) element.batcherName = "grey";
      else if (element.batcherName === "grey") element.batcherName = "default";
    }
    super.addToBatch(element, instructionSet);
  }
}

extensions.remove(BatcherPipe);
extensions.add({ type: ExtensionType.Batcher, name: "grey", ref: GreyBatcher }, ColorOrGreyPipe);
