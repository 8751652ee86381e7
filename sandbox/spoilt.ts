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
    const withValue = (other: unknown) =>
      Array.isArray(answer) ? answer.with(Number(key), other) : { ...answer, [key]: other };
    yield [`${key} away`, withValue(undefined), 'missing'];
    yield [`${key} empty`, withValue(''), 'empty'];
    yield [`${key} blank`, withValue(' '), 'empty'];
    yield [`${key} an empty list`, withValue([])];
    yield [`${key} null`, withValue(null)];
    yield [`${key} of another kind`, withValue(typeof value === 'object' ? '<html>' : [{}])];
    for (const [place, inner, kind] of malformedCopiesOf(value))
      yield [`${key}.${place}`, withValue(inner), kind];
  }
}
