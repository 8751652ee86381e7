import { gateway } from './gateway';

export const LANG_STORES = () => gateway`rest/V1/store/websites`;
