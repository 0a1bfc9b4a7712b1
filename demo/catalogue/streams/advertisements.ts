import { fragmentSeconds, loadTrack, type Track } from './fragments';

/** Invented products. The keys are folders of `demo/media`. */
const products = {
  moonjar: 'Moonjar: bottled moonlight. Shake well.',
  hushclock: 'Hushclock: the alarm that lets you sleep.',
};
type Product = keyof typeof products;

const fragmentsPerAd = 3;

/** The breaks and their positions, as indexes of fragments: at the beginning, in the middle and near the end. */
const breaks: { before: number; ads: Product[] }[] = [
  { before: 0, ads: ['moonjar'] },
  { before: 20, ads: ['hushclock', 'moonjar'] },
  { before: 48, ads: ['hushclock'] },
];

/** Inserts the advertisements into a track. They only have English sound. */
export const withAds = (track: Track, name: string): Track => {
  const fragmentsOf = (ad: Product) => loadTrack(ad, name.replace('swa', 'eng')).fragments;
  return {
    ...track,
    fragments: track.fragments.flatMap((fragment, position) => {
      const ads = breaks.find(({ before }) => before === position)?.ads ?? [];
      return [...ads.flatMap(fragmentsOf), fragment];
    }),
  };
};

/** Returns the schedule of the advertisements for players. Times are seconds of the stream. */
export const adSchedule = (pageOf: (product: string) => string) => {
  let earlier = 0;
  return breaks.map(({ before, ads }, index) => {
    const start = before + earlier * fragmentsPerAd;
    earlier += ads.length;
    return {
      availId: String(index + 1),
      ads: ads.map((ad, place) => ({
        adId: `${index + 1}-${ad}`,
        startTimeInSeconds: (start + place * fragmentsPerAd) * fragmentSeconds,
        durationInSeconds: fragmentsPerAd * fragmentSeconds,
        trackingEvents: [{ eventType: 'clickThrough', beaconUrls: [pageOf(ad)] }],
      })),
    };
  });
};

export const productPage = (product: string) => {
  const text = products[product as Product];
  return (
    text &&
    `<!doctype html><meta name="viewport" content="width=device-width"><title>${text.split(':')[0]}</title><h1>${text}</h1><p>Sold out since the day before it was invented.</p>`
  );
};
