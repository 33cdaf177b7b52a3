import { Geometry, GlProgram, Mesh, Shader, type Texture } from "pixi.js";
import { noteChange } from "./changes";
import { Display } from "./Display";
import { channelsOf } from "./filters";

/** Where the middle of the horizon stands on the screen. */
const HORIZON = 390;
const MIDDLE = 375;
/** Half the width of the road, and how far above it the eye is. */
const HALF = 2.5;
/** The focal length, in pixels, of a camera that sees 40° over 2300 pixels. */
const FOCUS = 1150 / Math.tan((20 * Math.PI) / 180);
const DROP = FOCUS * HALF;
/** How much of the road one picture covers. */
const SEGMENT = 10;
/** How far ahead the haze begins to swallow the road, where the road grows thin, and where nothing is left of it. */
const [HAZE_FROM, THIN_FROM, END] = [18, 96, 130];
const MOST_HAZE = 0.85;

const vertex = `in vec2 aPosition; in vec2 aUV; in float aDepth; in vec2 aAir; out vec2 vUV; out vec2 vAir;
uniform mat3 uProjectionMatrix; uniform mat3 uWorldTransformMatrix; uniform mat3 uTransformMatrix; uniform float uTravel;
void main() {
  vec3 at = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0);
  vUV = vec2(aUV.x, aUV.y - uTravel);
  vAir = aAir;
  gl_Position = vec4(at.xy * aDepth, 0.0, aDepth);
}`;
const fragment = `in vec2 vUV; in vec2 vAir; out vec4 finalColor;
uniform sampler2D uTexture; uniform vec3 uHaze;
void main() {
  finalColor = vec4(mix(texture(uTexture, vUV).rgb, uHaze, vAir.x), 1.0) * vAir.y;
}`;

/**
 * A road straight ahead that runs into the horizon: a few corners that tell their depth, so that the graphics chip
 * does the perspective and moving costs nothing.
 *
 *     const ground = scene.addChild(new Ground());
 *     ground.show(texture, 0xfdefcf);
 *     ground.travelled += 0.08;
 */
export class Ground extends Display {
  private mesh: Mesh<Geometry, Shader> | null = null;
  private way = 0;
  private bottom = 0;

  /** The picture's lower edge is nearest; it must be square, with sides that are powers of two. */
  show({ source }: Texture, haze: number): void {
    // Blending two sizes of the picture would double what a frame of the road costs.
    Object.assign(source.style, { addressMode: "repeat", maxAnisotropy: 4, mipmapFilter: "nearest" });
    source.style.update();
    source.autoGenerateMipmaps = true;
    source.updateMipmaps();
    const shader = new Shader({
      glProgram: GlProgram.from({ vertex, fragment, name: "ground" }),
      resources: {
        uTexture: source,
        uSampler: source.style,
        own: {
          uTravel: { value: 0, type: "f32" },
          uHaze: { value: new Float32Array(channelsOf(haze)), type: "vec3<f32>" },
        },
      },
    });
    this.mesh?.destroy();
    this.mesh = new Mesh({ geometry: cornersDownTo(this.bottom), shader });
    this.node.addChild(this.mesh);
    this.travelled = this.way;
  }

  /** How far down the road reaches. */
  reach(bottom: number): void {
    if (bottom === this.bottom) return;
    this.bottom = bottom;
    if (this.mesh) this.mesh.geometry = cornersDownTo(bottom);
  }

  get travelled(): number {
    return this.way;
  }
  set travelled(value: number) {
    this.way = value % SEGMENT;
    if (this.mesh?.shader) this.mesh.shader.resources.own.uniforms.uTravel = this.way / SEGMENT;
    noteChange();
  }

  override dispose(): void {
    this.mesh?.destroy();
    this.mesh = null;
    super.dispose();
  }
}

/** Puts corners on a few lines across the road; between two lines everything changes evenly with the depth. */
function cornersDownTo(bottom: number): Geometry {
  const nearest = DROP / (Math.max(bottom, HORIZON + 1) - HORIZON);
  const lines = [nearest, ...[HAZE_FROM, THIN_FROM, END].filter((z) => z > nearest)];
  const corners = lines.flatMap((z) => [-1, 1].map((side) => ({ z, side })));
  const share = (z: number, from: number) => Math.max(0, (z - from) / (END - from));
  return new Geometry({
    attributes: {
      aPosition: new Float32Array(
        corners.flatMap(({ z, side }) => [MIDDLE + (side * HALF * FOCUS) / z, HORIZON + DROP / z]),
      ),
      aUV: new Float32Array(corners.flatMap(({ z, side }) => [(side + 1) / 2, -z / SEGMENT])),
      aDepth: { buffer: new Float32Array(corners.map(({ z }) => z)), format: "float32" },
      aAir: new Float32Array(
        corners.flatMap(({ z }) => [share(z, HAZE_FROM) * MOST_HAZE, 1 - share(z, THIN_FROM)]),
      ),
    },
    indexBuffer: lines.slice(1).flatMap((_, i) => [0, 1, 2, 1, 3, 2].map((corner) => corner + 2 * i)),
  });
}
