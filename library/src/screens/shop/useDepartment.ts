import { useCallback, useEffect } from 'react';
import { L2L3ByDept } from '../../api/shop';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { useContentPage } from '../../components/blocks/useContentPage';
import { useReconnect } from '../../components/useReconnect';
import { contentViews } from '../../domain/content/contentWalk';
import { categoriesOf } from '../../domain/shop/categories';
import { departmentRules } from '../../domain/shop/shopRules';
import { i18n, t } from '../../i18n';
import { useFocusEffect, useParams } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { sendCurrentPage } from '../../services/analytics/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { GetCategoryAllData, getCategoryTree } from '../../state/shop';

/** Recommendations depend on the department that the shopper looks at. */
const reportDepartment = (id?: string) => id && sendCurrentPage(id);

export function useDepartment() {
  const { endpoint } = useParams<'L2L3Dept'>();
  const dispatch = useAppDispatch();
  const tree = useAppSelector(getCategoryTree);
  const page = useContentPage({
    kind: 'department',
    endpoint: endpoint && L2L3ByDept(i18n.locale, endpoint),
    prepare: ({ id }) => reportDepartment(id),
  });
  const { content, load } = page;
  const { id, name = '', blocks } = content ?? {};

  const hasTree = tree.length > 0;
  const loadMissingTree = useCallback(() => {
    if (!hasTree) dispatch(GetCategoryAllData(i18n.locale));
  }, [dispatch, hasTree]);
  useEffect(loadMissingTree, [loadMissingTree]);
  useReconnect(loadMissingTree);
  useFocusEffect(() => void reportDepartment(id));
  useEffect(() => {
    if (name)
      AnalyticsTracker.trackScreenView(`Department - ${i18n.locale.toUpperCase()}-Department - ${name}`);
  }, [name]);
  usePageTrace('OffersPage', !!content, endpoint?.query.includes('shop-offers'));

  const views = blocks && contentViews(blocks, departmentRules(categoriesOf(tree, name, t('visit'))));
  return {
    name,
    actions: useBlockActions({ isDepartment: true }),
    page: {
      ...page,
      content: views,
      load() {
        dispatch(GetCategoryAllData(i18n.locale));
        load();
      },
    },
  };
}
