import { version } from '../../../package.json';
import { runtime } from './runtime';

test('the app tells the servers the version under which it is built', () => expect(runtime.version).toBe(version));
