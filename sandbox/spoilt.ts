/** Copies of a response with each single field in turn null, of another type, and missing. */
export function* spoilt(answer: unknown): Generator<[place: string, answer: unknown]> {
  if (typeof answer !== 'object' || !answer) return;
  for (const [key, value] of Object.entries(answer)) {
    const having = (other: unknown) =>
      Array.isArray(answer) ? answer.with(Number(key), other) : { ...answer, [key]: other };
    yield [`${key} null`, having(null)];
    yield [`${key} of another kind`, having(typeof value === 'object' ? '<html>' : [{}])];
    yield [`${key} away`, having(undefined)];
    for (const [place, inner] of spoilt(value)) yield [`${key}.${place}`, having(inner)];
  }
}
