import { always, anyText, or, text, type Read } from './read';

/** The numbers in a version such as "1.32.1340.99", without a suffix such as "-beta". An empty text is version 0. */
const numbersOf = (version = 'none') =>
  version
    .match(/^\d[\d.]*|^$/)?.[0]
    .split('.')
    .map(Number) ?? [NaN];

/**
 * Negative if `version` is older than `other`, positive if it is newer. The parts are compared one by one: 2.0 is newer
 * than 1.9.9. If one of the texts is not a version, the result is NaN, and every comparison with NaN is false.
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
  minSupportedVersion: anyText,
  /** Older ones are offered an update. */
  forceUpgradeVersion: anyText,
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
