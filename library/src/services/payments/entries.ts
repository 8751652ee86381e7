// Under these names the device keeps what is under way until its end is known.

export const ASKED_ORDER = 'askedOrder';
export const UNFINISHED_PAYMENT = 'unfinishedPayment';
