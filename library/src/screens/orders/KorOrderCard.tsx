import type { ComponentProps } from 'react';
import { KorRowWithText } from './KorRowWithText';

type Props = Pick<ComponentProps<typeof KorRowWithText>, 'lefttext' | 'righttext' | 'image' | 'onPress'> & {
  testID?: string;
};

/** Some texts contain a colon already. */
const withColon = (name: string) => (name.includes(':') ? name : `${name}:`);

/** A row of the order confirmation. */
export const KorOrderCard = ({ testID, ...row }: Props) => (
  <KorRowWithText
    {...row}
    lefttext={withColon(row.lefttext)}
    nameID={testID ? `${testID}_lbl` : `brsd_korordercard_available_text${row.lefttext}`}
    valueID={
      testID
        ? `${testID}${row.onPress ? '' : '_right_label'}`
        : `brsd_korordercard_${row.onPress ? 'OrderConfirmaDetailTxt' : 'confirmadetail'}_text${row.righttext}`
    }
  />
);

/** The same row with other test identifiers: for the number of the order, and those of a payment by KNET. */
export const KorOrderCardID = ({ testID, ...row }: Props) => (
  <KorRowWithText
    {...row}
    rowID={testID}
    lefttext={withColon(row.lefttext)}
    nameID="brsd_korordercardID_available_text"
    valueID="brsd_korordercardID_text_lbl"
  />
);
