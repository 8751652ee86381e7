import type { MarketConfig } from '../markets';
import { isMobileNumber } from '../mobileNumbers';
import { emailFault, fullNameFault } from '../validation';
import {
  companionCount,
  companionEntries,
  type Appointment,
  type AppointmentCustomerData,
  type CompanionEntry,
} from './booking';
import { dayOf } from './times';

/** The shopper's own details, without those of the companions. */
export type Booker = Omit<AppointmentCustomerData, 'companionDetails'>;

/**
 * The fields of the page for the details. The names of a companion's fields end with a number, which stays the same when
 * another companion is removed.
 */
interface DetailFields extends Booker {
  [name: `name${number}`]: string;
  [birthday: `birthday${number}`]: string;
}

/** The fields of a companion. Without `companion` they are undefined, which removes the companion from the page. */
export const companionFields = (number: number, companion?: CompanionEntry): Partial<DetailFields> => ({
  [`name${number}`]: companion?.fullName,
  [`birthday${number}`]: companion?.dateOfBirth,
});

/** The numbers of the companions on the page. */
export const companionNumbersIn = (fields: DetailFields) =>
  Object.keys(fields)
    .map((field) => Number(/^name(\d+)$/.exec(field)?.[1]))
    .filter((number) => fields[`name${number}`] !== undefined);

/** The fields as the shopper has last filled them in, or else empty fields for the shopper and all companions. */
export function fieldsOf({ appointmentType, customerData }: Appointment): DetailFields {
  const { companionDetails, ...booker } = customerData ?? {
    fullName: '',
    userDOB: '',
    mail: '',
    mobile: '',
    companionDetails: companionEntries(appointmentType ? companionCount(appointmentType) : 0),
  };
  return Object.assign(
    booker,
    ...companionDetails.map((companion, index) => companionFields(index, companion)),
  );
}

export const detailsIn = (fields: DetailFields): AppointmentCustomerData => ({
  fullName: fields.fullName,
  userDOB: fields.userDOB,
  mail: fields.mail,
  mobile: fields.mobile,
  companionDetails: companionNumbersIn(fields).map((number) => ({
    fullName: fields[`name${number}`],
    dateOfBirth: fields[`birthday${number}`],
  })),
});

function birthdayFault(day: string) {
  if (!day) return 'field_is_mandatory';
  return day > dayOf(new Date()) ? 'please_enter_a_valid_date_of_birth' : undefined;
}

/** The key of the error text for each field. Names of companions that the service has `stored` are valid. */
export function detailFaults(fields: DetailFields, market?: MarketConfig, stored: string[] = []) {
  const ofCompanions = companionNumbersIn(fields).flatMap((number) => {
    const name = fields[`name${number}`];
    return [
      [`name${number}`, stored.includes(name) ? undefined : fullNameFault(name)],
      [`birthday${number}`, birthdayFault(fields[`birthday${number}`])],
    ];
  });
  return {
    fullName: fullNameFault(fields.fullName),
    userDOB: birthdayFault(fields.userDOB),
    mail: emailFault(fields.mail),
    mobile: isMobileNumber(fields.mobile, market) ? undefined : 'please_enter_your_valid_mobile_number',
    ...(Object.fromEntries(ofCompanions) as Partial<
      Record<`name${number}`, ReturnType<typeof fullNameFault>>
    >),
  } as const;
}
