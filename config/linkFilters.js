/** The site's sections that the app has screens for. */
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
 * The links that Android gives to the app. Only pages that it can show: it hands any other link
 * back to the system, which would open the app with it again.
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
