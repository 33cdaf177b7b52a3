import type { Ramp } from "../../look";
import type { Head } from "../Head";

/** The colours of what is on a head. */
interface HeadColours {
  hair: Ramp;
  hat: Ramp;
  band: Ramp;
  jewel: Ramp;
}

/** Hair and hat together: what lies behind the head, and what over the brow. */
export type Headdress = (head: Head, colours: HeadColours) => { behind: string; over: string };
