import { departments } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import type { Platform } from './device';
import type { Phone } from './Phone';
import { expect, layla, password, test, texts } from './test';

/** The windows of usual phones. An Android phone divides pixels by its density, so the widths are seldom whole numbers. */
const phones = [
  ['ios', [320, 568]],
  ['android', [360, 800]],
  ['ios', [375, 667]],
  ['android', [1080 / 2.75, 873]],
  ['android', [1440 / 3.5, 891]],
  ['ios', [420, 912]],
  ['ios', [430, 932]],
] satisfies [Platform, [number, number]][];

type Step = [page: string, open: (phone: Phone) => unknown, shown: string | RegExp];

/** The main pages. The shopper signs in on the way. */
function walk(language: 'en' | 'ar'): Step[] {
  const t = texts[language];
  const link = (path: string) => (phone: Phone) => phone.openLink(`mirelZove://${path}`);
  const tap =
    (...targets: string[]) =>
    async (phone: Phone) => {
      for (const target of targets) await phone.tap(target);
    };
  return [
    ['home', () => undefined, t.join_now],
    ['appointments', tap(language === 'en' ? 'Book a beauty session' : 'احجز جلسة جمال'), t.appointment_type],
    ['Shop tab', tap(t.go_back, t.shop), departments[0].name[language]],
    ['department', tap(departments[0].name[language]), t.go_back],
    ['list', link('listing?id=1201'), 'brsd_product_title0'],
    ['filter', tap(t.filter_sort), new RegExp(t.sort_by_key, 'i')],
    ['product', link(`product?id=${showcase.reviewed.sku}`), t.add],
    [
      'search',
      async (phone) => {
        phone.openLink('mirelZove://shop');
        await phone.tap('brsd_searchinput_touchable');
        await phone.type('brsd_search_input', showcase.plain.title[language].split(' ')[0]);
        await phone.pressReturn('brsd_search_input');
      },
      'brsd_product_title0',
    ],
    ['registration', tap(t.myMirel, 'bsrd_register_button'), t.create_account],
    ['sign-in', tap('register_back_to_signin_clickable_text'), 'bsrd_kbml_login_email'],
    [
      'account',
      async (phone) => {
        await phone.type('bsrd_kbml_login_email', layla);
        await phone.type('bsrd_kbml_login_password', password);
        await phone.tap(t.sign_in_button);
      },
      'Layla Haddad',
    ],
    ['stores', tap(t.find_store), new RegExp(`^\\d+\\.\\d\\d ${t.km}$`)],
    ['orders', link('myorder'), new RegExp(`^${t.order_id}`)],
    ['order', (phone) => phone.tap(new RegExp(`^${t.order_id}`)), t.order_details],
    ['basket', link('cart'), t.continue_to_checkout],
    ['checkout', tap(t.continue_to_checkout), 'brsd_payment_cod'],
  ];
}

/** Waits until the page shows nothing new for a moment. */
async function settle(phone: Phone) {
  for (let before = '', now = ' '; before !== now; now = phone.texts().join()) {
    before = now;
    await new Promise((next) => setTimeout(next, 100));
  }
}

for (const language of ['en', 'ar'] as const) {
  test(`the main pages are whole on phones of all widths: ${language}`, async ({ open, sandbox }) => {
    test.slow(); // It opens the app on seven phones.
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 2 }]);
    // Arabic letters are measured too wide, so this can't tell whether an Arabic label breaks.
    const labels = new Set(language === 'en' ? Object.values(texts.en) : []);
    /** The fewest lines of each label until now. */
    const fewest = new Map<string, number>();
    const faults: string[] = [];
    for (const [platform, window] of phones) {
      const phone = await open(platform, { stored: { language }, window });
      for (const [page, go, shown] of walk(language)) {
        await go(phone);
        await phone.see(shown);
        await settle(phone);
        for (const [text, lines] of phone.lines()) {
          const label = `${page}: ${text}`;
          const before = fewest.get(label) ?? lines;
          if (labels.has(text) && before === 1 && lines > 1) faults.push(`${label} breaks at ${window[0]}`);
          fewest.set(label, Math.min(before, lines));
        }
        faults.push(...phone.textsOutside().map((text) => `${page}: ${text} is outside at ${window[0]}`));
      }
      phone.close();
    }
    expect(faults).toEqual([]);
  });
}
