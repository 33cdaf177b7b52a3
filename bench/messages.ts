import { codec } from "../src/net/codec";
import { Inbox } from "../src/net/link/Inbox";
import { type MsgName, NetMsg } from "../src/net/NetMsg";
import { FrameWriter, HEAD_SIZE } from "../src/net/wire/FrameWriter";
import type { Bench } from "./measure";

const simpleRole = {
  roleId: "100001",
  name: "沈若蘭",
  roleLevel: 12,
  moneySpeed: 2 ** 34,
  headId: 4,
  title: "商賈",
};
const mixed: [MsgName, object][] = [
  ["SCHeartBeat", { sysTime: 1_700_000_000_000 }],
  ["SCSilver", { count: 123_456_789_012 }],
  [
    "SCUpdateRoleStatu",
    {
      pairList: [
        { key: 1001, value: 10 ** 12 },
        { key: 2, value: 4000 },
      ],
    },
  ],
  ["SCChat", { channl: 1, chatStruct: { simpleRoleData: simpleRole, msg: "大家好，今天去集市嗎？" } }],
  ["SCUpdateItem", { updateList: [1, 2, 3, 4].map((objId) => ({ baseId: 1000 + objId, objId, count: 5 })) }],
];

const FRAMES = 10_000;
const writer = new FrameWriter(codec);
const frames = mixed.map(([name, message]) => ({
  name,
  bytes: writer.write(NetMsg[name], name, message).slice(),
}));

/** One data event carries a few frames, as on a busy connection. */
const events: Uint8Array<ArrayBuffer>[] = [];
for (let i = 0; i < FRAMES; i += frames.length)
  events.push(new Uint8Array(frames.flatMap(({ bytes }) => [...bytes])));

const inbox = new Inbox({ connected: true });
let handled = 0;
for (const [name] of mixed) inbox.register(NetMsg[name], () => handled++, mixed);

export const benches: Bench[] = [
  {
    name: "messages: receive, decode and dispatch against decoding alone",
    aim: 1.2,
    ours() {
      for (const data of events) inbox.receive(data);
    },
    base() {
      for (let i = 0; i < FRAMES; i += frames.length)
        for (const { name, bytes } of frames) codec.decode(name, bytes, HEAD_SIZE);
    },
  },
];
