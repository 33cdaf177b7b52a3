/** The player's tax office, and what the home of the war shows of the income. */
export class BusinessWarTaxData {
  static level = 1;
  /** Server time in milliseconds. */
  static lastDrawTime = 0;
  static totalMney = 0;
}
