import { beforeAll, expect, it } from "vitest";
import { setApp } from "../../core/trial";
import { CAdorning, CGuest, CIdentity, CSkin } from "../../data/tables";
import { Component } from "../../platform/kit/Component";
import { stage } from "../../platform/stage/Stage";
import { heroLook, ownLook, playerHead, playerLook } from "./looks";
import { PersonFigure } from "./PersonFigure";

beforeAll(() => {
  CIdentity.hash.put(2, { id: 2, sex: 2, head_id: "1" } as never);
  CAdorning.hash.put(1, { id: 1, painting: "first" } as never);
  CAdorning.hash.put(2, { id: 2, painting: "other" } as never);
  CGuest.hash.put(1, { id: 1, painting: "hero", usePng: "still" } as never);
  CGuest.hash.put(2, { id: 2, painting: "0", usePng: "still" } as never);
  CSkin.hash.put(9, { id: 9, model: "festive" } as never);
  const roleData = { id: "7", sex: 2, curSkinId: 3, getPlayerSkinUrl: () => "dress" };
  setApp({ ServantUtil: { getSetvantInfo: () => ({ fId: 0 }) }, roleData });
});

it("a hero shows in the worn skin, else as painted, else as a still picture", () => {
  const looks = [heroLook(1, 9), heroLook(1), heroLook(2)];
  expect(looks.map(({ model, picture }) => model || picture)).toEqual([
    "festive",
    "hero",
    "resource/assets/image/full/still.png",
  ]);
});

it("in one dress the player, neighbours and robots differ, and rivals wear the colours of their side", () => {
  const other = (roleId: string) => ({ roleId, sex: 1, curIdSkin: 3 });
  const looks = [
    ownLook(),
    playerLook({ ...other("7"), sex: 2 }, "blue"),
    ...["900001", "900002", "-5"].map((id) => playerLook(other(id))),
    playerLook(other("90071992547409931"), "red"),
  ];
  expect(looks.map(({ model }) => model)).toEqual([
    "dress-woman0",
    "dress-woman0blue",
    "dress-man4",
    "dress-man5",
    "dress-man6",
    "dress-man3red",
  ]);
});

it("players who keep the first head show their own face, others the head that they have chosen", () => {
  const heads = [
    { roleId: "7", headId: 1 },
    { roleId: "8", headId: 1 },
    { roleId: "8", headId: 2 },
  ];
  expect(heads.map(playerHead)).toEqual([
    "resource/assets/image/head/first.png",
    "resource/assets/image/head/first-woman9.png",
    "resource/assets/image/head/other.png",
  ]);
});

it("the model rests while its holder is away, and another one takes its place", () => {
  const holder = new Component();
  const figure = new PersonFigure(holder);
  const model = () => figure.avatar?.sid;
  figure.show({ model: "hero" });
  const seen = [model()];
  stage.root.addChild(holder);
  seen.push(model());
  const first = figure.avatar;
  figure.show({ model: "hero" });
  expect(figure.avatar).toBe(first);
  figure.show({ model: "festive" });
  seen.push(model());
  holder.removeFromParent();
  seen.push(model());
  stage.root.addChild(holder);
  expect([...seen, model(), holder.children.length]).toEqual([
    undefined,
    "hero",
    "festive",
    undefined,
    "festive",
    1,
  ]);
  holder.removeFromParent();
});

it("a person who fits the holder still does when that has grown", () => {
  const holder = new Component();
  const figure = new PersonFigure(holder, "fit");
  stage.root.addChild(holder);
  const fitIn = (height: number, then: () => void) => {
    holder.setSize(600, height);
    then();
    return [figure.avatar?.y, figure.avatar?.scaleY];
  };
  const show = () => figure.show({ model: "hero" });
  const sizes = [fitIn(430, show), fitIn(860, show), fitIn(215, () => stage.emit("resize"))];
  expect(sizes).toEqual([
    [430, 0.5],
    [860, 1],
    [215, 0.25],
  ]);
  holder.removeFromParent();
});
