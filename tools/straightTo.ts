import type { GameServer } from "../standin/game/GameServer";
import { logIn } from "./logIn";

const ACCOUNT = "沈墨白";

/**
 * For an address such as "/?panel=BagMainPanel&params=[2]": a script that logs the page in, past all screens, and
 * opens the panel. `account` names another player.
 */
export async function straightTo(query: URLSearchParams, game: GameServer): Promise<string> {
  const entering = await logIn(game, query.get("account") ?? ACCOUNT);
  const wish = { panel: query.get("panel"), params: query.get("params") };
  return `<script type="module">await ${entering}; (${visit})(${JSON.stringify(wish).replaceAll("<", "\\u003c")})</script>`;
}

/** Runs in the page. */
const visit = `({ panel, params }) => {
  if (panel) App.ViewMgr.openPanel(panel, params ? JSON.parse(params) : (findClass(panel)?.sample?.() ?? null));
}`;
