/** Draws the app's pictures: `npx tsx scripts/drawAppPictures.mts` */
import { writeFile } from 'node:fs/promises';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { pictures, toSvg } from './appPictures';
import { findBrowser } from './findBrowser.js';

const folder = path.join(import.meta.dirname, '../src/assets/images/png');

const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--no-sandbox'],
});
const page = await browser.newPage();

/** Runs in the browser, because its canvas can save both formats, with transparency. */
async function draw([svg, type]: [string, string]) {
  const picture = new Image();
  picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = picture.width;
  canvas.height = picture.height;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.drawImage(picture, 0, 0);
  if (type === 'image/png') {
    // Fewer shades in gradients look the same and make the file much smaller.
    const pixels = context.getImageData(0, 0, canvas.width, canvas.height);
    pixels.data.forEach((value, index, all) => {
      if (index % 4 < 3) all[index] = value & ~7;
    });
    context.putImageData(pixels, 0, 0);
  }
  return canvas.toDataURL(type, 0.85).replace(/^.*,/, '');
}

for (const [name, picture] of Object.entries(pictures)) {
  const type = `image/${path.extname(name).slice(1)}`;
  const content = await page.evaluate(draw, [toSvg(picture), type] as [string, string]);
  await writeFile(path.join(folder, name), content, 'base64');
}

await browser.close();
