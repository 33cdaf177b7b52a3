/** The player's tax office. */
export class BusinessWarTaxData {
  static level = 1;
  /** Server time in milliseconds. */
  static lastDrawTime = 0;
  static totalMney = 0;
}
