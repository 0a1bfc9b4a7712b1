// Checks that imports follow the order of the folders in the README's table, and that there are no import cycles.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));

/** From top to bottom: files may only import from their own layer and from those below. */
const layers = readFileSync(join(root, 'README.md'), 'utf8')
  .match(/^\| `src\/[^|]+/gm)
  .map((row) => [...row.matchAll(/`src\/(\w+)`/g)].map(([, folder]) => folder));
/**
 * In this layer, each folder is a feature that must not import another one. What two features need belongs in
 * `television/parts` or a layer below.
 */
const featureLayer = layers.findIndex((folders) => folders.includes('screens'));

const sourceFiles = (folder) =>
  readdirSync(join(root, folder), { recursive: true })
    .map((name) => join(folder, name))
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));

const endings = ['.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.tsx', '/index.web.tsx'];

function importsOf(file) {
  const source = readFileSync(join(root, file), 'utf8');
  const names = source.matchAll(
    /^(?:import|export|\} from)\b[^;]*?'([#.][^']+)'|import\('([#.][^']+)'\)/gm,
  );
  return [...names].flatMap(([, fixed, late]) => {
    const name = fixed ?? late;
    const path = name.startsWith('#/')
      ? join('src', name.slice(2))
      : relative(root, join(root, dirname(file), name));
    const found = endings.map((ending) => path + ending).find((at) => existsSync(join(root, at)));
    return found ? [{ file: found, isLate: !fixed }] : [];
  });
}

const layerOf = (file) => layers.findIndex((folders) => folders.includes(file.split('/')[1]));

/** Returns "screens/home" or "television/rails". All of `classic` is one feature. */
function featureOf(file) {
  const [, layer, folder, ...rest] = file.split('/');
  return layer === 'classic' || !rest.length ? layer : `${layer}/${folder}`;
}

function mayImport(file, other) {
  if (!file.startsWith('src/')) return true;
  if (layerOf(file) !== layerOf(other)) return layerOf(file) < layerOf(other);
  if (layerOf(file) !== featureLayer) return true;
  const [own, wanted] = [featureOf(file), featureOf(other)];
  // Files outside of the feature folders, such as a table of pages, may import all features.
  const joins = !own.includes('/') && wanted.startsWith(own);
  return own === wanted || joins || wanted === 'television/parts';
}

const files = [...sourceFiles('src'), ...sourceFiles('demo')];
const graph = new Map(files.map((file) => [file, importsOf(file)]));
const problems = readdirSync(join(root, 'src'))
  .filter((folder) => !layers.flat().includes(folder))
  .map((folder) => `The README's table of folders lacks src/${folder}.`);

for (const [file, imports] of graph) {
  for (const { file: other } of imports) {
    if (!mayImport(file, other))
      problems.push(`${file} imports ${other}, which lies above or beside it.`);
  }
}

/** Follows static imports to find cycles. Each cycle is reported once. */
const state = new Map();
function visit(file, path) {
  if (state.get(file) === 'done') return;
  if (state.get(file) === 'open') {
    problems.push(`Import cycle: ${[...path.slice(path.indexOf(file)), file].join(' → ')}`);
    return;
  }
  state.set(file, 'open');
  for (const { file: next, isLate } of graph.get(file) ?? [])
    if (!isLate) visit(next, [...path, file]);
  state.set(file, 'done');
}
for (const file of files) visit(file, []);

for (const problem of problems) console.log(problem);
process.exit(problems.length ? 1 : 0);
