import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { shareLink, ShareIcon } from './ShareIcon';

interface Props {
  size: number;
  route: { name: string; params?: { shareUrl?: string; shareTitle?: string } };
}

/** Shares a wishlist or a service kit: their screens put the link into their own parameters. */
export function ListShareIcon({ size, route: { name, params } }: Props) {
  const url = params?.shareUrl;
  if (!url || (name !== 'WishlistSingle' && name !== 'ServiceKits')) return null;
  const share = () => {
    CrashlyticsService.log('Header: press Share button');
    shareLink(params.shareTitle || 'Wishlist', url);
  };
  return <ShareIcon size={size} onPress={share} />;
}
