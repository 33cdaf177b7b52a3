const utf8 = new TextDecoder();

/** Above this length the browser's decoder is faster than the code here. */
const LONG_TEXT = 256;

const units = new Uint16Array(LONG_TEXT);
/** Lists by length: a short text is made most quickly from a plain list of its exact size. */
const lists: number[][] = Array.from({ length: LONG_TEXT + 1 }, (_, size) => new Array(size).fill(0));

/** The texts decoded last. Tables repeat the same names and lists over and over, so these are handed out again. */
const met: string[] = new Array(4096).fill("");

/** The UTF-8 text between two positions. */
export function decodeText(bytes: Uint8Array, start: number, end: number): string {
  const size = end - start;
  if (size === 0) return "";
  if (size > LONG_TEXT) return utf8.decode(bytes.subarray(start, end));
  const slot = slotOf(bytes, start, end);
  const last = met[slot] as string;
  if (last.length === size && sameAscii(last, bytes, start)) return last;
  const text = decodeShort(bytes, start, end);
  met[slot] = text;
  return text;
}

/** Where a text is kept in `met`. The last byte doesn't count, as all lists end in "]". */
function slotOf(bytes: Uint8Array, start: number, end: number): number {
  const first = bytes[start] as number;
  const middle = bytes[(start + end) >> 1] as number;
  const last = bytes[end - 2] as number;
  return ((end - start) * 31 + first * 7 + middle * 17 + last * 131) % met.length;
}

function sameAscii(text: string, bytes: Uint8Array, start: number): boolean {
  for (let i = 0; i < text.length; i++) if (text.charCodeAt(i) !== bytes[start + i]) return false;
  return true;
}

function decodeShort(bytes: Uint8Array, start: number, end: number): string {
  let count = 0;
  for (let i = start; i < end; ) {
    const byte = bytes[i++] as number;
    if (byte < 0x80) units[count++] = byte;
    else if (byte < 0xe0) units[count++] = ((byte & 0x1f) << 6) | following(bytes, i++);
    else if (byte < 0xf0) {
      units[count++] = ((byte & 0x0f) << 12) | (following(bytes, i++) << 6) | following(bytes, i++);
    } else return utf8.decode(bytes.subarray(start, end));
  }
  const list = lists[count] as number[];
  for (let i = 0; i < count; i++) list[i] = units[i] as number;
  return String.fromCharCode.apply(null, list);
}

function following(bytes: Uint8Array, at: number): number {
  return (bytes[at] as number) & 0x3f;
}
