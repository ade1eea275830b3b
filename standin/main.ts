import { startStandin } from './standin';
import { scenarios, signIns, type ScenarioName } from './world/scenarios';

const { PORT = '8080', STANDIN_SCENARIO = 'maple-court', STANDIN_CODE = '246810' } = process.env;

const start = async () => {
  // Must come before the cast below, which checks nothing itself.
  if (!(STANDIN_SCENARIO in scenarios))
    throw new Error(`STANDIN_SCENARIO is one of: ${Object.keys(scenarios).join(', ')}`);
  const scenario = STANDIN_SCENARIO as ScenarioName;
  // The sessions file carries the port in its name, so services on different ports keep separate
  // sign-ins.
  const standin = await startStandin({
    port: Number(PORT),
    scenario,
    code: STANDIN_CODE,
    sessionsFile: `node_modules/.cache/standin/sessions-${PORT}.json`,
    onLetter: ({ to, subject, text }) => console.log(`To ${to}: ${subject}. ${text}`),
  });
  console.log(
    `\n${standin.url}\n\nSign in as\n${signIns[scenario].map((line) => `  ${line}`).join('\n')}\nwith the one-time code ${STANDIN_CODE}\n`,
  );

  // The process ends only once closing has finished.
  const stop = () => void standin.close().then(() => process.exit(0));
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);
};

start().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
