import beautyIcon from '../../../library/assets/images/beautyIcon/beautyDark.png';
import hearingIcon from '../../../library/assets/images/hearingCare/hearingCare.png';
import opticsIcon from '../../../library/assets/images/optics/optics.png';
import pharmacyIcon from '../../../library/assets/images/pharmacyIcon/pharmacy.png';

const ROWS = [
  { id: 'BeautyandSkin', img: beautyIcon, customBg: 'rgba(204, 0, 0, 0.05)' },
  { id: 'HealthandPharmacy', img: pharmacyIcon, customBg: 'rgba(57, 181, 74, 0.06)' },
  { id: 'Optics', img: opticsIcon, customBg: 'rgba(66, 133, 244, 0.05)' },
  { id: 'Hear', img: hearingIcon, customBg: 'rgba(204, 0, 0, 0.05)' },
];

/** The icon and the background of a programme in the list, found by a word in its id. */
export function lookOf(programId: string) {
  const { img, customBg } = ROWS.find(({ id }) => programId.includes(id)) ?? {};
  return { img, customBg };
}

const BY_NAME: Partial<Record<string, number>> = {
  'Beauty and Skin': beautyIcon,
  'الجمال والبشرة': beautyIcon,
  'Health and Pharmacy': pharmacyIcon,
  'الصحة والصيدلة': pharmacyIcon,
  Optics: opticsIcon,
  Hear: hearingIcon,
};

/** The icon of a programme that was chosen or booked, found by its name. */
export const iconOf = (programName: string) => BY_NAME[programName];
