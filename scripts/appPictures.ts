/*
 * Composes SVG markup from strings: gradients and three scenes feed framed screens, which the
 * larger drawings combine with hearts, play buttons and plain shapes. The helpers return markup
 * and keep no state; the drawings are built once, when the module loads. SVG paints in document
 * order, so the order of calls in a template decides what covers what. Gradients are referenced by
 * id only and work once `toSvg` has put their definitions beside the drawing.
 */
import { brand, heart, mark, playMark, wordmark } from './logo.js';

/** The app's icons and store pictures as SVG. `drawAppPictures.mts` turns them into files. */

function sky(id: string, top: string, middle: string, bottom: string) {
  // The gradient runs down the filled shape and ends at 72% of its height; below that the bottom
  // colour continues. On a poster 240 high, the middle colour lies at about 95 and the bottom one
  // from about 173.
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2=".72">
    <stop offset="0" stop-color="${top}"/><stop offset=".55" stop-color="${middle}"/><stop offset="1" stop-color="${bottom}"/>
  </linearGradient>`;
}

const skies =
  sky('dusk', '#3A1468', '#C2306F', '#FF9A4A') +
  sky('night', '#0A2350', '#1462A8', '#45C4E6') +
  sky('town', '#22104D', '#6C2CB0', '#F0679B');

/** Posters on a grid of 160 by 240. Wider frames only show the middle part. */
const scenes = {
  savannah: `
    <rect width="160" height="240" fill="url(#dusk)"/>
    <circle cx="38" cy="122" r="19" fill="#FFE3A3"/>
    <path d="M-10 168L52 116q8-6 20-6h18q10 0 18 6l64 52Z" fill="#5B1E5E"/>
    <path d="M60 110q6-4 14-4h14q8 0 14 4l10 8-9-2-8 5-9-6-8 6-9-5-9 4-9-3Z" fill="#F8E4F0" opacity=".85"/>
    <path d="M0 164q60-12 160 2v74H0Z" fill="#260B33"/>
    <path d="M118 170q2-18-3-32l-12-9M115 138l12-10" fill="none" stroke="#1A0624" stroke-width="3"/>
    <path d="M86 130q6-12 30-12t32 12q-10 3-31 3t-31-3Z" fill="#1A0624"/>`,
  harbour: `
    <rect width="160" height="240" fill="url(#night)"/>
    <circle cx="112" cy="82" r="15" fill="#F4FBFF"/>
    <g fill="#fff" opacity=".7"><circle cx="30" cy="70" r="1.2"/><circle cx="62" cy="50" r="1.2"/><circle cx="140" cy="52" r="1.2"/><circle cx="22" cy="108" r="1"/></g>
    <rect y="150" width="160" height="90" fill="#06305A"/>
    <path d="M98 156h28M92 164h40M101 172h22" stroke="#CFF3FF" stroke-width="2" stroke-linecap="round" opacity=".6"/>
    <path d="M38 146h56q-6 14-16 14H52q-10 0-14-14Z" fill="#041B33"/>
    <path d="M62 142V84M62 84q32 18 30 54H66Z" fill="#FDF3E7" stroke="#041B33" stroke-width="2"/>`,
  town: `
    <rect width="160" height="240" fill="url(#town)"/>
    <circle cx="44" cy="92" r="18" fill="#FFC3D8"/>
    <path d="M0 240V138h22v-16h22v28h14v-48h26v30h14v-18h24v34h16v-22h22v114Z" fill="#1D0B3A"/>
    <path d="M64 112h4M74 112h4M64 122h4M74 132h4M28 132h4M104 124h4M112 134h4M146 138h4M8 150h4M66 150h4M106 152h4M30 156h4" stroke="#FFD98A" stroke-width="4"/>`,
};

/**
 * The position is the top left corner in the coordinates of the whole picture, without the rim
 * that `screen` may add outside.
 */
type Frame = { scene: keyof typeof scenes; x: number; y: number; width: number; height: number };

/** A scene in a frame with round corners. */
function screen({ scene, x, y, width, height }: Frame, radius = 18, rim = 0) {
  // The id must be unique within a picture, or a scene is clipped to another frame. Height isn't
  // part of it, so two frames need a different x, y or width.
  const id = `clip${x}x${y}x${width}`;
  // "slice" fills the frame and cuts off the rest. A frame of 540 by 316 scales the poster by
  // 3.375, so about 94 of its 240 units in height remain, around the middle. A rim of 12 enlarges
  // the dark rectangle behind it to 564 by 340.
  return `
    <rect x="${x - rim}" y="${y - rim}" width="${width + 2 * rim}" height="${height + 2 * rim}" rx="${radius + rim}" fill="#0A0F16" stroke="#46566B" stroke-width="${rim ? 2 : 0}"/>
    <clipPath id="${id}"><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"/></clipPath>
    <g clip-path="url(#${id})"><svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 160 240" preserveAspectRatio="xMidYMid slice">${scenes[scene]}</svg></g>`;
}

