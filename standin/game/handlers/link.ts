import type { Feature } from "../Feature";

export const lineAnswers: Feature["lineAnswers"] = {
  CSHeartBeat(session) {
    session.send("SCHeartBeat", { sysTime: session.server.now() });
  },
};
