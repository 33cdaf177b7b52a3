import type { Feature } from "../Feature";
import { decline, fillBerths, ordersOf, sail, tellGoods, tellState, unload } from "../harbour";

const [OK, REFUSED] = [1, 2];

export const answers: Feature["answers"] = {
  CSShipOrderList(role) {
    fillBerths(role);
    role.send("SCShipOrderList", { shipOrderList: ordersOf(role) });
    tellState(role);
  },

  CSTrade(role, { shipId }) {
    const ship = sail(role, shipId);
    role.send("SCTrade", { resultCode: ship ? OK : REFUSED, ship });
    if (!ship) return;
    tellGoods(role);
    tellState(role);
  },

  CSGetReward(role, { shipId }) {
    const unloaded = unload(role, shipId);
    role.send("SCGetReward", { resultCode: unloaded ? OK : REFUSED, ...unloaded });
    if (unloaded) tellState(role);
  },

  CSUpdateOrder(role, { shipId }) {
    const updateShip = decline(role, shipId);
    role.send("SCUpdateOrder", updateShip ? { resultCode: OK, shipId, updateShip } : { resultCode: REFUSED });
    if (updateShip) tellState(role);
  },

  CSOneKeyGetProItem: tellGoods,
  CSGetProItem: tellGoods,
  CSGMCmd: tellGoods,
};

export const welcome = tellState;
