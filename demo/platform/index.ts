/*
 * Answers the requests for what surrounds the films: configuration, dictionary, menu, footers,
 * help pages, languages and avatars. The routes work out each answer from the call, mainly from
 * its language, its origin and the kind of device, which `isTelevision` decides for the menu and
 * the footers. The lists of languages and avatars are built only once, when the module is loaded.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { enTranslations } from '../../src/localisation/en';
import { featureFlags, platformConfiguration, platformId } from '../configuration';
import { menuFor } from '../menu';
import { drawQrCode } from '../qrCode';
import { type Call, get, html, ok, refuse, type StaticFolder } from '../routes';
import { languageOf, languages } from './languages';
import { addressOf, footers, pageById, pageByType, pageDocument, pages } from './pages';
import { swahili } from './swahili';

/**
 * Relative to this module, so the working directory doesn't matter.
 */
const artworkFolder = path.join(__dirname, '..', 'artwork');

const languageRecords = Object.entries(languages).map(([languageCode, { name, ownName }]) => ({
  languageName: name,
  languageCode,
  webAppLanguageName: ownName,
}));

/**
 * Takes every file in the folder as an avatar, so a new picture needs no entry here, but a
 * restart. Without the folder, loading this module fails.
 */
const avatars = readdirSync(path.join(artworkFolder, 'avatars')).map((file) => ({
  imageUrl: `artwork/avatars/${file}`,
}));

/**
 * Empty if the header is missing. Such a device counts as a phone, unless `answersFor` says
 * otherwise.
 */
const platformOf = ({ headers }: Call) => String(headers.platform ?? '');

/** Whether the answer to a request has the form for televisions. Phones get more fields, and other forms of some. */
export const isTelevision = (call: Call) =>
  /TV/i.test(call.state.control.answersFor ?? platformOf(call));

/** Removes placeholders from texts: the dictionary of the platform has "Welcome, " without the name. */
const withoutValues = (text: string) => text.replace(/^\{\{\w+\}\} |\{\{\w+\}\}\W?$/g, '');

/** Returns the dictionary in the language of a request. It only has the texts of the platform, not those of the app. */
const dictionaryFor = (call: Call) => {
  // A language without texts of its own leaves this empty, and all its texts then come from the
  // fallbacks below.
  const texts = languages[languageOf(call)]?.texts ?? {};
  // Falls back to English, and then to the key itself, so that no entry is ever missing.
  const textOf = (key: string) => texts[key] ?? enTranslations[key] ?? key;
  // The keys of the Swahili texts decide what the dictionary contains, in every language. A text
  // that is missing there is not sent in the others either.
  return Object.fromEntries(Object.keys(swahili).map((key) => [key, withoutValues(textOf(key))]));
};

/**
 * A function, so that each request gets a refusal of its own.
 */
const unknownPage = () => refuse('#ERR-100-404', 'This page does not exist', 404);

export const platformRoutes = [
  get('config-service/pub/v1/platform-configs', (call) => [
    { platformId, data: platformConfiguration(call.state, call.origin, platformOf(call)) },
  ]),
  get('config-service/pub/v1/platform-configs/feature', () => [{ data: featureFlags }]),
  get('config-service/pub/v1/dictionaries/:platformId', (call) => {
    // The language comes from the request, and the platform id in the path is ignored.
    return [{ languageCode: languageOf(call), data: dictionaryFor(call) }];
  }),
  get('homescreen-service/pub/v2/menu/list/platformId', (call) => ({
    menuDataList: menuFor(call, isTelevision(call)),
  })),
  get('homescreen-service/pub/v1/footers/:platformId', (call) =>
    footers(call.origin, isTelevision(call)),
  ),
  get('help/:pageId', ({ params }) => {
    const page = pages.find(({ id }) => id === params.pageId);
    return page ? html(pageDocument(page)) : unknownPage();
  }),
  get('help/:pageId/picture', ({ origin, params }) => drawQrCode(addressOf(origin, params.pageId))),
  get('homescreen-service/pub/v1/custom-pages', ({ query }) => {
    // Looks pages up by their type here, but by their id in the next route. The two answers also
    // have different forms.
    const page = pages.find(({ type }) => type === query.textType);
    return page ? pageByType(page) : unknownPage();
  }),
  get('homescreen-service/pub/v1/custom-pages/:pageId', ({ params }) => {
    const page = pages.find(({ id }) => id === params.pageId);
    return page ? pageById(page) : unknownPage();
  }),
  // With the tenant code "master", the app ignores these colours and keeps its own.
  get('multitenancy/v1/tenant/findByUrl', ({ origin }) => ({
    tenantCode: 'master',
    logoFilePath: 'artwork/logo.svg',
    primaryColor: '#2680EB',
    secondaryColor: '#FFFFFF',
    auxData: { cloudFront: origin, backgroundColor: '#000000', modalBackgroundColor: '#091E38' },
  })),
  get('content-detail-service/pub/language', () => languageRecords),
  get('gateway/content/language/getSubtitleLanguage', () => languageRecords),
  get('content-detail-service/v1/avatar', () => ok(avatars, { count: avatars.length })),
];

/**
 * The addresses of the avatars, the logo and the menu icons start with this path, so they have to
 * change together with it.
 */
export const platformFolders: StaticFolder[] = [{ path: 'artwork', folder: artworkFolder }];
