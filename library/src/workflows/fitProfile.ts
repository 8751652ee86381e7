import { GET_STYLES_AND_SIZE_API, POST_STYLES_AND_SIZE_API } from '../api/account';
import { acceptUnlessStatusFalse } from '../api/request';
import { watchLatest } from '../state/engine';
import {
  DeleteStylesAndSizeAction,
  fitProfile,
  GetStylesAndSizeAction,
  PostStylesAndSizeAction,
  SaveStyleAndSizeDataToReducer,
} from '../state/fitProfile';
import { currentSession } from '../state/login';
import { load } from './load';

export const fitProfileWatchers = {
  PostStyleAndSizeWatcher: watchLatest(
    PostStylesAndSizeAction,
    load({
      endpoint: POST_STYLES_AND_SIZE_API,
      options: ({ data }) => ({
        method: 'POST',
        body: data,
        session: currentSession(),
        ifUnanswered: 'sendAgain',
      }),
      read: acceptUnlessStatusFalse,
      success: (_, { data: { size, styles } }) => SaveStyleAndSizeDataToReducer({ size, styles }),
    }),
  ),
  GetStyleAndSizeWatcher: watchLatest(
    GetStylesAndSizeAction,
    load({
      endpoint: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      options: () => ({ session: currentSession() }),
      read: fitProfile,
      success: SaveStyleAndSizeDataToReducer,
    }),
  ),
  DeleteStyleAndSizeWatcher: watchLatest(
    DeleteStylesAndSizeAction,
    load({
      endpoint: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      options: () => ({ method: 'DELETE', session: currentSession() }),
      read: acceptUnlessStatusFalse,
      success: () => SaveStyleAndSizeDataToReducer({ size: {}, styles: [] }),
    }),
  ),
};
