import type { GameServer } from "../standin/game/GameServer";
import type { Role } from "../standin/game/Role";
import { TestClient } from "../standin/game/TestClient";

/** The account's role, made by a first login where there is none. */
export async function roleOf(game: GameServer, account: string): Promise<Role> {
  // A test or tool that controls the server needs no token.
  game.tokens.delete(account);
  if (!game.roles.has(account)) (await TestClient.enter(game, account)).socket.close();
  return game.roles.get(account) as Role;
}

/**
 * A script for the client's page: past the login screens to the main view, with a new role where the account has
 * none. The opening play and the stories of tasks have been heard by then, unless a newcomer is wanted.
 */
export async function logIn(game: GameServer, account: string, isNewcomer = false): Promise<string> {
  const role = await roleOf(game, account);
  if (!isNewcomer) role.openingSeen = true;
  const wish = JSON.stringify({ account, isNewcomer, ...game.address }).replaceAll("<", "\\u003c");
  return `(${enter})(${wish})`;
}

/** Waits on even if the client offers to begin anew, since it may still go on by itself. */
const enter = `async ({ account, isNewcomer, host, port }) => {
  const until = async (test) => {
    for (let stuck = 0; !test(); stuck += document.querySelector("#loading_page button") ? 1 : 0) {
      if (stuck > 400) throw new Error("the client doesn't start");
      await new Promise((go) => setTimeout(go, 50));
    }
  };
  const shows = (name) => globalThis.App?.ViewMgr?.isShowAndVisible(name);
  await until(() => shows("LoginMainView") && App.isGameLoaded);
  await until(() => !App.isOperator() || App.currServerData?.isConfirmed);
  const told = isNewcomer ? [] : Object.values(findClass("CTask").hash.proto);
  for (const { id } of told) App.TaskUtil.playedStoryIdArr.add(id);
  App.accountId = account;
  App.NetManager.init(host, port);
  await until(() => shows("MainView"));
}`;
