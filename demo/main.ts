/*
 * Starts the demo platform, on port 8080 unless `PORT` says otherwise, and closes it before the
 * process ends on SIGINT or SIGTERM.
 */
import { createDemoPlatform } from './server';

const platform = createDemoPlatform();
const shutDown = () => platform.close().then(() => process.exit(0));

process.on('SIGINT', shutDown);
process.on('SIGTERM', shutDown);

platform.listen(Number(process.env.PORT ?? 8080), process.env.HOST).then(
  (url) => console.log(`Mivo is ready: ${url}`),
  (error) => {
    console.error(`The demo platform could not start: ${error.message}`);
    if (error.code === 'EADDRINUSE') console.error('PORT=8081 npm start takes another port.');
    // Tells calling scripts that the start failed.
    process.exit(1);
  },
);
