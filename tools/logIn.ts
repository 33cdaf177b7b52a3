import type { GameServer } from "../standin/game/GameServer";
import { TestClient } from "../standin/game/TestClient";

/**
 * A script for the client's page: past the login screens to the main view, with a new role where the account has
 * none. The opening play and the stories of tasks have been heard by then, unless a newcomer is wanted.
 */
export async function logIn(game: GameServer, account: string, isNewcomer = false): Promise<string> {
  if (!game.roles.has(account)) (await TestClient.enter(game, account)).socket.close();
  const role = game.roles.get(account);
  if (role && !isNewcomer) role.openingSeen = true;
  const wish = JSON.stringify({ account, isNewcomer, ...game.address }).replaceAll("<", "\\u003c");
  return `(${enter})(${wish})`;
}

const enter = `async ({ account, isNewcomer, host, port }) => {
  const until = async (test) => { while (!test()) await new Promise((go) => setTimeout(go, 50)); };
  const shows = (name) => globalThis.App?.ViewMgr?.isShowAndVisible(name);
  await until(() => shows("LoginMainView") && App.isGameLoaded);
  const told = isNewcomer ? [] : Object.values(findClass("CTask").hash.proto);
  for (const { id } of told) App.TaskUtil.playedStoryIdArr.add(id);
  App.accountId = account;
  App.NetManager.init(host, port);
  await until(() => shows("MainView"));
}`;
