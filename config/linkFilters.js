/** The sections of the website that have a screen in the app. */
const SECTIONS = [
  '/best_offers/',
  '/brands/',
  '/catalog/',
  '/checkout/cart/',
  '/damaged_parts/',
  '/pages/article',
  '/pages/static/',
  '/profile/order/list',
  '/u/change-password',
  '/u/email-action',
  '/u/profile/order/list',
  '/u/profile/returns/list',
  '/u/profile/wishlist/',
  '/u/signin',
  '/vehicles/',
  '/wishlist/shared/',
];

const openInApp = { action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'] };
const hostData = (host) => ({ scheme: 'https', host });

/**
 * Android's intent filters for links. They must match only pages that the app can show: it passes all
 * other links to the system, which would open the app with them again.
 */
module.exports = function linkFilters(mainDomain, dynamicLinkHosts) {
  return [
    {
      ...openInApp,
      data: [
        ...[mainDomain, `www.${mainDomain}`].map(hostData),
        { path: '/' },
        ...SECTIONS.map((pathPrefix) => ({ pathPrefix })),
      ],
    },
    { ...openInApp, data: [`help.${mainDomain}`, ...dynamicLinkHosts].map(hostData) },
  ];
};
