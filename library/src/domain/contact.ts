import { plainText } from './content/html';
import { entries, or, record, text, type Reader } from './read';

const labels = (en: string, ar: string) => ({ en, ar });

export const CHANNELS = {
  Email: labels('Email', 'البريد الإلكتروني'),
  Mobile: labels('Mobile', 'التليفون المحمول'),
};

/** The back end misspells the key `feeback_inquiry`. */
export const FEEDBACKS = {
  online_shopping: labels('Online Shopping', 'التسوق عبر الانترنت'),
  feeback_inquiry: labels('Feedback Inquiry', 'استفسار عن التعليقات'),
};

export const TYPES = {
  complaint: labels('Complaint', 'شكوى'),
  inquiry: labels('Inquiry', 'تحقيق'),
};

const refund = labels('Refund not received', 'لم يتم استلام المبلغ المسترد');
const exchange = labels('Exchange and refund policy', 'سياسة الاستبدال والاسترداد');
const club = labels('Korvane privileges club', 'نادي امتيازات كورفين');
const card = labels('Korvane card', 'بطاقة كورفين');
const others = labels('Others', 'الآخرين');

const REASONS = {
  online_shopping: {
    complaint: {
      field: 'reason1',
      reasons: {
        order_related: labels('Order related (Cancelled/Delayed)', 'طلب متعلق (ملغى / متأخر)'),
        wrong_delivery: labels('Wrong delivery', 'تسليم خاطئ'),
        missing_items: labels('Missing items', 'عناصر مفقودة'),
        damaged_items: labels('Damaged items', 'العناصر التالفة'),
        refund_not_received: refund,
        others,
      },
    },
    inquiry: {
      field: 'reason2',
      reasons: {
        order_status: labels('Order status', 'حالة الطلب'),
        exchange_refund: exchange,
        products: labels('Products', 'منتجات'),
        others,
      },
    },
  },
  feeback_inquiry: {
    complaint: {
      field: 'reason3',
      reasons: {
        korvane_privileges_club: club,
        faulty_items: labels('Faulty items', 'العناصر المعيبة'),
        korvane_card: card,
        refund_not_received: refund,
        in_store_services: labels('In store services', 'خدمات في المتجر'),
        other: others,
      },
    },
    inquiry: {
      field: 'reason4',
      reasons: {
        korvane_card: card,
        korvane_privileges_club: club,
        exchange_refund_policy: exchange,
        others,
      },
    },
  },
};

/** What a shopper writes to customer service. Feedback, type and reason are keys of the lists above, or empty. */
export interface ContactRequest {
  channel: keyof typeof CHANNELS;
  firstName: string;
  lastName: string;
  /** Without the dialling code. */
  mobile: string;
  email: string;
  feedback: '' | keyof typeof FEEDBACKS;
  type: '' | keyof typeof TYPES;
  reason: string;
  orderNumber: string;
  missingItems: string;
  message: string;
}

export const MESSAGE_LENGTH = 220;

/** The reasons for a feedback of this type, and the field in which the back end expects the chosen one. */
export const reasonsFor = ({ feedback, type }: Pick<ContactRequest, 'feedback' | 'type'>) =>
  feedback && type ? REASONS[feedback][type] : undefined;

/** What the shop has to know about an order for this reason. */
export const neededFor = (reason: string) => ({
  orderNumber: ['order_related', 'missing_items', 'damaged_items'].includes(reason),
  missingItems: ['missing_items', 'damaged_items'].includes(reason),
});

/** Letters and digits with single separators between them. The last part has two or three characters. */
const EMAIL = /^\w+([.+-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/;

function emailFault(email: string) {
  if (!email) return 'please_enter_your_email_address';
  return EMAIL.test(email) ? undefined : 'please_enter_a_valid_email';
}

function firstNameFault(name: string) {
  if (!name) return 'please_enter_your_first_name';
  return /^[a-z]+$/i.test(name) ? undefined : 'please_enter_valid_first_name';
}

/**
 * The keys of the error texts by field. The mobile number is only checked for the channel `Mobile`, the e-mail address
 * only for `Email`.
 */
export const contactFaults = (
  { channel, firstName, lastName, mobile, email, feedback, type, reason, message }: ContactRequest,
  isMobileNumber: (number: string) => boolean,
) =>
  ({
    firstName: firstNameFault(firstName),
    lastName: lastName ? undefined : 'please_enter_your_last_name',
    mobile: channel === 'Mobile' && !isMobileNumber(mobile) ? 'please_enter_your_mobile_number' : undefined,
    email: channel === 'Email' ? emailFault(email) : undefined,
    feedback: feedback ? undefined : 'please_enter_your_feedback',
    type: type ? undefined : 'please_enter_your_type',
    reason: reason ? undefined : 'please_enter_your_reason',
    message: message ? undefined : 'please_enter_your_message',
  }) as const;

/** The body of the web form. It has all fields, also the empty ones. */
export function contactForm(request: ContactRequest, diallingCode: string) {
  const { channel, firstName, lastName, email, feedback, type, reason, message } = request;
  const mobile = request.mobile && diallingCode + request.mobile;
  return {
    webform_id: 'korvane_contact',
    select_your_preference_of_channel_of_communication: channel,
    first_name: firstName,
    last_name: lastName,
    mobile_number: mobile,
    mobile_number_full: mobile,
    email,
    message,
    order_number: request.orderNumber,
    missing_items: request.missingItems,
    request_from: 'mapp',
    feedback,
    type,
    reason1: '',
    reason2: '',
    reason3: '',
    reason4: '',
    [reasonsFor(request)?.field ?? 'reason1']: reason,
  };
}

const FIELDS = {
  first_name: 'firstName',
  last_name: 'lastName',
  mobile_number: 'mobile',
  email: 'email',
  message: 'message',
} as const;

type Refusals = Partial<Record<(typeof FIELDS)[keyof typeof FIELDS], string>>;

const answer = record({ sid: text, error: or(entries(text), {}) });

/**
 * Reads the response to the web form. If the form was accepted, the response has an id, otherwise an error text for at
 * least one field. Markup and the dialling code are removed from these texts.
 */
export const contactAnswer =
  (diallingCode: string): Reader<{ refusals?: Refusals }> =>
  (input) => {
    const { sid, error = {} } = answer(input) ?? {};
    if (sid) return {};
    const refusals = Object.entries(FIELDS).flatMap(([name, field]) => {
      const refusal = plainText(error[name] ?? '')
        .replace(diallingCode, '')
        .trim();
      return refusal ? [[field, refusal]] : [];
    });
    return refusals.length ? { refusals: Object.fromEntries(refusals) as Refusals } : undefined;
  };
