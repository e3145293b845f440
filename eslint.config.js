/*
 * Sets the lint rules for TypeScript and templates as a list of blocks, each for the files it
 * names. The broad TypeScript block forbids import cycles, keeps imports running down the layers
 * and steers Ionic imports away from entries that would weigh on the first screen. Later blocks
 * lift the import limits for the few files that need the framework's own controllers, add the
 * compare-codes rule under src and restrict what the local platform takes from server files. The
 * processor draws inline templates out of the components, so the block for html checks them as
 * well.
 */
import angular from 'angular-eslint';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import { importX } from 'eslint-plugin-import-x';
import tseslint from 'typescript-eslint';
import { compareCodes } from './tools/compare-codes.js';

/** Imports run downwards only: each layer with the layers above it, which it may not import. */
const layers = [
  ['phone-bridge', ['core', 'shared', 'common-modules', 'app']],
  ['core', ['shared', 'common-modules', 'app']],
  ['shared', ['common-modules', 'app']],
  ['common-modules', ['app']],
];

/**
 * Order matters: where two blocks set the same rule for a file, the later options replace the
 * earlier ones whole. A file in local-platform thus gets the server pattern of
 * no-restricted-imports, without the Ionic paths. The zones are built from layers: the row for
 * core gives the target ./src/core, closed to ./src/shared, ./src/common-modules and ./src/app. A
 * new layer must therefore be added to the list of each layer beneath it, and needs a row if any
 * stands above it. projectService supplies the type information without which no-floating-promises
 * cannot run.
 */
export default tseslint.config(
  { ignores: ['dist/', '.angular/', 'node_modules/', 'test-results/', 'playwright-report/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    languageOptions: { parserOptions: { projectService: true } },
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: 'tsconfig.json' })],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts'] },
    },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: layers.map(([layer, above]) => ({
            target: `./src/${layer}`,
            from: above.map((name) => `./src/${name}`),
            message: `Imports run downwards only: app, common-modules, shared, core, phone-bridge.`,
          })),
        },
      ],
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@ionic/angular',
              allowTypeImports: true,
              message:
                "Import each piece from an entry of its own, such as '@ionic/angular/ion-button' or '@ionic/angular/toast-controller'. Through the common entry every piece that any page uses is loaded with the first screen.",
            },
            {
              name: '@ionic/angular/common',
              allowTypeImports: true,
              message:
                "Import the piece from its own file, such as '@ionic-parts/providers/config'. This entry leads to all of them, and the first screen would load the fields of every form.",
            },
            {
              name: '@ionic/angular/ion-router-outlet',
              message:
                "Take PageOutletComponent from '@core/navigation': the framework's own brings the fields of every form into the first screen.",
            },
            ...['modal-controller', 'popover-controller', 'provide'].map((entry) => ({
              name: `@ionic/angular/${entry}`,
              message:
                "Take ModalController, PopoverController and provideScreenFramework from '@core/overlays': the framework's own bring dialogs and popovers into the first screen.",
            })),
          ],
        },
      ],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      // Selectors are part of the domain's names ("login-page", "index-row-component"), so no common prefix is asked for.
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/component-class-suffix': 'off',
      // Pages use inject(); a service that a factory builds takes its parts through the constructor.
      '@angular-eslint/prefer-inject': 'off',
    },
  },
  {
    // The app's own controllers are made from the framework's, which nobody else may import. The blank page, with which
    // the app's speed is compared, starts the framework as anybody would.
    files: [
      'src/core/overlays/modal-controller.ts',
      'src/core/overlays/popover-controller.ts',
      'tools/blank-page/main.ts',
    ],
    rules: { '@typescript-eslint/no-restricted-imports': 'off' },
  },
  {
    files: ['src/**/*.ts'],
    ignores: [
      '**/*.spec.ts',
      // Here the number alone counts; the same as text is another value, or none.
      'src/common-modules/{health-management,question-answer,risk-evaluation}/**',
      'src/common-modules/health-assistant/{health-time-helper,reminder-form}.ts',
      'src/common-modules/health-record/modules/medical-history/**',
      'src/common-modules/report-analyser/modules/medical-report/**',
    ],
    plugins: { app: { rules: { 'compare-codes': compareCodes } } },
    rules: { 'app/compare-codes': 'error' },
  },
  {
    files: ['local-platform/**/*.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: ['**/*.server'],
              allowTypeImports: true,
              message:
                "Import only types from a server class's file: 'import type { … }'. The platform cannot run it. An enum that both sides need stands in a file of its own.",
            },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [...angular.configs.templateRecommended],
  },
);
