import { KorExpandText } from 'brisalde/components/KorExpandText';
import { Loaded } from 'brisalde/components/Loaded';
import { useLoad } from 'brisalde/components/useLoad';
import { t } from 'brisalde/i18n';
import { pause } from 'brisalde/platform/pause';
import { BodyText_14 } from 'brisalde/theme/text';
import { useRef } from 'react';
import type { Shelf } from './shelf';

const never = () => new Promise<string[]>(() => {});

/** Fails at first and loads on the second attempt. */
function Stubborn() {
  const wasAsked = useRef(false);
  const orders = useLoad(async () => {
    await pause(500);
    if (wasAsked.current) return [t('my_Orders')];
    wasAsked.current = true;
    throw new Error('Not yet');
  });
  return (
    <Loaded {...orders}>
      {(texts) => texts.map((text) => <BodyText_14 key={text}>{text}</BodyText_14>)}
    </Loaded>
  );
}

export const basics: Shelf = {
  Loaded: () => ({
    'on its way': <Loaded isLoading hasFailed={false} load={never} />,
    'failed at first': <Stubborn />,
    empty: (
      <Loaded
        content={[]}
        isLoading={false}
        hasFailed={false}
        load={never}
        empty={<BodyText_14>{t('noresults_message')}</BodyText_14>}
      />
    ),
  }),
  KorExpandText: () => ({
    long: <KorExpandText message={`${t('apple_sign_in_full_note')} ${t('apple_sign_in_full_note')}`} />,
    short: <KorExpandText message={t('onboard_text1')} />,
  }),
};
