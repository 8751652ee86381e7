import { list, needed, number, record, text, type Read } from '../read';

const trackers = list(
  record({ code: needed(text), current_value: needed(number), max_value: needed(number) }),
);
export const tierProgress = record({ tier_progress_tracker: needed(trackers) });
export type TierTracker = NonNullable<Read<typeof trackers>>[number];

/** How far a member has come towards the next tier, or towards keeping the highest one. */
export function progressIn(trackers: TierTracker[]) {
  const tracker =
    trackers.find(({ code }) => code.includes('UPG_')) ??
    trackers.find(({ code }) => code.includes('REN_ELITE'));
  if (!tracker) return undefined;
  const { current_value: current, max_value: max } = tracker;
  const percent = current >= max ? 100 : (current / max) * 100;
  const needed = Math.trunc(max) - Math.trunc(current);
  return { percent, pointsNeeded: needed >= 0 ? needed : undefined };
}
