// npm run bench: how fast the app is on a cheap phone, each figure beside its aim. Some alone: npm run bench -- taps size
import { install } from './tools.mjs';

install();
const { tsImport } = await import('tsx/esm/api');
await tsImport('./bench/main.ts', import.meta.url);
