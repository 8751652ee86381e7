import { flag, record, text, type Reader } from '../read';
import { memberRecord, type Member } from './member';

/** All words after the first are the last name. */
export function splitName(fullName: string) {
  const [firstname = '', ...others] = fullName.trim().split(/\s+/);
  return { firstname, ...(others.length && { lastname: others.join(' ') }) };
}

const refusal = record({ error: flag, message: text });

/** The answer to an enrolment. A refusal has the status of a success. */
export const enrolledMember: Reader<Member> = (input) => {
  const { error, message } = refusal(input) ?? {};
  return error && message ? undefined : memberRecord(input);
};
