/** All words after the first are the last name. */
export function splitName(fullName: string) {
  const [firstname = '', ...others] = fullName.trim().split(/\s+/);
  return { firstname, ...(others.length && { lastname: others.join(' ') }) };
}
