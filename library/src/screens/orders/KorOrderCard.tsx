import type { ComponentProps } from 'react';
import { KorRowWithText } from './KorRowWithText';

type Props = Pick<ComponentProps<typeof KorRowWithText>, 'lefttext' | 'righttext' | 'image' | 'onPress'>;

/** Some texts contain a colon already. */
const withColon = (name: string) => (name.includes(':') ? name : `${name}:`);

/** A row of the order confirmation. */
export const KorOrderCard = ({ testID, ...row }: Props & { testID?: string }) => (
  <KorRowWithText
    {...row}
    lefttext={withColon(row.lefttext)}
    nameID={testID ? `${testID}_lbl` : `brsd_korordercard_available_text${row.lefttext}`}
    valueID={testID ? `${testID}_right_label` : `brsd_korordercard_confirmadetail_text${row.righttext}`}
  />
);

/** The same for the numbers of order and payment, with other test identifiers. */
export const KorOrderCardID = (row: Props) => (
  <KorRowWithText
    {...row}
    lefttext={withColon(row.lefttext)}
    nameID="brsd_korordercardID_available_text"
    valueID="brsd_korordercardID_text_lbl"
  />
);
