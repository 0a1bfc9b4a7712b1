export type Provider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';

/** The settings of a new profile. Requests may only change them to values of the same type. */
export const firstSettings = {
  appLanguage: 'eng',
  audioLanguage: 'none',
  subtitleLanguage: 'off',
  videoQuality: 'Auto',
  languages: [] as string[],
  genres: [] as string[],
};

export type Profile = typeof firstSettings & {
  id: number;
  profileName: string;
  /** A path below the image base address, or a complete address. */
  profilePhoto: string;
  isDefaultProfile: boolean;
  isKidsProfile: boolean;
  pin?: string;
};

export type Device = {
  device_id: string;
  device_type: string;
  device_name: string;
  /** Epoch milliseconds. */
  last_usage: number;
};

export type Account = {
  customerId: string;
  name: string;
  email: string;
  phoneNumber: string;
  /** "YYYY-MM-DD" or empty. */
  dateOfBirth: string;
  primaryLoginType: 'email' | 'phoneNumber';
  /** Empty for an account that signs in by code or provider alone. */
  password: string;
  /** The token by which each linked provider knows the viewer. */
  providers: Partial<Record<Provider, string>>;
  profiles: Profile[];
  devices: Device[];
  deviceLimit: number;
};
