import { App } from "../../core/App";

/** How long a reminder that the player has followed stays away. */
export const REMINDER_MS = 300_000;

const YOUNG_DAYS = 3;

/** Whether a role is in its first days, in which badges remind the player of what there is to do. */
export const isYoungRole = (): boolean => App.roleData.createDay <= YOUNG_DAYS;
