import { t } from '../../i18n';

/** The opening hours of a day: "10:00 to 22:00". With a dash, Arabic would show the times in reverse order. */
export const hoursText = (hours: string) => hours.trim().replace(/\s*-\s*/g, ` ${t('to')} `) || t('holiday');
