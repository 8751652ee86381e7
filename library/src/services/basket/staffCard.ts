import { staffCard } from '../../api/environments';
import { staffCardStateOf } from '../../domain/basket/codes';

export const isStaffCard = (code = '') => !!staffCardStateOf(code, staffCard.prefix);

/** The code as reports may name it: the number of a staff card is confidential. */
export const codeForReports = (code: string) => (isStaffCard(code) ? 'staff card' : code);
