import type { EpisodePlace } from '../catalogue/records';
import { type Scene, scenes } from './scenes';

/** The scenes in which the episodes of a series take place, in addition to that of its poster. */
const places: Record<string, string[]> = {
  'dark-tides': ['harbour-lights', 'night-ferry', 'beneath-the-lagoon', 'long-rains'],
  'daily-kitchen': ['moonlit-market', 'mama-zawadi'],
  'signal-hill': ['orbit-nine', 'north-of-winter', 'glass-mountain'],
  'mama-zawadi': ['moonlit-market', 'copper-vault', 'red-dust-highway', 'two-left-shoes'],
  'ward-nine': ['long-rains', 'last-train-kisima'],
  'tembo-and-friends': ['savannah-dawn', 'kite-season', 'paper-lanterns'],
  'house-of-indigo': ['paper-lanterns', 'savannah-dawn', 'harbour-lights'],
  'lantern-rock': ['harbour-lights', 'north-of-winter'],
  'backbeat-city': ['rooftop-radio', 'quiet-orchestra', 'long-rains'],
  'sports_court-kings': ['sports_final-whistle', 'sports_counterpunch'],
};

/** Colours drawn over a scene for different times of day. */
const lights = [
  'rgba(0,0,0,0)',
  'linear-gradient(#ffb06a,#6b2f6b)',
  'linear-gradient(#16307a,#0a1030)',
  'linear-gradient(#fff2c8,#e0a050)',
  'linear-gradient(#5d7f8c,#2a3a44)',
];

/** Sections of a scene: its magnification, and the position from 0 to 1. */
const views = [
  { zoom: 1.15, x: 0.5, y: 0.6 },
  { zoom: 1.7, x: 0.35, y: 0.8 },
  { zoom: 1.45, x: 0.75, y: 0.45 },
  { zoom: 2.1, x: 0.55, y: 0.7 },
  { zoom: 1.3, x: 0.1, y: 0.9 },
  { zoom: 1.9, x: 0.8, y: 0.85 },
  { zoom: 1.6, x: 0.5, y: 0.3 },
];

const at = <Item>(list: Item[], index: number) => list[index % list.length] as Item;

/** Draws the picture of an episode: a scene of its series with another section and time of day. */
export function still({ title, season, number }: EpisodePlace, width: number, height: number) {
  const count = number - 1 + season.number * 3;
  const name = at([title.id, ...(places[title.id] ?? [])], count);
  const scene = scenes[name] as Scene;
  const { zoom, x, y } = at(views, count);
  const [wide, high] = [width * zoom, height * zoom];
  const mirrored = count % 3 === 1 ? 'transform:scaleX(-1);' : '';
  return `<div style="position:relative;width:${width}px;height:${height}px;overflow:hidden;${mirrored}">
      <svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${wide} ${high}"
        style="position:absolute;left:${(width - wide) * x}px;top:${(height - high) * y}px">${scene(wide, high)}</svg>
      <div style="position:absolute;inset:0;background:${at(lights, count + Math.floor(count / lights.length))};mix-blend-mode:soft-light"></div>
    </div>`;
}
