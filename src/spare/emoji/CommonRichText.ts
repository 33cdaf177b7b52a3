import type { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import type { TextField } from "../../platform/text/TextField";
import { parseTags } from "../../platform/text/tagMarkup";
import { EmojiPlugin } from "./EmojiPlugin";
import { EmojiSpriteSheet } from "./EmojiSpriteSheet";
import { RichTextField } from "./RichTextField";

const sheet = new EmojiSpriteSheet("emoji_json");
const emoji = new EmojiPlugin({
  value: ["1", "2"].map((tag) => ({ key: Number(tag), res: { tag, sheet } })),
  offx: 3,
  offy: -2,
});

/** A text with emoji over the picture "bg", whose width it takes. It becomes as large as the text. */
export class CommonRichText extends Component<{ bg: Display }> {
  richTextField: RichTextField;

  protected override onConstruct(): void {
    const field = new RichTextField(emoji);
    field.name = "myRichTextField";
    field.width = this.parts.bg.width - 5;
    field.y = 2;
    this.richTextField = this.addChild(field);
    this.isShowBg();
    this.setRichTextStyle();
  }

  isShowBg(show = false, color = 0xffffff): void {
    const { bg } = this.parts;
    bg.visible = show;
    bg.tint = color;
  }

  setRichTextStyle(
    size = 12,
    bold = false,
    color = 0xffffff,
    lineSpacing = 5,
    align: TextField["align"] = "left",
    stroke = 0,
  ): void {
    const { richTextField: field } = this;
    field.apply({ fontSize: size, bold, lineSpacing, align });
    field.color = color;
    field.outline = stroke ? { color: "#000000", width: stroke } : undefined;
  }

  /** Shows a text with tags; see `parseTags`. */
  htmlText(html: string): void {
    const { richTextField: field } = this;
    field.textFlow = parseTags(html);
    this.setSize(field.textWidth, field.textHeight + 2);
  }
}
