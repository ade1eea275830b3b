// Layers, lowest first: platform, core, ui, the areas' shared/ folders, the areas, app.
const AREA = '^src/(?!(?:platform|core|ui|app|assets|testing)/)([^/]+)/';
const SHARED = '^src/[^/]+/shared/';
// Imports are followed as on phones.
const ONLY_WEB = '\\.web\\.tsx?$|^src/platform/webVideo/';
const rule = (name, from, to) => ({ name, severity: 'error', from, to });

/** @type {import('dependency-cruiser').IConfiguration} */
module.exports = {
  forbidden: [
    rule('platform-stands-alone', { path: '^src/platform/' }, { path: '^src/', pathNot: '^src/platform/' }),
    rule(
      'core-is-below-the-screens',
      { path: '^src/core/' },
      { path: '^src/', pathNot: '^src/(platform|core|assets|testing)/' },
    ),
    rule(
      'ui-knows-no-area',
      { path: '^src/ui/' },
      { path: '^src/', pathNot: '^src/(platform|core|ui|assets|testing)/' },
    ),
    rule('shared-uses-only-shared', { path: SHARED }, { path: AREA, pathNot: SHARED }),
    rule('areas-keep-their-files-private', { path: AREA }, { path: AREA, pathNot: ['^src/$1/', SHARED] }),
    rule('areas-do-not-import-the-app', { path: AREA }, { path: '^src/app/' }),
    rule(
      'app-mounts-areas-and-shared',
      { path: '^src/app/' },
      { path: AREA, pathNot: ['^src/[^/]+/area\\.ts$', '^src/[^/]+/[^/]+\\.screens\\.ts$', SHARED] },
    ),
    rule(
      'logic-is-pure',
      { path: '\\.logic\\.ts$' },
      {
        path: [
          'node_modules/(react|react-native|react-redux)/',
          '^src/(platform|ui)/',
          '^src/core/(http|api|store|socket|bus|storage)/',
        ],
        dependencyTypesNot: ['type-only'],
      },
    ),
    rule(
      'only-tests-use-their-set-up',
      { path: '^src/', pathNot: ['^src/testing/', '\\.test\\.tsx?$'] },
      { path: '^src/testing/' },
    ),
    rule('only-test-set-up-starts-the-stand-in', { path: '^src/', pathNot: '^src/testing/' }, { path: '^standin/' }),
    rule(
      'stand-in-borrows-types-only',
      { path: '^standin/' },
      { path: '^src/', pathNot: '^src/(core/(config|routes)|platform/webVideo)/', dependencyTypesNot: ['type-only'] },
    ),
    rule('no-run-time-cycles', {}, { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } }),
    rule(
      'no-dead-files',
      { path: ['^index\\.ts$', '\\.test\\.tsx?$'] },
      {
        path: '^src/',
        pathNot: ['\\.(test|d)\\.tsx?$', '/(routeParams|tasks)\\.ts$', ONLY_WEB],
        reachable: false,
      },
    ),
    rule('every-import-resolves', {}, { couldNotResolve: true }),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    enhancedResolveOptions: {
      extensions: ['.native.ts', '.native.tsx', '.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.json', '.d.ts'],
      mainFields: ['module', 'main', 'types'],
    },
  },
};
