/*
 * Fills a table of programmes for each theme, once, when the module loads. Six themes are written
 * by hand, the films come from the catalogue, and Entertainment puts the series of the catalogue
 * in front of four entries of its own. Titles pass through a type filter and are then cut down to
 * the same tuples that the handwritten entries use, so readers of the table need not know where an
 * entry came from. Because the table is filled while loading, the helpers and the gap entry have
 * to be defined above it.
 */
import { type Title, titles } from './titles';

/** An entry without a title is a gap in the guide. */
export type Programme = [title: string, minutes: number, description: string, cast?: string[]];

/** Turns a name into the file name of its picture. */
export const slug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '-');

/**
 * Rounds the length up to the next multiple of five minutes, so 92 becomes 95 while 90 stays 90.
 * The handwritten entries use multiples of five as well, so lengths from both sources fit the same
 * grid. Rounding down instead would give a title less time than it runs.
 */
const broadcastOf = ({ title, minutes, description, cast }: Title): Programme => [
  title,
  Math.ceil(minutes / 5) * 5,
  description,
  cast,
];
/**
 * Keeps the order of the catalogue and leaves out titles with a sport, so sports titles don't turn
 * up under Movies or Entertainment. A series becomes a single programme with the name, length and
 * description of the whole series, not one programme for each episode.
 */
const ofType = (type: Title['type']) =>
  titles.filter((title) => title.type === type && !title.sport).map(broadcastOf);

/**
 * A gap of 95 minutes. The empty title is what marks it as a gap, and the minutes still count, so
 * later programmes keep their distance. Several themes hold this same array, so changing it in
 * place would change the gap in each of them.
 */
const nothingKnown: Programme = ['', 95, ''];

