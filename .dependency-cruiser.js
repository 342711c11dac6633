// `store.ts` and `rootReducer.ts` import all slices and the request caches, which import the slices.
// So these two files are a layer of their own.
const STORE = '^src/store/(store|rootReducer)\\.ts$';

// The layers of src, the lowest first. A file imports only from its own layer and from lower ones.
// Types may come from anywhere: they are gone at runtime.
const LAYERS = [
  '^src/(platform|assets)/',
  '^src/config/',
  '^src/store/(?!store\\.ts$|rootReducer\\.ts$)',
  '^src/(analytics|api)/',
  STORE,
  '^src/ui/',
  '^src/features/',
  '^src/links/',
  '^src/navigation/',
  '^src/app/',
];

// Every layer opens links, but the link router imports features. So this file imports the router
// dynamically, when the first link is opened.
const WAY_UP = '^src/api/navigateByUrl\\.ts$';

// The features, the lowest first. A feature imports only from its own line and from the lines above it.
const FEATURES = [
  'account',
  'addresses',
  'product|vehicles|catalog',
  'wishlists',
  'checkout',
  'orders|returns',
  'support',
  'search',
];
const below = (features) => `^src/features/(${features.join('|')})/`;

// Modules of higher features that every feature may import. The sign-in, for example, clears the parts
// that the previous customer viewed.
const OPEN_TO_ALL =
  '^src/features/(' +
  [
    'checkout/(AlternativePartNumberModal|addAndReportOffers)',
    'orders/ordersApi',
    'product/recentlyViewedParts',
    'returns/preparedReturns',
    'support/SupportForm',
    'vehicles/lastNumberPlate',
  ].join('|') +
  ')\\.tsx?$';

const featuresUpwards = FEATURES.slice(0, -1).map((features, index) => ({
  name: `${features.replaceAll('|', '-')}-imports-no-higher-feature`,
  severity: 'error',
  from: { path: below([features]), pathNot: '\\.test\\.' },
  to: { path: below(FEATURES.slice(index + 1)), pathNot: OPEN_TO_ALL },
}));

const upwards = LAYERS.slice(0, -1).map((layer, index) => ({
  name: `layer-${index + 1}-imports-no-higher-one`,
  severity: 'error',
  from: { path: layer, pathNot: WAY_UP },
  to: {
    path: LAYERS.slice(index + 1).join('|'),
    // Who may import the store is a rule of its own.
    pathNot: [STORE, ...LAYERS.slice(0, index + 1)].join('|'),
  },
}));

module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['dynamic-import'] } },
    },
    {
      name: 'app-imports-no-backend',
      comment: 'The app may take nothing from the local backend, not even a type.',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(backend|e2e|test)/' },
    },
    {
      name: 'feature-subfolders-are-private',
      comment: 'What other features use stands at the top of a feature’s folder.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/[^/]+/[^/]+/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'feature-subfolders-are-private-to-the-rest',
      severity: 'error',
      from: { path: '^(src|e2e)/', pathNot: '^src/features/|\\.test\\.' },
      to: { path: '^src/features/[^/]+/[^/]+/' },
    },
    {
      name: 'only-the-app-imports-the-store',
      comment: 'Everything else is handed the state and the dispatch. Tests make their own stores.',
      severity: 'error',
      from: { path: '^src/', pathNot: `^src/app/|${STORE}|\\.test\\.tsx?$` },
      to: { path: STORE },
    },
    ...upwards,
    ...featuresUpwards,
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: false,
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.json'] },
  },
};
