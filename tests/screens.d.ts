import '../src/core/screens';

/** Unit tests are compiled without the screens, so here every name is one. */
declare module '../src/core/screens' {
  interface Screens {
    [name: string]: unknown;
  }
}
