/*
 * Builds the accounts with which the demo starts, and the profiles that viewers add later. Each
 * call of `demoAccounts` returns new account objects, with device times counted back from that
 * moment, so the devices look recently used whenever the demo starts. The second account already
 * has as many devices as its limit of 3 allows, while the limit of the others leaves plenty of
 * room. Some profiles have a PIN and one is for children.
 */
import { type Account, type Device, firstSettings, type Profile } from './account';

/**
 * Returns epoch milliseconds, as `last_usage` needs them. For 2 hours it subtracts 7,200,000.
 */
const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000;

/**
 * Derives the id from the name, so "Kitchen Tablet" becomes `demo-kitchen-tablet`. Two devices of
 * one account therefore need different names, or removing one by its id would also match the
 * other.
 */
const device = (name: string, type: string, hours: number): Device => ({
  device_id: `demo-${name.toLowerCase().replaceAll(' ', '-')}`,
  device_type: type,
  device_name: name,
  last_usage: hoursAgo(hours),
});

/**
 * Later spreads win, so the given fields replace the defaults, and a profile without a `pin` has
 * none. The spread copies only the top level: profiles that don't bring their own `languages` or
 * `genres` share the arrays of `firstSettings`. Replace these arrays, as `editProfile` does, and
 * don't change them in place.
 */
export const newProfile = (
  profile: Pick<Profile, 'id' | 'profileName' | 'profilePhoto'> & Partial<Profile>,
): Profile => ({
  isDefaultProfile: false,
  isKidsProfile: false,
  ...firstSettings,
  ...profile,
});

/** Every new browser counts as a device, so the limit has to be high. */
const roomForBrowsers = 200;

/** The accounts that are named in the README and on the page with the device frame. */
export const demoAccounts = (): Account[] => [
  {
    customerId: '1001',
    name: 'Amani Mushi',
    email: 'viewer@example.com',
    phoneNumber: '+255712345678',
    dateOfBirth: '1991-04-17',
    primaryLoginType: 'email',
    password: 'Mivo1234',
    providers: {},
    profiles: [
      newProfile({
        id: 501,
        profileName: 'Amani',
        profilePhoto: 'artwork/avatars/lion.svg',
        isDefaultProfile: true,
        genres: ['Drama', 'Thriller'],
        languages: ['English', 'Swahili'],
      }),
      newProfile({
        id: 502,
        profileName: 'Zuri',
        profilePhoto: 'artwork/avatars/flamingo.svg',
        subtitleLanguage: 'eng',
      }),
      newProfile({
        id: 503,
        profileName: 'Baba',
        profilePhoto: 'artwork/avatars/elephant.svg',
        pin: '1234',
      }),
    ],
    devices: [device('Living Room TV', 'TV', 20), device('Zuri Tablet', 'ANDROID', 75)],
    deviceLimit: roomForBrowsers,
  },
  {
    customerId: '1002',
    name: 'Neema Kileo',
    email: 'full@example.com',
    phoneNumber: '+255754000111',
    dateOfBirth: '1986-11-02',
    primaryLoginType: 'email',
    password: 'Mivo1234',
    providers: {},
    profiles: [
      newProfile({
        id: 511,
        profileName: 'Neema',
        profilePhoto: 'artwork/avatars/giraffe.svg',
        isDefaultProfile: true,
      }),
    ],
    devices: [
      device('Neema Phone', 'ANDROID', 2),
      device('Kitchen Tablet', 'IOS', 30),
      device('Office Browser', 'WEB', 210),
    ],
    deviceLimit: 3,
  },
  // The family's account. Its purchases are in `shop/state.ts`, its watch history in `pastViewing.ts`.
  {
    customerId: '1003',
    name: 'Rehema Mollel',
    email: 'family@example.com',
    phoneNumber: '+255765000222',
    dateOfBirth: '1984-09-23',
    primaryLoginType: 'email',
    password: 'Mivo1234',
    providers: {},
    profiles: [
      newProfile({
        id: 521,
        profileName: 'Rehema',
        profilePhoto: 'artwork/avatars/zebra.svg',
        isDefaultProfile: true,
        genres: ['Crime', 'Drama'],
      }),
      newProfile({
        id: 522,
        profileName: 'Daudi',
        profilePhoto: 'artwork/avatars/leopard.svg',
        pin: '1234',
      }),
      newProfile({
        id: 523,
        profileName: 'Asha',
        profilePhoto: 'artwork/avatars/monkey.svg',
        isKidsProfile: true,
      }),
    ],
    devices: [
      device('Sitting Room TV', 'TV', 14),
      device('Rehema Phone', 'ANDROID', 9),
      device('Asha Tablet', 'ANDROID', 50),
      device('Daudi Laptop', 'WEB', 400),
    ],
    deviceLimit: roomForBrowsers,
  },
];
