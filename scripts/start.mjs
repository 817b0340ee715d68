// npm start: the app with its sample company, on one address.
import { build, install, isBuilt } from './tools.mjs';

install();
if (!isBuilt()) {
  console.log('Building the app …');
  const { code, output } = await build();
  if (code !== 0) {
    console.error(output);
    process.exit(code);
  }
}
const { tsImport } = await import('tsx/esm/api');
await tsImport('../company/main.ts', import.meta.url);