function tilted(angle: number, frame: Frame) {
  // Without a centre, SVG would rotate around the origin of the picture and move the frame away.
  // For x 66, y 84 and 220 by 330, it is "176 249".
  const centre = `${frame.x + frame.width / 2} ${frame.y + frame.height / 2}`;
  return `<g transform="rotate(${angle} ${centre})">${screen(frame)}</g>`;
}

/**
 * The path is scaled first and then moved, so x and y aren't multiplied by the scale.
 */
const placedHeart = (x: number, y: number, scale: number, fill = 'url(#brand)') =>
  `<path transform="translate(${x} ${y}) scale(${scale})" d="${heart}" fill="${fill}"/>`;

/**
 * Scaling by radius / 40 brings the point 40, 40 of the mark to the centre of the circle. With
 * radius 50 at x 360, the mark starts at 310 and 40 × 1.25 adds the other 50.
 */
const playButton = (x: number, y: number, radius: number) => `
  <circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" opacity=".92"/>
  <path transform="translate(${x - radius} ${y - radius}) scale(${radius / 40})" d="${playMark}" fill="#101519" stroke="#101519" stroke-width="4" stroke-linejoin="round"/>`;

/**
 * The progress line starts at 122 and is 476 long. The red part ends at 122 + 190 = 312, which
 * must stay the x of the dot.
 */
const watch = `
  ${tilted(-9, { scene: 'town', x: 66, y: 84, width: 220, height: 330 })}
  ${tilted(9, { scene: 'harbour', x: 434, y: 84, width: 220, height: 330 })}
  ${screen({ scene: 'savannah', x: 90, y: 226, width: 540, height: 316 }, 20, 12)}
  <path d="M280 596h160" stroke="#46566B" stroke-width="12" stroke-linecap="round"/>
  ${playButton(360, 378, 50)}
  <path d="M122 508h476" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".35"/>
  <path d="M122 508h190" stroke="#FE1429" stroke-width="6" stroke-linecap="round"/>
  <circle cx="312" cy="508" r="10" fill="#fff"/>`;

/**
 * The small screens come after the wide one to overlap it. Its play button is therefore not at its
 * centre, 360, but at 333, midway between the small screens' inner edges at 214 and 452.
 */
const stream = `
  <g fill="none" stroke="url(#brand)" stroke-width="7" stroke-linecap="round">
    <path d="M300 92a86 86 0 0 1 120 0" opacity=".9"/><path d="M268 56a132 132 0 0 1 184 0" opacity=".5"/>
  </g>
  <circle cx="360" cy="124" r="10" fill="#A83BB5"/>
  ${screen({ scene: 'harbour', x: 120, y: 176, width: 480, height: 280 }, 16, 12)}
  <path d="M290 508h140" stroke="#46566B" stroke-width="12" stroke-linecap="round"/>
  ${screen({ scene: 'harbour', x: 452, y: 350, width: 196, height: 268 }, 14, 12)}
  ${screen({ scene: 'harbour', x: 84, y: 358, width: 130, height: 260 }, 20, 9)}
  ${playButton(550, 484, 30)}
  ${playButton(149, 488, 24)}
  ${playButton(333, 316, 40)}`;

