// `npm run backend`: the backend alone. The one line on stdout is for programs, everything on stderr for people.
import { askedToEnd, command, options, portOf } from './command';
import { launch } from './launch';

command(async () => {
  const given = options({ port: '8765', host: '127.0.0.1', data: '.local', definition: 'backend/supabase' });
  const port = await portOf('--port', given.port, given.host);
  const { url, publicKey, mailbox, ended, stop } = await launch({ ...given, port });
  const asked = askedToEnd();
  console.log(JSON.stringify({ url, publicKey, mailbox, pid: process.pid }));
  console.error(`The backend is ready at ${url}, its mails at ${mailbox}. Ctrl-C ends it.`);
  const failure = await Promise.race([asked, ended]);
  if (failure) throw failure;
  await stop();
});
