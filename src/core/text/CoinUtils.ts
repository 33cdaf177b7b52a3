import { CRechargeGoods } from "../../data/tables";
import { App } from "../App";

/** Stands where a product has no price. */
const NO_PRICE = "99999999";

/** Prices in the player's currency. */
export class CoinUtils {
  /** If there are no prices in the player's currency, the whole client changes to dollars. */
  static getRealMoney(productId: number, withSign = false): string {
    const row = CRechargeGoods.take(productId);
    if (row && !Object.hasOwn(row, App.currencyCode)) {
      App.currencyCode = "USD";
      App.currencyflag = "$";
    }
    const price = row ? String(row[App.currencyCode as "USD"]) : NO_PRICE;
    return withSign ? `${App.currencyflag}${price}` : price;
  }
}
