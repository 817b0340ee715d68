// npm run build: the finished app in www/, for the sample company. npm run build -- https://erp.example.com: for a server.
import { build, bundle, install, serverAddress } from './tools.mjs';

const [given] = process.argv.slice(2);
const server = given && serverAddress(given);
if (given && !server) {
  console.error(`This is no server's address without a port or a path: ${given}`);
  process.exit(1);
}

install();
const { code, output } = await (server ? bundle(server) : build());
console.log(output);
process.exitCode = code;
