// npm run build: the finished app in www/, for the sample company. npm run build -- https://erp.example.com: for a server.
import { build, bundle, install, serverAddress } from './tools.mjs';

const [given] = process.argv.slice(2);
const server = given && serverAddress(given);
if (given && !server) {
  console.error(
    `A server's address begins with https:// or http:// and has neither port nor path. This is none: ${given}`,
  );
  process.exit(1);
}

install();
const { code, output } = await (server ? bundle(server) : build());
console.log(output);
process.exitCode = code;
