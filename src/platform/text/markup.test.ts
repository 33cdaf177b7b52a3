import { describe, expect, it } from "vitest";
import { escapeMarkup, harmlessMarkup, parseMarkup, withoutMarkup } from "./markup";
import type { TextRun } from "./TextRun";
import { escapeTags, markupToTags, parseTags } from "./tagMarkup";

const CASES: [markup: string, runs: TextRun[]][] = [
  ["", []],
  ["[0] costs [1]", [{ text: "[0] costs [1]" }]],
  [
    "a[color=#EA3f3f]b[b]c[/b][/color]d",
    [
      { text: "a" },
      { text: "b", color: 0xea3f3f },
      { text: "c", color: 0xea3f3f, bold: true },
      { text: "d" },
    ],
  ],
  [
    "[color=255]a[color=16711680]b[/color]c[/color]",
    [
      { text: "a", color: 255 },
      { text: "b", color: 0xff0000 },
      { text: "c", color: 255 },
    ],
  ],
  ["[size=30][font=Arial][u]x[/u][/font][/size]", [{ text: "x", size: 30, font: "Arial", underline: true }]],
  ["[url=event:buy|3]x[/url]", [{ text: "x", link: "buy|3" }]],
  ["[b]never closed", [{ text: "never closed", bold: true }]],
  [
    "[b]x[u]y[/b]z[/u]",
    [
      { text: "x", bold: true },
      { text: "y", bold: true, underline: true },
      { text: "z", underline: true },
    ],
  ],
  ["[color=red]x", [{ text: "[color=red]x" }]],
  ["[img]UI://Bag/Coin[/img]", [{ text: "", picture: "UI://Bag/Coin" }]],
  ["[img]https://a.b/c.png[/img]", [{ text: "[img]https://a.b/c.png[/img]" }]],
  ["<b>&amp;</b>", [{ text: "<b>&amp;</b>" }]],
];

describe("bracket markup", () => {
  it.each(CASES)("%s", (markup, runs) => {
    expect(parseMarkup(markup)).toEqual(runs);
  });

  it("shows any escaped text as it is written, whatever stands around it", () => {
    for (const name of ["[b]x[/b]", "[lb]", "[[color=1]", "back\\", "\\[u]"]) {
      expect(parseMarkup(`[b]${escapeMarkup(name)}[/b]!`)).toEqual([
        { text: name, bold: true },
        { text: "!" },
      ]);
      expect(withoutMarkup(escapeMarkup(name))).toBe(name);
    }
  });

  it("lets lines of a server have colour, size and bold, but neither links nor pictures", () => {
    const line = "[color=#ff0000][b]甲[/b][/color][lb]1][url=event:buy]go[/url][img]ui://A/b[/img]";
    expect(parseMarkup(harmlessMarkup(line))).toEqual([
      { text: "甲", color: 0xff0000, bold: true },
      { text: "[1][url=event:buy]go[/url][img]ui://A/b[/img]" },
    ]);
  });
});

describe("tag markup", () => {
  it("means the same as the brackets it was made of", () => {
    for (const [markup, runs] of CASES) expect(parseTags(markupToTags(markup))).toEqual(runs);
  });

  it.each<[string, TextRun[]]>([
    [
      "<font color=#ff0000 size=20>a</font><br/>b",
      [{ text: "a", color: 0xff0000, size: 20 }, { text: "\nb" }],
    ],
    ["<a href = event:go><u>x</u></a>", [{ text: "x", link: "go", underline: true }]],
    ["1 < 2 <script>x</script>", [{ text: "1 < 2 <script>x</script>" }]],
    ["<img src='https://a.b/c.png'/>", []],
    [escapeTags("<b>'&amp;'"), [{ text: "<b>'&amp;'" }]],
  ])("%s", (tags, runs) => {
    expect(parseTags(tags)).toEqual(runs);
  });
});
