// Makes the icons of lists and cards from the open icon set: one file with a symbol for each, and their names.
// Add a name below and run `node scripts/icons.mjs`.
import { readFileSync, writeFileSync } from 'node:fs';

const names = `
  add add-circle alarm albums alert-circle arrow-down attach barcode briefcase build business cafe
  calendar call cash checkmark checkmark-circle checkmark-done close close-circle cloud-upload cog
  construct copy create cube document home hourglass list location mail map medal megaphone newspaper people
  person person-add play pricetag pulse remove ribbon time trash
`
  .trim()
  .split(/\s+/);

const symbols = names.map((name) => {
  const svg = readFileSync(new URL(`../node_modules/ionicons/dist/svg/${name}.svg`, import.meta.url), 'utf8');
  const inside = svg.replace(/^[\s\S]*?<svg[^>]*>|<\/svg>\s*$/g, '');
  return `<symbol id="${name}" viewBox="0 0 512 512">${inside}</symbol>`;
});

writeFileSync(
  new URL('../public/assets/icons.svg', import.meta.url),
  `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`,
);
writeFileSync(
  new URL('../src/shared/icon-name.ts', import.meta.url),
  `// Made by scripts/icons.mjs\nexport type IconName =\n${names.map((name) => `  | '${name}'`).join('\n')};\n`,
);
