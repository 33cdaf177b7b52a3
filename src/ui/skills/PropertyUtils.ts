import { CQuality } from "../../data/tables";

/** Rates are kept in basis points and shown as percentages. */
const RATE = 2;

export class PropertyUtils {
  static valueFormat(attributeId: number, value: number): string {
    return CQuality.take(attributeId)?.type === RATE ? `${(value * 100) / 10_000}%` : `${value}`;
  }

  /** What an attribute does; "[0]" stands for the value. */
  static getPropDes(attributeId: number): string {
    return CQuality.take(attributeId)?.dec ?? "";
  }
}
