import { createAction } from '@reduxjs/toolkit';
import type { BvDisplayConfig } from './app';

export const GetBVConfig = createAction<{
  onSuccess?: (settings: BvDisplayConfig) => void;
  onError?: (failure: unknown) => void;
}>('FETCH_BV_CONFIG');
