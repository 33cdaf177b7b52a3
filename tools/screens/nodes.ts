import { texts } from "../../content/art/look";
import type { Common, Hosts, TextProps } from "../../content/screens/kit/hosts";
import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { NodeData, NodeOptions } from "../../src/platform/kit/format";
import { edges, type Size } from "./flex";
import type { Surroundings } from "./Surroundings";
import { textSize } from "./textSize";

/** An element that becomes a child by itself: neither a box nor a component written in place. */
export type Leaf = Exclude<ScreenElement, { tag: "box" | "component" }>;

type Own<T extends Leaf["tag"]> = Omit<Hosts[T], keyof Common | "children">;

interface LeafKind<T extends Leaf["tag"]> {
  size(own: Own<T>, text: string, around: Surroundings): Size | ((maxWidth: number) => Size);
  node(own: Own<T>, text: string, around: Surroundings): Pick<NodeData, "type" | "source" | "options">;
  /** As wide as its column, unless told otherwise. */
  stretches?: boolean;
}

const none: Size = { width: 0, height: 0 };

type Lettering = Omit<TextProps, keyof Common | "children">;

function lettering(own: Lettering): NodeOptions & { fontSize: number } {
  const look: { size: number; colour: string; bold?: boolean; stroke?: string; strokeWidth?: number } =
    texts[own.look ?? "body"];
  const { font, bold = look.bold, italic, align, valign = "middle", lineSpacing, fit } = own;
  const outline =
    own.outline ?? (look.stroke ? { color: look.stroke, width: look.strokeWidth ?? 2 } : undefined);
  const fontSize = own.size ?? look.size;
  return {
    fontSize,
    color: own.color ?? look.colour,
    font,
    bold,
    italic,
    align,
    valign,
    lineSpacing,
    fit,
    outline,
  };
}

function lettered(type: "text" | "richtext"): LeafKind<"text"> {
  const wraps = (own: Lettering) => own.wrap ?? type === "richtext";
  return {
    stretches: true,
    size: (own, text) => (maxWidth) => {
      const { fontSize, lineSpacing } = lettering(own);
      return textSize(text, fontSize, lineSpacing, wraps(own) ? maxWidth : undefined);
    },
    node(own, text) {
      const options = { text, ...lettering(own) };
      if (wraps(own)) options.fit ??= "box";
      else if (!text.includes("\n")) options.singleLine = true;
      return { type, options };
    },
  };
}

const iconUrl = (name: string | undefined, around: Surroundings) => name && around.art(name).url;

export const kinds: { [T in Leaf["tag"]]: LeafKind<T> } = {
  text: lettered("text"),
  richtext: lettered("richtext"),
  input: {
    stretches: true,
    size: (own) => textSize("名", lettering(own).fontSize),
    node: ({ prompt, maxLength, restrict, password, wrap, ...own }, text) => ({
      type: "input",
      options: { text, ...lettering(own), singleLine: !wrap, prompt, maxLength, restrict, password },
    }),
  },
  picture: {
    size: ({ art }, _, around) => around.art(art).size,
    node: ({ art, ...options }, _, around) => ({ type: "picture", source: around.art(art).url, options }),
  },
  loader: {
    size: ({ art }, _, around) => (art ? around.art(art).size : none),
    node: ({ art, fit = "contain", ...options }, _, around) => ({
      type: "loader",
      options: { icon: iconUrl(art, around), loaderFit: fit, ...options },
    }),
  },
  use: {
    size: ({ item }, _, around) => around.item(item).size,
    node: ({ item, icon, selectedIcon, ...options }, text, around) => ({
      type: "component",
      source: around.item(item).url,
      options: {
        title: text || undefined,
        icon: iconUrl(icon, around),
        selectedIcon: iconUrl(selectedIcon, around),
        ...options,
      },
    }),
  },
  list: {
    stretches: true,
    size: () => none,
    node({ item, gap, pad, ...options }, _, around) {
      const [top, right, bottom, left] = edges(pad);
      return {
        type: "list",
        options: {
          item: item && around.item(item).url,
          gap: typeof gap === "number" ? [gap, gap] : gap,
          margin: pad === undefined ? undefined : [left, top, right, bottom],
          ...options,
        },
      };
    },
  },
  shape: {
    stretches: true,
    size: () => none,
    node: ({ kind = "rect", ...shape }) => ({ type: "shape", options: { shape: { kind, ...shape } } }),
  },
};
