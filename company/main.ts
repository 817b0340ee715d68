import { Company } from './company';
import { PASSWORD } from './people';
import { serve } from './serve';

const company = new Company();
const port = Number(process.env.PORT ?? 8100);
const { address } = await serve(company, { port }).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is in use. Choose another one with PORT=8101 npm start`);
  process.exit(1);
});

console.log(`\nThe app with its sample company: ${address}\n\nSign in with the password "${PASSWORD}" as`);
for (const { user } of Object.values(company.people)) {
  console.log(`  ${user.UserName.padEnd(9)}${user.FirstName} ${user.LastName}, ${user.DesignationName}`);
}
