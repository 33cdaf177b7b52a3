import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { CoinUtils } from "../../core/text/CoinUtils";
import { CRechargeGoods } from "../../data/tables";
import { toBase64 } from "../../platform/bytes/base64";
import { shell } from "../../platform/page/Shell";
import { askService, formFor, withoutSecrets } from "./askService";

const PATH = "/recharge/GetOrderId";

/** Values reach the shell as one text that it cuts at the commas. */
const inOnePiece = (text: string) => text.replaceAll(",", "，");

/** Gets an order from the operator's service and hands it to the shell, which takes the payment. */
export function orderGoods(goodsId: number, extra: string | number): void {
  const goods = CRechargeGoods.take(goodsId);
  if (!goods) {
    Log.log(`RechargeGoods表不存在id:${goodsId}`);
    return;
  }
  const { id, productName, productDesc } = goods;
  const { roleData } = App;
  const form = {
    roleid: String(roleData.id),
    rolename: roleData.name,
    extension: toBase64(new TextEncoder().encode(extra === "" ? `${goodsId}` : `${goodsId},${extra}`)),
    productDesc,
    money: CoinUtils.getRealMoney(goodsId),
    productID: id,
    productName,
  };
  Log.log(`支付订单请求：${withoutSecrets({ ...formFor(PATH), ...form })}`);
  askService<string>(PATH, {
    form,
    success(orderId) {
      const { tag = "", name = "" } = App.currServerData ?? {};
      const order = [
        roleData.id,
        inOnePiece(roleData.name),
        tag,
        orderId,
        inOnePiece(productName),
        inOnePiece(productDesc),
        CoinUtils.getRealMoney(id),
        inOnePiece(name),
        id,
      ];
      shell.call("doPay", order.join(","));
    },
  });
}
