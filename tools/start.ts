/** Builds the app for the local platform, then serves both. */
import { sideBySide } from './steps';

process.loadEnvFile('tools/build.env');
console.log('Building the app, which takes about half a minute …');
const built = await sideBySide([['Built', 'ng', 'build', '--configuration', 'local']]);
if (!built) process.exit(1);

await import('../local-platform/main');
