import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CAdorning, CRobot } from "../../src/data/tables";
import { proto } from "../../src/net/proto";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { type LineUp, lineUpOf, powerOf } from "./fights";
import { Role } from "./Role";
import { isOpenTo } from "./unlocks";

export interface Rival {
  readonly role: Role;
  readonly lineUp: LineUp;
}

/** How strong the rivals of a search are, compared with who searches: from an easy prey to a lost cause. */
const strengths = [0.9, 0.6, 1.2, 0.75, 1.6, 1.05];
/** A neighbour may differ by this share from what is looked for. */
const TOLERANCE = 0.12;
/** How the power of a robot is spread over its heroes. */
const shares = [0.42, 0.33, 0.25];

export const rivalFrom = (role: Role): Rival => ({ role, lineUp: lineUpOf(role) });

/** Makes up somebody who is exactly as strong as wanted. Ids of such rivals are negative. */
function robot({ server }: Role, row: Readonly<CRobot>, power: number): Rival {
  const role = new Role(server, String(-row.id), row.robot_name, 1);
  role.vip = row.vip_lv;
  role.level = row.identity_lv;
  role.reputation = row.identity_lv * 450;
  role.worn.splice(0, 2, Number(row.head), Number(row.head_frame));
  const [first = 0, last = first] = numbersIn(row.guest_id);
  const lineUp = shares.slice(0, row.amount).map((share, pos) =>
    Object.assign(new proto.BattleGuestData(), {
      guestId: first + ((pos + row.id) % (last - first + 1)),
      ...{ pos, level: row.lev, start: 1, monSpeed: Math.max(1, Math.round(power * share)) },
    }),
  );
  return { role, lineUp };
}

/** Everybody who shows the same hero's face looks the same. */
const faceOf = (roleId: string, head = 0) => (CAdorning.take(head)?.sub_type ? `${head}` : roleId);

/** All possible rivals. Players are left alone until they can strike back. */
const othersThan = ({ server, id }: Role): Role[] => {
  const players = [...server.roles.values()].filter((one) => isOpenTo(one, EsystemType.BusinessWar));
  return [...server.neighbours, ...players].filter((one) => one.id !== id);
};

/** Rivals of all strengths around a power, and no face twice. */
export function findRivals(role: Role, power: number, among: readonly Role[] = othersThan(role)): Rival[] {
  const { server } = role;
  const others = among.map(rivalFrom);
  const faces = new Set<string>();
  const isNew = (roleId: string, head?: number) => !faces.has(faceOf(roleId, head));
  return strengths.map((strength) => {
    const wanted = power * strength;
    const near = others.filter(
      ({ role: { id, worn }, lineUp }) =>
        isNew(id, worn[0]) && Math.abs(powerOf(lineUp) / wanted - 1) < TOLERANCE,
    );
    const robots = rowsOf(CRobot).filter(({ id, head }) => isNew(String(-id), Number(head)));
    const rival = near.length ? server.pick(near) : robot(role, server.pick(robots), wanted);
    faces.add(faceOf(rival.role.id, rival.role.worn[0]));
    return rival;
  });
}
