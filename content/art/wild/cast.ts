import { stoneEdge, stoneLine } from "../boulders";
import { disc, line, lit, oval, put, shape } from "../draw";
import { type Ramp, ramps } from "../look";
import { motifs } from "../motifs";
import { points, smooth } from "../people/curves";
import { form } from "../people/light";
import { mossyShoulders } from "./trunk";
import type { Wild } from "./Wild";

const { gold, cinnabar, clay, stone, plum, jade, leaf, rose, sky } = ramps;

const fur: Ramp = ["#e3a56c", "#a3633a", "#6d3c28", "#3b1f1a"];
const honey: Ramp = ["#fff0cc", "#f0cf98", "#c99a62", "#7a5232"];
const grey: Ramp = ["#dfe6ec", "#93a0b0", "#5d6a7c", "#2c3444"];
const iron: Ramp = ["#f0f6fa", "#a8b4c0", "#5f6c7c", "#2a3240"];
const fox: Ramp = ["#ffc08a", "#ea7434", "#a8401c", "#54200f"];
const sand: Ramp = ["#ffe9a8", "#dfaa52", "#a06a2c", "#54341a"];
const rock: Ramp = ["#e8cfa8", "#a98a6a", "#6c5448", "#352a2a"];
const moor: Ramp = ["#c8e69a", "#7aa04a", "#46682f", "#223a20"];
const snow: Ramp = ["#ffffff", "#e2eef8", "#a8c4dc", "#55708f"];
const ice: Ramp = ["#e8fbff", "#8fd0ec", "#4a8cc0", "#1f4272"];
const deep: Ramp = ["#bfeaf0", "#4a9ab0", "#256078", "#123444"];
const night: Ramp = ["#a9a4e0", "#5c55a8", "#393470", "#1c1a3e"];

/** A dripping honeycomb, with its bees. */
const comb = () => {
  const cells = ["-26,-18", "4,-18", "34,-18", "-11,8", "19,8", "-26,34", "4,34", "34,34"].flatMap(points);
  return (
    form(
      7,
      shape(
        smooth(points("-50,-30 0,-48 54,-36 64,6 52,50 20,58 14,92 4,58 -24,60 -34,80 -42,50 -58,10")),
        lit("#ffe27a", "#f7a928@45", "#c8641c"),
        stoneEdge(4),
      ) +
        cells
          .map(([x, y], i) =>
            shape(
              `M${x - 14} ${y - 8}L${x} ${y - 16}L${x + 14} ${y - 8}V${y + 8}L${x} ${y + 16}L${x - 14} ${y + 8}z`,
              i % 3 ? lit("#fff0a0", "#ffc23a@50", "#e8861c") : lit("#a85a1c", "#6a3010"),
              'stroke="#9a4e12" stroke-width="3"',
            ),
          )
          .join(""),
    ) + oval(-30, -28, 10, 6, "#fff", 'opacity=".8" transform="rotate(-30 -30 -28)"')
  );
};

const bee = (x: number, y: number, scale: number, turn: number) =>
  put(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    oval(-4, -13, 7, 11, "#f4fdff", `opacity=".85" ${stoneEdge(1.8)} transform="rotate(-24 -4 -13)"`),
    oval(7, -12, 7, 11, "#f4fdff", `opacity=".85" ${stoneEdge(1.8)} transform="rotate(22 7 -12)"`),
    oval(0, 0, 15, 10, lit("#fff0a0", "#ffc22e", "#e8861c"), stoneEdge(2.4)),
    line("M-3 -8V8M4 -8V8", stoneLine, 3.6),
    disc(11, -2, 2, stoneLine),
  );

const toadstool = (x: number, y: number, scale: number) =>
  put(
    `translate(${x} ${y}) scale(${scale})`,
    form(
      4,
      shape("M-7 0Q-4 -14 -6 -24H6Q4 -14 7 0z", lit("#fffaf0", "#e2c591"), stoneEdge(2.6)) +
        shape(
          "M-24 -20Q-20 -46 0 -46Q20 -46 24 -20Q0 -12 -24 -20z",
          lit("#ff8a6a", "#d8342c@45", "#8e1420"),
          stoneEdge(),
        ),
    ),
    disc(-8, -32, 4, "#fff"),
    disc(8, -30, 3, "#fff"),
  );

