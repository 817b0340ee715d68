import { fullName, PASSWORD } from './model/people';
import { sampleCompany } from './sample-company';
import { serve } from './server/serve';

const company = sampleCompany();
const port = Number(process.env.PORT ?? 8100);
const { address } = await serve(company, { port }).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is in use. Choose another one with PORT=8101 npm start`);
  process.exit(1);
});

console.log(`\nThe app with its sample company: ${address}\n`);
console.log(`Sign in with one of these names and the password "${PASSWORD}":`);
for (const [role, { user }] of Object.entries(company.people)) {
  const part = role.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);
  console.log(`  ${user.UserName.padEnd(8)} ${part.padEnd(16)} ${fullName(user)}, ${user.DesignationName}`);
}
