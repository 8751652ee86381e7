/**
 * Copies of a response, each with one field that is missing, empty, null or of another type. The back end sends an empty
 * text for a missing value. So a reader must return the same for the copies of the kind "empty" as for the "missing" one
 * before them.
 */
export function* malformedCopiesOf(
  answer: unknown,
): Generator<[place: string, answer: unknown, kind?: 'missing' | 'empty']> {
  if (typeof answer !== 'object' || !answer) return;
  for (const [key, value] of Object.entries(answer)) {
    const having = (other: unknown) =>
      Array.isArray(answer) ? answer.with(Number(key), other) : { ...answer, [key]: other };
    yield [`${key} away`, having(undefined), 'missing'];
    yield [`${key} empty`, having(''), 'empty'];
    yield [`${key} blank`, having(' '), 'empty'];
    yield [`${key} an empty list`, having([])];
    yield [`${key} null`, having(null)];
    yield [`${key} of another kind`, having(typeof value === 'object' ? '<html>' : [{}])];
    for (const [place, inner, kind] of malformedCopiesOf(value))
      yield [`${key}.${place}`, having(inner), kind];
  }
}