/** The beasts, by their names in the table of the hunt. */
export const wilds: Readonly<Record<string, Wild>> = {
  石甲蠍: {
    ...{ coat: rock, pale: sand, head: "shelled", limbs: "pincers", trunk: "plates", tail: "sting" },
    ...{ thing: motifs.meat, thingRamp: clay },
  },
  沙蟒: {
    ...{
      coat: sand,
      pale: honey,
      head: "scaly",
      crest: ["hat"],
      limbs: "none",
      trunk: "coils",
      marks: "stripes",
    },
    ...{ thing: motifs.drum, thingRamp: cinnabar },
  },
  赤尾狐: {
    ...{ coat: fox, pale: honey, head: "long", crest: ["pointedEars"], limbs: "paws", tail: "brushy" },
    ...{ thing: motifs.pouch, thingRamp: cinnabar },
  },
  鐵背狼: {
    ...{
      coat: grey,
      pale: stone,
      second: iron,
      head: "long",
      crest: ["spikes", "pointedEars"],
      limbs: "paws",
    },
    ...{ tail: "brushy", marks: "stripes", thing: motifs.bone, thingRamp: stone },
  },
  黃沙巨蜥: {
    ...{ coat: moor, pale: sand, second: gold, head: "scaly", crest: ["spikes", "crown"], limbs: "paws" },
    ...{
      trunk: "plates",
      marks: "spots",
      tail: "heavy",
      neck: "bells",
      thing: motifs.jar,
      thingRamp: cinnabar,
    },
  },
  霧隱豹: {
    ...{ coat: gold, pale: honey, head: "round", crest: ["roundEars"], limbs: "paws", marks: "spots" },
    ...{ tail: "whip", thing: motifs.mirror, thingRamp: jade },
  },
  千足蜈: {
    ...{ coat: cinnabar, pale: sand, head: "shelled", crest: ["feelers"], limbs: "pincers", trunk: "plates" },
    ...{ tail: "feet", thing: motifs.thread, thingRamp: jade },
  },
  毒藤妖: {
    ...{
      coat: leaf,
      pale: rose,
      second: plum,
      head: "bud",
      crest: ["mane"],
      limbs: "vines",
      trunk: "plates",
    },
    ...{ thing: motifs.elixir, thingRamp: plum },
  },
  古木猿: {
    ...{
      coat: clay,
      pale: honey,
      second: leaf,
      head: "round",
      crest: ["mane", "roundEars"],
      limbs: "paws",
      tail: "whip",
    },
    ...{ thing: motifs.peach, thingRamp: rose, guests: mossyShoulders },
  },
  林海熊王: {
    ...{ coat: fur, pale: honey, head: "round", crest: ["roundEars", "twigs"], limbs: "paws", tail: "stub" },
    ...{ neck: "bells", thing: comb },
    guests: () =>
      mossyShoulders() +
      toadstool(-168, -132, 1) +
      toadstool(-142, -146, 0.7) +
      bee(150, -96, 1.3, -14) +
      bee(262, -70, 1, 20) +
      bee(250, 170, 1.1, -30),
  },
  冰魄蝠: {
    ...{ coat: night, pale: ice, head: "round", crest: ["batEars"], limbs: "paws", tail: "membranes" },
    ...{ thing: motifs.lantern, thingRamp: sky },
  },
  霜角鹿: {
    ...{ coat: clay, pale: snow, second: ice, head: "long", crest: ["leafEars", "antlers"], limbs: "paws" },
    ...{ tail: "stub", neck: "scarf", thing: motifs.cup, thingRamp: jade },
  },
  寒潭蛟: {
    ...{ coat: deep, pale: ice, second: ice, head: "scaly", crest: ["mane", "horns"], limbs: "none" },
    ...{ trunk: "coils", tail: "fins", thing: motifs.pearl, thingRamp: rose },
  },
  雪嶺鵰: {
    ...{ coat: clay, pale: snow, second: snow, head: "beaked", crest: ["spikes"], limbs: "wings" },
    ...{ thing: motifs.letter, thingRamp: cinnabar },
  },
  玄冰巨龍: {
    ...{
      coat: ice,
      pale: snow,
      second: gold,
      head: "scaly",
      crest: ["mane", "antlers", "crown"],
      limbs: "paws",
    },
    ...{ trunk: "plates", tail: "heavy", neck: "bells", thing: motifs.ingot, thingRamp: gold },
  },
};
