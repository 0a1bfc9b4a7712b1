/*
 * Runs the licence request against a local server that echoes the body as hex only if the header
 * is right, so a single string proves that both arrived.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchFairplayDRMLicense } from './fairplay';

async function bodyOf(request: IncomingMessage) {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part);
  return Buffer.concat(parts);
}

test('sends the request with its authorization, and accepts a licence whatever the HTTP status', async () => {
  const server = createServer(async (request, response) => {
    const body = await bodyOf(request);
    const isProven = request.headers['nv-authorizations'] === 'proof';
    response.statusCode = 500;
    response.end(JSON.stringify(isProven ? { CkcMessage: body.toString('hex') } : {}));
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  // `AP8Q` is base64 for the bytes 00 ff 10, hence the expected `00ff10`.
  const ask = (proof: string) => fetchFairplayDRMLicense('AP8Q', address, proof);

  await expect(ask('proof')).resolves.toBe('00ff10');
  await expect(ask('nothing')).rejects.toThrow();
  server.close();
});
