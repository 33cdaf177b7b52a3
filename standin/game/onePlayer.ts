import { GameServer } from "./GameServer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

/**
 * A server with a new player, to try a feature on:
 *
 *     beforeEach(async () => {
 *       ({ server, player, role } = await onePlayer(() => now));
 *     });
 */
export async function onePlayer(clock?: () => number) {
  const server = await GameServer.start({ clock });
  const player = await TestClient.enter(server, "ann");
  return { server, player, role: server.roles.get("ann") as Role };
}
