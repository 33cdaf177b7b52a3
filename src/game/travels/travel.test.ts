import { beforeEach, expect, it } from "vitest";
import { messagesTo, surround } from "../../core/trial";
import { proto } from "../../net/proto";
import { ETravelGiftType } from "./TravelConts";
import { TravelCtrl } from "./TravelCtrl";
import { TravelModel } from "./TravelModel";

const [ITEM, CONFIDANT, REPUTATION, HERO, SPIRIT] = [1, 2, 3, 4, 5];
const [PLAYED, MERGED] = [1, 2];

let model: TravelModel;
beforeEach(() => {
  model = new TravelModel();
});

const reward = (type: number, count: number, baseId = 0, cId = 0) =>
  Object.assign(new proto.RewardItem(), { type, count, baseId, cId });
const event = (event_id: number, specicalMark: number, ...rewardList: proto.RewardItem[]) =>
  Object.assign(new proto.EventStruct(), { event_id, specicalMark, rewardList });
const awards = () => model.awardList.map(({ type, count }) => [type, count]);

it("adds up the awards of many journeys, and lets adventures wait for their turn", () => {
  const rewards = [reward(ITEM, 1, 2012), reward(REPUTATION, 5), reward(CONFIDANT, 1, 0, 3001)];
  const more = [reward(ITEM, 2, 2012), reward(REPUTATION, 7), reward(CONFIDANT, 1, 0, 3002)];
  model.setEventList(
    [
      event(1, MERGED, ...rewards),
      event(4001, PLAYED),
      event(2, MERGED, ...more),
      event(4001, PLAYED, reward(HERO, 3)),
    ],
    10,
  );
  expect(awards()).toEqual([
    [ITEM, 3],
    [REPUTATION, 12],
    [CONFIDANT, 1],
    [CONFIDANT, 1],
  ]);
  expect([model.takeNext(), awards()]).toEqual([4001, []]);
  expect([model.takeNext(), awards(), model.currentEventId]).toEqual([4001, [[HERO, 3]], 4001]);
  expect(model.takeNext()).toBeUndefined();
});

it("tells the last event of a single journey, and keeps what a decision brings apart", () => {
  model.setEventList([event(1, MERGED, reward(ITEM, 1, 7)), event(2, MERGED, reward(ITEM, 1, 7))], 0);
  expect([model.currentEventId, awards()]).toEqual([2, [[ITEM, 2]]]);
  model.addAwardList([reward(ITEM, 1, 7), reward(SPIRIT, 5)]);
  expect(awards()).toEqual([
    [ITEM, 2],
    [ITEM, 1],
  ]);
});

it("keeps the progress with confidants when the server tells only dates", () => {
  const progress = (cId: number) => Object.assign(new proto.ProgressConfidant(), { cId, progress: 2 });
  const date = (cId: number, get_to_know_time: number) =>
    Object.assign(new proto.ConfidantDateStruct(), { cId, data: 9, get_to_know_time });
  model.updateConfidantData([progress(1), progress(2)], [date(3, 50)]);
  model.updateConfidantData([], [date(1, 70)]);
  expect([model.progressConfidant.size, model.confidantDate.size]).toEqual([2, 2]);
  model.updateConfidantData([progress(2)], []);
  expect([model.progressConfidant.size, model.confidantDate.size]).toEqual([1, 0]);
});

it("takes only gifts that are there, and no more than a day allows", () => {
  model.sjList = ["1", "2", "3"].map((roleId, i) =>
    Object.assign(new proto.FriendStruct(), { simpleRoleDate: { roleId }, received: i ? 1 : 3, canGive: 1 }),
  );
  model.canReviedCount = 1;
  model.receive(model.waitingGifts);
  model.updateGiftStatus(["1", "9"], ETravelGiftType.SEND_TYPE2);
  const states = model.sjList.map(({ received }) => received);
  expect([states, model.canReviedCount]).toEqual([[1, 3, 1], 0]);
});

it("asks how much spirit there is after a pill on the map and after a drink, not after other events", () => {
  let isMapThere = true;
  const asked = surround({ ViewMgr: { isShow: () => isMapThere } });
  const ctrl = new TravelCtrl();
  const bring = messagesTo(() => ctrl);
  const use = () => bring("SCUseItem", { resultCode: 1 });
  use();
  isMapThere = false;
  use();
  for (const kind of [SPIRIT, ITEM])
    bring("SCProcessSpecialEvent", { resultCode: 1, reward: [reward(kind, 5)] });
  expect(asked).toEqual(["CSTravelDate", "CSTravelDate"]);
});
