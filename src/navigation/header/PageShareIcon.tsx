import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getSharedPage } from './getSharedPage';
import { ShareIcon, shareLink } from './ShareIcon';

interface Props {
  size: number;
  routeName: string;
}

const sharePage =
  (routeName: string): AppThunk =>
  (_dispatch, getState) => {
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
