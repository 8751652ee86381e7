import type { ActionCreatorWithoutPayload, UnknownAction } from '@reduxjs/toolkit';
import type { Endpoint } from '../api/call';
import {
  LOYALTY_TIME_OUT,
  ORVI_GET_TIER_INFO,
  ORVI_GET_TIER_PROGRESS,
  ORVI_GET_USER_POINTS,
} from '../api/loyalty';
import { memberRecord, memberTier } from '../domain/loyalty/member';
import { tierProgress } from '../domain/loyalty/progress';
import type { Reader } from '../domain/read';
import { events } from '../events';
import { releasePointsAtSessionEnd } from '../services/loyalty/release';
import { watchLatest } from '../state/engine';
import { currentSession, getCustomerId } from '../state/login';
import { getMember, memberFound } from '../state/loyalty/member';
import {
  OrviGetTierInfoAction,
  OrviGetTierProgress,
  OrviGetUserPointsAction,
  tierProgressLoaded,
} from '../state/loyalty/programme';
import { load } from './load';

// Only the checkout's code knows whether the cart may still become an order. It is loaded here, and only for a cart with
// points: if they were added before the last start of the app, the checkout may not have been opened since.
events.on('sessionEnding', () =>
  releasePointsAtSessionEnd(async (cart) =>
    (await import('../services/checkout/points')).isPaidOrPending(cart),
  ),
);

const ofCustomer = () => ({
  quiet: true,
  session: currentSession(),
  timeOut: LOYALTY_TIME_OUT,
});

/** Loads what the programme knows about the signed-in customer. Loads at the same time share a request. */
const aboutMember = <Answer>(
  action: ActionCreatorWithoutPayload,
  row: {
    endpoint: (customerId: number) => Endpoint;
    read: Reader<Answer>;
    success: (answer: Answer) => UnknownAction;
  },
) =>
  watchLatest<void>(
    action,
    (_, task) => {
      const id = getCustomerId();
      if (id === undefined) return;
      return load({ ...row, endpoint: () => row.endpoint(id), options: ofCustomer })(undefined, task);
    },
    undefined,
    { isShared: true },
  );

export const loyaltyWatchers = {
  OrviGetUserPointsWatcher: aboutMember(OrviGetUserPointsAction, {
    endpoint: ORVI_GET_USER_POINTS,
    read: memberRecord,
    // The balance can name another card than before, and has no link status: the customer stays linked.
    success: (balance) => memberFound({ tkr_link: getMember().tkr_link, ...balance }),
  }),
  OrviGetTierInfoWatcher: aboutMember(OrviGetTierInfoAction, {
    endpoint: ORVI_GET_TIER_INFO,
    read: memberTier,
    success: memberFound,
  }),
  OrviGetTierProgressWatcher: aboutMember(OrviGetTierProgress, {
    endpoint: ORVI_GET_TIER_PROGRESS,
    read: tierProgress,
    success: ({ tier_progress_tracker }) => tierProgressLoaded(tier_progress_tracker),
  }),
};
