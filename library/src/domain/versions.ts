import { always, or, text, type Read } from './read';

/** The numbers of "1.32.1340.99"; of "1.2.3-beta" those before the suffix. */
const numbersOf = (version = 'none') =>
  version
    .match(/^\d[\d.]*|^$/)?.[0]
    .split('.')
    .map(Number) ?? [NaN];

/**
 * Negative for an older version, positive for a newer one, compared part by part: 2.0 is newer than 1.9.9.
 * NaN when one is no version, so that every comparison with it is false.
 */
function compare(version: string, other?: string) {
  const [own, limit] = [numbersOf(version), numbersOf(other)];
  for (let part = 0; part < Math.max(own.length, limit.length); part += 1) {
    const difference = (own[part] ?? 0) - (limit[part] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

/** The versions of the app that the shop still supports. */
const limits = always({
  /** Older ones must update. */
  minSupportedVersion: text,
  /** Older ones are offered an update. */
  forceUpgradeVersion: text,
});

const message = always({ en: text, ar: text });

export const updates = always({
  versions: always({ android: limits, iOS: limits }),
  message: always({ forceUpdate: message, basicUpdate: message }),
  APP_STORE_LINK_ID: or(text, ''),
});

export function updateVerdict(
  version: string,
  { minSupportedVersion, forceUpgradeVersion }: Read<typeof limits>,
): 'forced' | 'optional' | undefined {
  const sinceOldest = compare(version, minSupportedVersion);
  if (sinceOldest < 0) return 'forced';
  return sinceOldest >= 0 && compare(version, forceUpgradeVersion) < 0 ? 'optional' : undefined;
}
