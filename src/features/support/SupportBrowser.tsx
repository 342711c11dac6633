import { useRef, useState } from 'react';
import { navigateByUrl } from '@/api/navigateByUrl';
import { createSameScreenCheck, navigate, push } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { settings } from '@/config/settings';
import type { ScreenProps } from '@/navigation/routes';
import { auth } from '@/platform/auth';
import { links } from '@/platform/links';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { isShopAddress, readHelpDeskLink, type HelpDeskLink } from './browser/helpDeskLinks';
import { SiteView } from './browser/SiteView';
import { useWebsite } from './browser/useWebsite';
import { getSignOnUrl, HELP_DESK } from './helpDesk';
import { openSocialLink } from './socialLinks';

const TICKETS = '/my/tickets';

/** The time for this screen to close before `backRouteName` opens. */
const RETURN_DELAY_MS = 300;

const openExternally = (url: string) => void links.open(url).catch(() => undefined);

/** The help desk, where customers follow their tickets. Its links to the shop open in the app. */
export function SupportBrowser({ route: { params }, navigation }: ScreenProps<'SupportBrowser'>) {
  const dispatch = useAppDispatch();
  const [isSigningIn, setIsSigningIn] = useState(false);
  /** True after a sign-in to the help desk, until a page arrives. */
  const hasJustSignedIn = useRef(false);

  const leave = () => {
    navigation.goBack();
    const { backRouteName, backRouteParams } = params;
    if (!backRouteName) return;
    const isStillThere = createSameScreenCheck();
    setTimeout(() => {
      if (isStillThere()) navigate(backRouteName, backRouteParams);
    }, RETURN_DELAY_MS);
  };
  const site = useWebsite({
    ...params,
    isTakenOver: isShopAddress,
    leave,
    onArrival: () => (hasJustSignedIn.current = false),
  });

  const openSignIn = () => {
    const hasToken = site.address.includes('token=');
    const redirectUrl = hasToken ? HELP_DESK + TICKETS : site.address;
    if (site.hasPage()) push('Authorization', { redirectUrl });
    else navigation.replace('Authorization', { redirectUrl });
  };

  const signIn = async () => {
    if (isSigningIn) return;
    if (hasJustSignedIn.current) {
      // The help desk asks for a sign-in just after one. Signing in again would repeat that endlessly.
      hasJustSignedIn.current = false;
      dispatch(showErrorText(Messages.requestError));
      if (!site.hasPage()) leave();
      return;
    }
    setIsSigningIn(true);
    const result = await auth.currentUser?.getIdTokenResult(true).catch(() => undefined);
    setIsSigningIn(false);
    if (!result) {
      if (site.stay()) openSignIn();
      return;
    }
    hasJustSignedIn.current = true;
    site.open(getSignOnUrl(result.token, TICKETS));
  };

  const follow = (link: HelpDeskLink, url: string) => {
    if (!site.stay()) return;
    switch (link.kind) {
      case 'mail':
        return openExternally(`mailto:${settings.SUPPORT_EMAIL}`);
      case 'outside':
        return openExternally(url);
      case 'social':
        return openSocialLink(link.link);
      case 'sign in':
        return void signIn();
      case 'text of the shop':
        return void dispatch(navigateByUrl({ url }));
      case 'home':
        return push('Home');
    }
  };
  const allows = (url: string) => {
    const link = readHelpDeskLink(new URL(url));
    if (link) follow(link, url);
    return !link;
  };

  return <SiteView site={site} allows={allows} isRedirecting={isSigningIn} />;
}
