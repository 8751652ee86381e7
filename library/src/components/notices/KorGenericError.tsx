import { NoResults, type Search } from './NoResults';
import { Notice, type NoticeProps } from './Notice';
import { NotFound, Offline, UnderMaintenance } from './PageErrors';

const pages = { offline: Offline, pagenotfound: NotFound, undermaintenance: UnderMaintenance };

type Props = ({ ErrorType: 'toast' } & NoticeProps) | Search | { ErrorType: keyof typeof pages };

/** Shown in a page when something went wrong or there is nothing to show. */
export function KorGenericError(props: Props) {
  switch (props.ErrorType) {
    case 'toast':
      return <Notice {...props} />;
    case 'noresults':
    case 'nosearchItems':
    case 'noresults_message':
      return <NoResults {...props} />;
    default: {
      const Page = pages[props.ErrorType];
      return <Page />;
    }
  }
}
