// The keys under which the device keeps what is not finished yet

export const REQUESTED_ORDER = 'askedOrder';
export const UNFINISHED_PAYMENTS = 'unfinishedPayments';
