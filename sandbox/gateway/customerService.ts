import { Hono } from 'hono';
import { FEEDBACKS, reasonsFor, TYPES, type ContactRequest } from 'brisalde/domain/contact';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { isMobileNumber } from 'brisalde/domain/mobileNumbers';
import { bodyOf, shopfrontOf } from '../visit';
import type { SandboxEnv } from '../world';

type Form = Record<string, string>;

const hasKey = (table: object, key: string) => Object.hasOwn(table, key);

/** Whether only the reason field for this feedback and type is filled, with one of the reasons that it offers. */
function isConsistent(form: Form) {
  const { feedback, type } = form;
  if (!hasKey(FEEDBACKS, feedback) || !hasKey(TYPES, type)) return false;
  const { field, reasons } = reasonsFor({ feedback, type } as ContactRequest)!;
  return (['reason1', 'reason2', 'reason3', 'reason4'] as const).every((name) =>
    name === field ? hasKey(reasons, form[name]) : form[name] === '',
  );
}

let sent = 0;

/** The contact form, and the shop's pages on social networks. */
export const customerService = new Hono<SandboxEnv>()
  .post('/webform_rest/submit', async (c) => {
    const form = (await bodyOf(c, 'webform_id', 'first_name', 'last_name', 'mobile_number', 'email')) as Form;
    const { market } = shopfrontOf(c);
    const { countryCode } = MARKET_CONFIG[market];
    if (form.webform_id !== 'korvane_contact' || !isConsistent(form)) {
      return c.json({ status: 500, message: 'The form could not be submitted.' }, 500);
    }
    const error: Form = {};
    if (
      form.mobile_number &&
      !isMobileNumber(form.mobile_number.replace(countryCode, ''), MARKET_CONFIG[market])
    )
      error.mobile_number = `The phone number <em class="placeholder">${form.mobile_number}</em> is not valid.`;
    if (form.email.endsWith('@nowhere.com'))
      error.email = `<em class="placeholder">${form.email}</em> can't receive e-mails.`;
    if (Object.keys(error).length) return c.json({ error });
    return c.json({ sid: String(++sent) });
  })
  .get('/social-media-links', (c) => {
    const { origin } = new URL(c.req.url);
    const names = ['Facebook', 'Instagram', 'Twitter', 'YouTube'];
    return c.json(
      names.map((name) => ({ name, social_id: 'mirel', url: `${origin}/pages/about-us?on=${name}` })),
    );
  });
