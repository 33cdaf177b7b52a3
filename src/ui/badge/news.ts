import { EuiUtils } from "../../core/eui/EuiUtils";
import type { NotificationName } from "../../core/notice/AppConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { guard } from "../../platform/events/Emitter";
import type { Component } from "../../platform/kit/Component";
import { after } from "../../platform/time/Timers";
import type { EsystemType } from "../open/EsystemType";
import { RedPointUtil } from "./RedPointUtil";

type Test = () => boolean;

/** A feature that can tell itself whether something waits inside. */
export interface News {
  readonly test: Test;
  readonly changedBy: readonly NotificationName[];
}

/** What hangs on a host: the badge of a feature, of any of several, or a test. */
export type BadgeOf = EsystemType | readonly EsystemType[] | Test;

interface Badge {
  readonly of: BadgeOf;
  readonly floats: boolean;
}

const sources = new Map<EsystemType, News>();
const badges = new Map<Component, Badge>();
/** What the tests have told while badges are being drawn; null otherwise. */
let told: Map<EsystemType, boolean> | null = null;
let isDue = false;

/**
 * Tells how to find out whether a feature has news. Stands beside the feature's model; without it, the server's badge
 * counts:
 *
 *     tellNews(EsystemType.Mail, { test: () => MailUtil.model.hasUnread, changedBy: ["Mail_Update_Info"] });
 */
export function tellNews(systemId: EsystemType, news: News): void {
  sources.set(systemId, news);
  listen(news.changedBy);
}

function listen(names: readonly NotificationName[]): void {
  for (const name of names) NotificationMgr.addNotification(name, drawBadges, sources);
}

/** Whether something waits inside a feature: as it tells itself, else as the server told. */
export function hasNews(systemId: EsystemType): boolean {
  const known = told?.get(systemId);
  if (known !== undefined) return known;
  const isOn = sources.get(systemId)?.test() ?? RedPointUtil.getPoinFlagBySysId(systemId);
  told?.set(systemId, isOn);
  return isOn;
}

/**
 * Shows the badge of a host, its child "redPoint", whenever there is news, for good or until something else hangs
 * there: `hangBadge(btn_mail, EsystemType.Mail)`. Tests run once a frame at most, however much changes. A floating
 * badge lies above everything in its window.
 */
export function hangBadge(host: Component, of: BadgeOf, floats = false): void {
  badges.set(host, { of, floats });
  drawBadges();
}

/** News at some of a feature's own places, as the server told: `hangBadge(btn_log, newsAt(EsystemType.Guild, 2, 7))`. */
export const newsAt =
  (systemId: EsystemType, ...places: readonly number[]): Test =>
  () =>
    places.some((place) => RedPointUtil.Model.getRPModuleFlag(systemId, place));

/** Draws all badges anew, once a frame at most. Only needed for news that no notification tells of. */
export function drawBadges(): void {
  if (isDue) return;
  isDue = true;
  after(0, drawAll);
}

function drawAll(): void {
  isDue = false;
  told = new Map();
  for (const [host, badge] of badges) {
    if (host.disposed) badges.delete(host);
    else guard(() => EuiUtils.showRedPoint(host, isOn(badge.of), badge.floats), null);
  }
  told = null;
}

function isOn(of: BadgeOf): boolean {
  if (typeof of === "function") return of();
  return typeof of === "object" ? of.some(hasNews) : hasNews(of);
}

listen(["RedPoint_Update", "UPDATE_SYSTEM_OPEN", "UPDATE_ROLE_LVL", "ROLE_INIT_FINISH"]);
