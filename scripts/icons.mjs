// Makes public/assets/icons.svg, the icons of lists and cards, from the open icon set: one symbol for each name
// in src/shared/icons/icon-name.ts. Add a name there and run `node scripts/icons.mjs`.
import { readFileSync, writeFileSync } from 'node:fs';

const read = (path) => readFileSync(new URL(`../${path}`, import.meta.url), 'utf8');
const names = [...read('src/shared/icons/icon-name.ts').matchAll(/'([a-z-]+)'/g)].map(([, name]) => name);

const symbols = names.map((name) => {
  const drawing = read(`node_modules/ionicons/dist/svg/${name}.svg`).replace(
    /^[\s\S]*?<svg[^>]*>|<\/svg>\s*$/g,
    '',
  );
  return `<symbol id="${name}" viewBox="0 0 512 512">${drawing}</symbol>`;
});

writeFileSync(
  new URL('../public/assets/icons.svg', import.meta.url),
  `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`,
);
