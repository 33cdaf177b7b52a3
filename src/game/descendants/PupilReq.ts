import { send, sendOnce } from "../../net/send";

export const PupilReq = {
  CSPupilSoltList: () => send("CSPupilSoltList", {}),
  /** `eduLv` is the school, the names are those that the server has chosen. */
  CSNameGiving: (index: number, eduLv: number, pupilName: string[]) =>
    sendOnce("CSNameGiving", { index, eduLv, pupilName }),
  CSEducation: (index: number) => sendOnce("CSEducation", { index, onefis: 0 }),
  /** Gives a pupil some vitality pills. */
  CSUseItemRecovery: (index: number, useCount: number) => sendOnce("CSUseItemRecovery", { index, useCount }),
  CSAdult: (index: number) => sendOnce("CSAdult", { index }),
};
