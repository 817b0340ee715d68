import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import typescript from 'typescript-eslint';

/** The rooms of src/, from the top down: each may import from those below it and from itself, and all read constants. */
const rooms = ['pages', 'shared', 'services', 'core', 'device', 'constants'];

/** A whole Ionic part is imported by its own path: one import of "@ionic/angular" moves every part into the first bundle. */
const ionic = {
  name: '@ionic/angular',
  message: "Import each part from its own path, like '@ionic/angular/ion-card'.",
  allowTypeImports: true,
};

const imports = (...patterns) => ({
  '@typescript-eslint/no-restricted-imports': ['error', { paths: [ionic], patterns }],
});

/** Forbids imports that lead to one of these folders, wherever the importing file stands. */
const notFrom = (folders, message) => ({ regex: `^\\.\\.?/(.*/)?(${folders.join('|')})(/|$)`, message });

export default defineConfig(
  globalIgnores(['www/', 'android/', '.work/', '.angular/', 'public/', 'test-results/']),
  { linterOptions: { reportUnusedDisableDirectives: 'error' } },
  typescript.configs.recommended,
  { rules: { '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }] } },
  {
    files: ['**/*.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      ...imports(),
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
      '@typescript-eslint/await-thenable': 'error',
      // Static methods, such as Angular's `Validators.required`, need no `this`.
      '@typescript-eslint/unbound-method': ['error', { ignoreStatic: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      // A card may take taps all over its area, beside the button in it that keys reach.
      '@angular-eslint/template/click-events-have-key-events': 'off',
      '@angular-eslint/template/interactive-supports-focus': 'off',
    },
  },
  ...rooms.map((room, level) => ({
    files: [`src/${room}/**/*.ts`],
    rules: imports(
      notFrom(
        ['app', ...rooms.slice(0, level)],
        `Imports point one way: ${rooms.slice(0, -1).join(' → ')}; all may read constants.`,
      ),
    ),
  })),
  {
    files: ['company/**/*.ts', 'tests/**/*.ts'],
    ignores: ['**/*.d.ts'],
    rules: imports(
      notFrom(
        ['app', ...rooms.slice(0, -1)],
        'The company and the tests read only the constants of the app.',
      ),
    ),
  },
  ...Object.entries({ server: ['model', 'areas'], model: ['areas'] }).map(([room, above]) => ({
    files: [`company/${room}/**/*.ts`],
    rules: imports(
      notFrom(['app', ...rooms.slice(0, -1)], 'The company reads only the constants of the app.'),
      notFrom([...above, 'sample-company'], 'Imports point one way: areas → model → server.'),
    ),
  })),
);
