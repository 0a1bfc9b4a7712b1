/*
 * Answers requests for static files from a folder, with caching, compression and byte ranges.
 * `sendFile` first looks for the file, then sets the headers that all answers share, and then
 * takes the first way that fits: 304 for an unchanged file, a compressed body for larger texts, or
 * else the plain file or a part of it. Compressed contents stay in memory and are shared by all
 * requests of the process.
 */
import { createReadStream, promises as fs, type Stats } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { pipeline } from 'node:stream';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/**
 * Extensions are looked up in lower case. One that isn't listed is sent as
 * `application/octet-stream`.
 */
const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.m4s': 'video/iso.segment',
  '.m4a': 'audio/mp4',
  '.aac': 'audio/aac',
  '.mp3': 'audio/mpeg',
  '.ts': 'video/mp2t',
  '.mpd': 'application/dash+xml',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.vtt': 'text/vtt; charset=utf-8',
  '.wasm': 'application/wasm',
};

/**
 * Types worth compressing. TTF and OTF are included because they are usually stored uncompressed,
 * while WOFF fonts, photos and videos are already compressed.
 */
const isText = /^(text\/|application\/(json|dash|vnd\.apple)|image\/svg|font\/[ot]tf)/;

/** The bundler adds a hash of the content to these names, so browsers may cache the files for ever. */
const hasContentHash = /[.-][0-9a-f]{20,}\./;

type Encoding = 'br' | 'gzip';

/**
 * Prefers Brotli if both are accepted: "gzip, deflate, br" gives "br". Without the header, the
 * file is sent uncompressed.
 */
const acceptedEncoding = (request: IncomingMessage): Encoding | undefined => {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : undefined;
};

const compress: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  // Quality 5 instead of the default 11, which is much slower, since this runs while a request
  // waits.
  br: (content) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (content) => promisify(gzip)(content),
};

/**
 * Holds promises rather than contents, so that simultaneous requests for a file wait for the same
 * compression.
 */
const compressedFiles = new Map<string, Promise<Buffer>>();

/** Returns the file that the build has compressed. Without one, compresses the file once and caches the result. */
const compressedFile = (file: string, { mtimeMs }: Stats, encoding: Encoding) => {
  // With the modification time in the key, a changed file isn't answered from the old entry.
  const key = `${encoding} ${mtimeMs} ${file}`;
  let content = compressedFiles.get(key);
  if (!content) {
    content = fs
      .readFile(file + (encoding === 'br' ? '.br' : '.gz'))
      .catch(async () => compress[encoding](await fs.readFile(file)));
    // Forgets a failure, so that the next request tries again. Those who already wait for
    // `content` still get the error.
    content.catch(() => compressedFiles.delete(key));
    compressedFiles.set(key, content);
  }
  return content;
};

/** Reads "bytes=0-99", "bytes=100-" and "bytes=-100". Any other range is answered with the whole file. */
const readRange = (header: string | undefined, size: number) => {
  // A missing or unreadable header leaves `from` undefined, whereas "bytes=-100" makes it an empty
  // text.
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (from === undefined || (from === '' && to === '')) return undefined;
  // For a file of 1000 bytes, "bytes=-100" gives 900 to 999. If more bytes are asked for than the
  // file has, it starts at 0.
  const start = from === '' ? Math.max(0, size - Number(to)) : Number(from);
  // `end` is the last byte itself, not the one after it, and never lies beyond the file.
  const end = from === '' || to === '' ? size - 1 : Math.min(Number(to), size - 1);
  return { start, end };
};

const findFile = async (folder: string, relativePath: string) => {
  const root = path.resolve(folder);
  const file = path.resolve(root, relativePath);
  // Rejects paths that lead out of the folder, such as "../keys.ts". The separators at the end
  // keep a neighbour like "artwork-old" from passing as part of "artwork".
  if (relativePath.includes('\0') || !(file + path.sep).startsWith(root + path.sep)) return;
  const stats = await fs.stat(file).catch(() => undefined);
  // Folders count as not found, like missing files.
  return stats?.isFile() ? { file, stats } : undefined;
};

/** Sends a file of the folder. Resolves to false if there is no such file, without having sent anything. */
export const sendFile = async (
  request: IncomingMessage,
  response: ServerResponse,
  folder: string,
  relativePath: string,
) => {
  const found = await findFile(folder, relativePath);
  if (!found) return false;
  const { file, stats } = found;
  const contentType = contentTypes[path.extname(file).toLowerCase()] ?? 'application/octet-stream';
  // Changes with the size or the modification time. Both are written in base 36, so 1296 bytes
  // become "100".
  const entityTag = `"${stats.size.toString(36)}-${Math.round(stats.mtimeMs).toString(36)}"`;

  response.setHeader('Content-Type', contentType);
  response.setHeader('ETag', entityTag);
  // HTML pages have to be checked with the server before each use, which the entity tag makes
  // cheap. Other files without a hash may be up to an hour old.
  response.setHeader(
    'Cache-Control',
    hasContentHash.test(path.basename(file))
      ? 'public, max-age=31536000, immutable'
      : contentType.startsWith('text/html')
        ? 'no-cache'
        : 'public, max-age=3600',
  );
  if (request.headers['if-none-match'] === entityTag) {
    response.writeHead(304).end();
    return true;
  }

  const encoding = isText.test(contentType) ? acceptedEncoding(request) : undefined;
  // Small files gain little from compression. A compressed answer is always the whole file,
  // because this branch returns before the range is read.
  if (encoding && stats.size > 1024) {
    const content = await compressedFile(file, stats, encoding);
    response.writeHead(200, {
      'Content-Encoding': encoding,
      'Content-Length': content.length,
      Vary: 'Accept-Encoding',
    });
    response.end(request.method === 'HEAD' ? undefined : content);
    return true;
  }

  response.setHeader('Accept-Ranges', 'bytes');
  const range = readRange(request.headers.range, stats.size);
  // Happens if the range starts behind the last byte, such as "bytes=1000-" for 1000 bytes.
  if (range && range.start > range.end) {
    response.writeHead(416, { 'Content-Range': `bytes */${stats.size}` }).end();
    return true;
  }
  // For an empty file, `end` is -1, which makes the length below 0.
  const { start, end } = range ?? { start: 0, end: stats.size - 1 };
  response.writeHead(range ? 206 : 200, {
    'Content-Length': end - start + 1,
    ...(range && { 'Content-Range': `bytes ${start}-${end}/${stats.size}` }),
  });
  // An empty file must not reach `createReadStream`, which doesn't take -1 as its end.
  if (request.method === 'HEAD' || stats.size === 0) {
    response.end();
  } else {
    // Ignores errors: the player cuts the connection whenever a viewer seeks or leaves.
    pipeline(createReadStream(file, { start, end }), response, () => {});
  }
  // Doesn't wait for the stream: the file may still be on its way when this resolves.
  return true;
};
