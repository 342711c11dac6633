import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { getSharedPage } from './getSharedPage';
import { ShareIcon, shareLink } from './ShareIcon';

interface Props {
  size: number;
  routeName: string;
}

const sharePage = (routeName: string) => (_dispatch: AppDispatch, getState: () => RootState) => {
  const page = getSharedPage(routeName, getState());
  if (!page) return;
  CrashlyticsService.log('Header: press Share');
  shareLink(page.title, page.url);
};

/** Shares where the website shows what the catalogue or a part's page shows. */
export function PageShareIcon({ size, routeName }: Props) {
  const dispatch = useAppDispatch();
  const canShare = useAppSelector((state) => Boolean(getSharedPage(routeName, state)));
  return canShare && <ShareIcon size={size} onPress={() => dispatch(sharePage(routeName))} />;
}