/** The programmes of all channels of a theme. Each channel has its own order. */
export const programmesByTheme = {
  News: [
    ['First Light', 60, 'The day before it begins: papers, roads and rain.', ['Neema Kessy']],
    ['Headlines', 5, 'Everything that matters, in one breath.'],
    ['Desk to Desk', 55, 'Two newsrooms, one story, no agreement.', ['Tom Okello', 'Asha Mrisho']],
    ['The Money Hour', 60, 'What a loaf costs, and who earns on it.', ['Ruth Achieng']],
    ['Weather for Farmers', 5, 'When to sow, when to wait.'],
    ['Parliament Today', 150, 'The whole session, with the parts that nobody planned.'],
    ['Fact or Rumour', 25, 'Three things that everybody heard, looked up.', ['Dickson Otieno']],
    ['World in Thirty', 30, 'Thirty countries in thirty minutes.'],
    nothingKnown,
    ['Letters to the Editor', 15, 'Read aloud, answered badly.', ['Mzee Bakari']],
    ['Night Edition', 45, 'What changed since supper.', ['Peter Mushi']],
  ],
  Sports: [
    ['Before the Whistle', 20, 'Line-ups, hopes and a look at the grass.', ['Salma Idris']],
    ['League Match', 115, 'Two teams, one cup and a very loud brass band.', ['Ben Okello']],
    ['Scoreboard', 5, 'Every result of the day.'],
    ['Hill Climb', 90, 'Fourteen hairpins and one thermos.', ['Aino Rauta']],
    ['Fight Night', 150, 'Six bouts from the old cinema.', ['Victor Salim']],
    ['Coach’s Corner', 20, 'A whiteboard, three magnets, much shouting.'],
    ['Classic Finals', 105, 'You know how it ends. You watch it anyway.'],
    ['Track Meet', 180, 'From the first hurdle to the last javelin.', ['Ruth Achieng']],
    ['Net Gains', 45, 'Volleyball by the sea.'],
    nothingKnown,
    ['Highlights', 30, 'The goals, the saves, the dance.'],
  ],
  Music: [
    ['Top Forty', 120, 'Counted down by somebody who disagrees.', ['Lulu Mwangi']],
    ['New Voices', 30, 'First songs from last week.'],
    ['Unplugged on the Pier', 60, 'No cables, some gulls.', ['Halima Sefu']],
    ['One Song Story', 10, 'Where it came from and who still gets paid.'],
    ['Golden Taarab', 60, 'Violins, verses and very long dresses.'],
    ['Dance Floor', 90, 'Move the table first.', ['DJ Pumzi']],
    ['Choir of the Week', 35, 'Forty voices and one bus.'],
    ['Requests', 95, 'You write, we play, your aunt complains.', ['Asha Mwinyi']],
    ['Beat School', 25, 'Learn one rhythm. Annoy one neighbour.'],
    ['Night Strings', 180, 'For those who are still awake.'],
    ['Studio Diaries', 45, 'What the microphone heard between the songs.'],
  ],
  Kids: [
    ['Kito and the Kite', 10, 'The kite has its own plans.'],
    ['Numbers on the March', 10, 'Seven is late again.'],
    ['Why, Mama?', 5, 'One question, one honest answer.'],
    ['Paper Boats', 15, 'A small fleet on a large puddle.'],
    ['Drum Club', 20, 'Bring a pot.', ['Dickson Otieno']],
    ['The Bakery Mice', 10, 'Nobody counts the crumbs but they.'],
    ['Draw with Zuri', 15, 'Today: a giraffe that fits on the page.', ['Zuri Bakari']],
    ['Robot Garden', 25, 'The tomatoes have been updated.'],
    ['School Sports Day', 60, 'Sack races, live.'],
    ['Story under the Tree', 20, 'Told once, asked for again.', ['Grandma Sui']],
    ['Bedtime Baobab', 10, 'Everything yawns.'],
  ],
  Documentary: [
    ['Rivers That Remember', 55, 'What lies below the water line.', ['Told by Mariam Hamisi']],
    ['The Bee Year', 50, 'Twelve months in forty thousand lives.'],
    ['Built by Hand', 30, 'A dhow, a drum, a door.', ['Hassan Mzee']],
    ['Night Shift', 45, 'Bakers, nurses and the man who winds the clock.'],
    ['Maps and Mistakes', 60, 'Islands that were never there.', ['Oskar Brandt']],
    ['A Minute of Sky', 5, 'Clouds. No words.'],
    ['The Last Steam Shed', 50, 'Coal, grease and stubborn men.'],
    ['Salt Roads', 60, 'Three weeks with a caravan.', ['Told by Jonas Tarimo']],
    nothingKnown,
    ['Deep Time', 55, 'Four billion years, with snacks.', ['Wei Zhang']],
    ['Field Notes', 25, 'Scientists read from wet notebooks.'],
  ],
  Lifestyle: [
    ['One Pot', 30, 'Supper for six, one pan to wash.', ['Mama Zawadi']],
    ['Green Thumb', 25, 'Tomatoes on a balcony the size of a towel.'],
    ['Market Day', 45, 'What is ripe, what is cheap, what is neither.', ['Joyce Nyambura']],
    ['Slow Travel', 60, 'By bus to the end of the line.', ['Arif Rahman']],
    ['Two Rooms', 30, 'Small flats with large ideas.'],
    ['Tailor Made', 40, 'A jacket with a history gets a future.'],
    ['Five Stretches', 5, 'In your chair. Yes, now.'],
    ['The Repair Table', 50, 'Radios, toasters and a wedding clock.', ['Paul Kariuki']],
    ['Coffee with Neighbours', 35, 'Four cups, no plan.'],
    ['Market Day', 45, 'What is ripe, what is cheap, what is neither.', ['Joyce Nyambura']],
    nothingKnown,
  ],
  Movies: ofType('movies'),
  Entertainment: [
    ...ofType('series'),
    ['The Late Veranda', 60, 'Guests, gossip and mosquitoes.', ['Imani Rashid']],
    ['Quiz Night', 45, 'Three teams, one buzzer that works.', ['David Mutua']],
    ['Sketch Bus', 30, 'All seats taken by comedians.'],
    ['Wedding of the Month', 75, 'Two families, one cake, four hundred guests.'],
  ],
} satisfies Record<string, Programme[]>;

/**
 * The names of the themes come from the table itself, so a new key there extends this type. That
 * works because the table is checked with `satisfies`: a plain `Record<string, Programme[]>`
 * annotation would widen the keys to any string.
 */
export type Theme = keyof typeof programmesByTheme;
