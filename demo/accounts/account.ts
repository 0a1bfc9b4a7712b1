export type Provider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';

export type Profile = {
  id: number;
  profileName: string;
  /** A path below the image base address, or a complete address. */
  profilePhoto: string;
  isDefaultProfile: boolean;
  isKidsProfile: boolean;
  appLanguage: string;
  audioLanguage: string;
  subtitleLanguage: string;
  videoQuality: string;
  languages: string[];
  genres: string[];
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
