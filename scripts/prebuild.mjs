// Makes the native projects, android/ and ios/: npm run prebuild [-- --platform android]
import { makeProjects } from './phoneProjects.mjs';

const { code, output } = await makeProjects('.', ...process.argv.slice(2));
console.log(output);
process.exitCode = code;
