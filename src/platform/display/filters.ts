import { ColorMatrixFilter, defaultFilterVert, Filter, GlProgram } from "pixi.js";

export type { Filter } from "pixi.js";

/** Four rows for red, green, blue and alpha: four factors each, then an offset from 0 to 255. */
export function colorMatrix(rows: readonly number[]): Filter {
  const filter = new ColorMatrixFilter();
  filter.matrix = rows.map((value, i) => (i % 5 === 4 ? value / 255 : value)) as typeof filter.matrix;
  return filter;
}

export interface Glow {
  color: number;
  alpha?: number;
  /** How far the glow reaches, in pixels. */
  blurX?: number;
  blurY?: number;
  strength?: number;
  /** How finely the glow is sampled: 1 is enough for most. */
  quality?: number;
}

const STEPS_A_RING = 16;

/**
 * The number of rings is part of the program, since the shader language has no loops up to a variable. The size of a
 * pixel comes from the clamp, which begins in the middle of the first one: the chips of some cheap phones have too few
 * digits to read `uInputSize` here.
 */
const fragmentFor = (rings: number) => `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform vec4 uInputClamp;
uniform vec4 uColor;
uniform vec2 uReach;
uniform float uStrength;

void main(void) {
  vec2 reach = uReach * 2.0 * uInputClamp.xy;
  vec4 picture = texture(uTexture, vTextureCoord);
  float around = 0.0;
  for (int ring = 1; ring <= ${rings}; ring++) {
    for (int i = 0; i < ${STEPS_A_RING}; i++) {
      float angle = float(i) * ${((2 * Math.PI) / STEPS_A_RING).toFixed(6)} + float(ring);
      vec2 at = vTextureCoord + vec2(cos(angle), sin(angle)) * reach * float(ring) / ${rings}.0;
      around += texture(uTexture, clamp(at, uInputClamp.xy, uInputClamp.zw)).a;
    }
  }
  float glow = clamp(around / ${rings * STEPS_A_RING}.0 * uStrength, 0.0, 1.0) * uColor.a;
  finalColor = picture + vec4(uColor.rgb, 1.0) * glow * (1.0 - picture.a);
}`;

/** Red, green and blue, from 0 to 1. */
export const channelsOf = (color: number) => [16, 8, 0].map((shift) => ((color >> shift) & 255) / 255);

/** A coloured light around what is drawn. */
export function glow({ color, alpha = 1, blurX = 6, blurY = 6, strength = 2, quality = 1 }: Glow): Filter {
  return new Filter({
    glProgram: GlProgram.from({
      vertex: defaultFilterVert,
      fragment: fragmentFor(Math.round(quality) + 2),
      name: "glow",
    }),
    padding: Math.ceil(Math.max(blurX, blurY)),
    resources: {
      glowUniforms: {
        uColor: { value: new Float32Array([...channelsOf(color), alpha]), type: "vec4<f32>" },
        uReach: { value: new Float32Array([blurX, blurY]), type: "vec2<f32>" },
        uStrength: { value: strength, type: "f32" },
      },
    },
  });
}
