const channels = (hex: string) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));

/** Mixes two colours given as "#rrggbb"; `by` is the second one's share. */
export function mix(from: string, to: string, by: number) {
  const target = channels(to);
  return `#${channels(from)
    .map((value, index) =>
      Math.round(value + (target[index] - value) * by)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}

export const lighter = (colour: string, by: number) => mix(colour, '#ffffff', by);
export const darker = (colour: string, by: number) => mix(colour, '#1a1013', by);

function brightness(colour: string) {
  const [red, green, blue] = channels(colour);
  return red * 0.3 + green * 0.59 + blue * 0.11;
}

export const isDark = (colour: string) => brightness(colour) < 130;

/** The colour of the two with enough contrast on white. */
export const onWhite = (one: string, other: string) => (brightness(one) < brightness(other) ? one : other);