const collect = `
  ${tilted(-14, { scene: 'town', x: 88, y: 176, width: 236, height: 354 })}
  ${tilted(14, { scene: 'harbour', x: 396, y: 176, width: 236, height: 354 })}
  ${screen({ scene: 'savannah', x: 226, y: 128, width: 268, height: 402 }, 20, 6)}
  <circle cx="360" cy="546" r="68" fill="#101519"/>
  ${placedHeart(308, 494, 1.3)}
  <path d="M338 544l16 16 30-32" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>
  ${placedHeart(106, 92, 0.5)}
  ${placedHeart(574, 66, 0.7)}
  ${placedHeart(640, 150, 0.32, '#1BD8FD')}`;

/**
 * The translucent rectangle has to stay between the posters and the button: it dims the former and
 * leaves the latter bright.
 */
const gotItAll = `
  <rect width="720" height="400" fill="#101519"/>
  ${tilted(-8, { scene: 'savannah', x: 20, y: 50, width: 210, height: 315 })}
  ${tilted(8, { scene: 'harbour', x: 490, y: 50, width: 210, height: 315 })}
  ${tilted(0, { scene: 'town', x: 245, y: 30, width: 230, height: 345 })}
  <rect width="720" height="400" fill="#101519" opacity=".35"/>
  ${playButton(360, 202, 46)}`;

/**
 * At scale 8, a mark 80 wide takes up 640 of 1024, which leaves 192 on both sides.
 */
const appIcon = `
  <rect width="1024" height="1024" fill="#101519"/>
  <g transform="translate(192 200) scale(8)">${mark}</g>`;

/**
 * Width and height are the pixels of the file, while the view box is the coordinate system of the
 * drawing. If their proportions differ, the drawing is centred: 720 by 680 in 720 by 720 leaves 20
 * above and below.
 */
type Picture = { width: number; height: number; viewBox: string; drawing: string };

/** The banner for the home screen of televisions, in the sizes that Android and Apple require. */
const poster = (width: number, height: number): Picture => ({
  width,
  height,
  viewBox: `0 0 ${width} ${height}`,
  drawing: `
    <rect width="${width}" height="${height}" fill="#101519"/>
    <svg y="${height / 4}" width="${width}" height="${height / 2}" viewBox="0 -12 300 114">${wordmark}</svg>`,
});

/** The pictures by file name. The extension decides the format. */
export const pictures: Record<string, Picture> = {
  'appIcon.png': { width: 1024, height: 1024, viewBox: '0 0 1024 1024', drawing: appIcon },
  'mark.webp': { width: 180, height: 180, viewBox: '0 0 80 84', drawing: mark },
  'wordmark.webp': {
    width: 600,
    height: 180,
    viewBox: '0 0 300 90',
    drawing: wordmark,
  },
  'introWatch.webp': { width: 720, height: 720, viewBox: '0 0 720 680', drawing: watch },
  'introStream.webp': { width: 720, height: 720, viewBox: '0 0 720 680', drawing: stream },
  'introCollect.webp': { width: 720, height: 720, viewBox: '0 0 720 680', drawing: collect },
  'tvBanner.png': poster(640, 360),
  'tvIcon.png': poster(1280, 768),
  'tvIconSmall.png': poster(400, 240),
  'tvIconSmall2x.png': poster(800, 480),
  'tvShelf.png': poster(1920, 720),
  'tvShelf2x.png': poster(3840, 1440),
  'tvShelfWide.png': poster(2320, 720),
  'tvShelfWide2x.png': poster(4640, 1440),
  'gotItAll.webp': { width: 720, height: 400, viewBox: '0 0 720 400', drawing: gotItAll },
};

export const toSvg = ({ width, height, viewBox, drawing }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}"><defs>${brand}${skies}</defs>${drawing}</svg>`;
