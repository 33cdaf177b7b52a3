declare module "subset-font" {
  interface Cutting {
    targetFormat?: "woff2" | "woff" | "truetype" | "sfnt";
    keepFeatures?: readonly string[];
    noLayoutClosure?: boolean;
    noHinting?: boolean;
    dropTables?: readonly string[];
  }
  /** The font with nothing but the characters of the text. */
  export default function subsetFont(font: Buffer, text: string, cutting?: Cutting): Promise<Buffer>;
}
