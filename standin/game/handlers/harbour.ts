import type { Feature } from "../Feature";
import { decline, fillBerths, ordersOf, sail, tellGoods, tellState, unload } from "../harbour";

export const answers: Feature["answers"] = {
  CSShipOrderList(role) {
    fillBerths(role);
    role.send("SCShipOrderList", { shipOrderList: ordersOf(role) });
    tellState(role);
  },

  CSTrade(role, { shipId }) {
    const ship = sail(role, shipId);
    role.reply("SCTrade", ship && { ship });
    if (ship) tellState(role);
  },

  CSGetReward(role, { shipId }) {
    const unloaded = unload(role, shipId);
    role.reply("SCGetReward", unloaded);
    if (unloaded) tellState(role);
  },

  CSUpdateOrder(role, { shipId }) {
    const updateShip = decline(role, shipId);
    role.reply("SCUpdateOrder", updateShip && { shipId, updateShip });
    if (updateShip) tellState(role);
  },
};

/** Any message may have brought or used up goods: they come from shops and fields, with letters and rewards. */
export const afterwards = tellGoods;

export const welcome = tellState;

export const newDay = tellState;
