/*
 * Translates what the services answer into Swahili when a request asks for `swa`, and otherwise
 * hands the English back untouched. Two dictionaries take part: the one below covers messages,
 * while the imported `swahili` covers genres and the titles of sports. A message is first looked
 * up as a whole and then tried against patterns made once from the entries with `{}`, and the
 * words caught there go through the same lookup again. `said` and `genreIn` handle single texts
 * and read the language from the request's headers, whereas `spoken` is given the code and
 * rewrites an entire response body as JSON text.
 */
import { Answer, type Call } from '../routes';
import { swahili } from './swahili';

/** What the services say, in Swahili. `{}` stands for whatever an answer fills in. */
const swahiliMessages: Record<string, string> = {
  Success: 'Imefanikiwa',
  'Something went wrong': 'Hitilafu imetokea',
  'Please sign in again': 'Tafadhali ingia tena',
  'You were signed out. Please sign in again.': 'Umetolewa. Tafadhali ingia tena.',
  'You are signed out': 'Umetoka',
  'Welcome back': 'Karibu tena',

  'You have one try left.': 'Umebakiwa na jaribio moja.',
  'You have {} tries left.': 'Umebakiwa na majaribio {}.',
  'Incorrect password. {}': 'Nenosiri si sahihi. {}',
  'Too many wrong passwords': 'Nenosiri limekosewa mara nyingi',
  'Choose a new password to sign in.': 'Chagua nenosiri jipya ili kuingia.',
  'A password has 8 to 12 characters. Please choose another one.':
    'Nenosiri lina herufi 8 hadi 12. Tafadhali chagua jingine.',
  'Your password was changed': 'Nenosiri lako limebadilishwa',
  'Your account was created': 'Akaunti yako imeundwa',
  'Sign in with the new one.': 'Ingia kwa nenosiri jipya.',
  'The current password is not right': 'Nenosiri la sasa si sahihi',
  'The new passwords are not the same': 'Manenosiri mapya hayafanani',
  'Please show that you are not a robot': 'Tafadhali thibitisha kuwa wewe si roboti',
  'Please solve the captcha again': 'Tafadhali tatua captcha tena',

  'Please enter a valid e-mail address or mobile number':
    'Tafadhali weka barua pepe au namba ya simu sahihi',
  'We could not find an account with this e-mail address or number':
    'Hatukupata akaunti yenye barua pepe au namba hii',
  'This e-mail address or number belongs to another account':
    'Barua pepe au namba hii ni ya akaunti nyingine',
  'This account could not be confirmed': 'Akaunti hii haikuweza kuthibitishwa',

  'We will send you a verification code': 'Tutakutumia msimbo wa uthibitisho',
  'Verification code sent': 'Msimbo wa uthibitisho umetumwa',
  'Verification code resend {} of {}': 'Msimbo umetumwa tena, mara ya {} kati ya {}',
  'In this demo it is always {}.': 'Katika onyesho hili ni {} daima.',
  'Too many verification codes': 'Misimbo mingi mno imetumwa',
  'Please wait ten minutes before you ask for another one.':
    'Tafadhali subiri dakika kumi kabla ya kuomba mwingine.',
  'Too many wrong codes': 'Msimbo umekosewa mara nyingi',
  'Please wait ten minutes and ask for a new one.':
    'Tafadhali subiri dakika kumi, kisha omba mpya.',
  'This code has expired. Please ask for a new one.':
    'Msimbo huu umekwisha muda. Tafadhali omba mpya.',
  'This code is not right': 'Msimbo huu si sahihi',
  'This code is not right. {}': 'Msimbo huu si sahihi. {}',
  'Code confirmed': 'Msimbo umethibitishwa',
  'Please confirm this with a new verification code': 'Tafadhali thibitisha hili kwa msimbo mpya',

  'Your account was deleted': 'Akaunti yako imefutwa',
  'Please check what you entered': 'Tafadhali angalia ulichoandika',
  'Please enter a date that has been': 'Tafadhali weka tarehe iliyopita',
  'Please enter a name': 'Tafadhali weka jina',
  'Your name was changed': 'Jina lako limebadilishwa',
  'Your date of birth was changed': 'Tarehe yako ya kuzaliwa imebadilishwa',
  'Your e-mail address was changed': 'Barua pepe yako imebadilishwa',
  'Your mobile number was changed': 'Namba yako ya simu imebadilishwa',
  'The account is linked': 'Akaunti imeunganishwa',
  'This account is not linked': 'Akaunti hii haijaunganishwa',
  'The account is not linked any more': 'Akaunti haijaunganishwa tena',
  'Thank you. We will answer within a day.': 'Asante. Tutakujibu ndani ya siku moja.',
  'Thank you. We will look into it.': 'Asante. Tutalifuatilia.',
  'Please fill in every field': 'Tafadhali jaza kila sehemu',
  'Please describe the problem': 'Tafadhali eleza tatizo',

  'A profile name has 1 to 19 characters': 'Jina la wasifu lina herufi 1 hadi 19',
  'An account has up to {} profiles': 'Akaunti ina wasifu hadi {}',
  '{} can start now': '{} anaweza kuanza sasa',
  'Your changes are saved': 'Mabadiliko yako yamehifadhiwa',
  'The first profile has to stay': 'Wasifu wa kwanza lazima ubaki',
  'The profile was deleted': 'Wasifu umefutwa',
  'This profile does not exist any more': 'Wasifu huu haupo tena',
  'The PIN is right': 'PIN ni sahihi',
  'Incorrect PIN. {}': 'PIN si sahihi. {}',
  'Too many wrong PINs. Wait ten minutes or choose “Forgot PIN”.':
    'PIN imekosewa mara nyingi. Subiri dakika kumi au chagua “Umesahau PIN”.',
  'A PIN has four digits': 'PIN ina tarakimu nne',
  'The PIN is saved': 'PIN imehifadhiwa',
  'The PIN was removed': 'PIN imeondolewa',

  'Your account is in use on too many devices': 'Akaunti yako inatumika kwenye vifaa vingi mno',
  'This device is not registered any more': 'Kifaa hiki hakijasajiliwa tena',
  'The device was removed': 'Kifaa kimeondolewa',
  'This code is not right. Please look at your television again.':
    'Msimbo huu si sahihi. Tafadhali angalia televisheni yako tena.',
  'Remove a device from your account to add this television':
    'Ondoa kifaa kwenye akaunti yako ili kuongeza televisheni hii',
  'Your television is signed in': 'Televisheni yako imeingia',

  'This pack can’t be bought now': 'Kifurushi hiki hakiwezi kununuliwa sasa',
  'There is no wallet with this number': 'Hakuna pochi yenye namba hii',
  'There is no such payment': 'Malipo haya hayapo',
  'This payment is closed': 'Malipo haya yamefungwa',
  'This subscription is not yours': 'Usajili huu si wako',
  'A smart card number has 12 digits': 'Namba ya smart card ina tarakimu 12',
  'This smart card belongs to an account already': 'Smart card hii tayari ni ya akaunti fulani',
  'This smart card is not yours': 'Smart card hii si yako',
  'Your smart card was added': 'Smart card yako imeongezwa',
  'Your smart card was removed': 'Smart card yako imeondolewa',
  'All films and series': 'Filamu na tamthilia zote',
  'Every channel': 'Chaneli zote',
  'Phones, tablets and TV': 'Simu, tableti na TV',
  'Phones and tablets': 'Simu na tableti',
  'Watch it as often as you like': 'Itazame mara nyingi upendavyo',
  'Credit or debit card': 'Kadi ya benki',

  'Content not found': 'Maudhui hayakupatikana',
  'This title cannot be played': 'Kipindi hiki hakiwezi kuchezwa',
  'This title does not exist': 'Kipindi hiki hakipo',
  'This channel does not exist': 'Chaneli hii haipo',
  'This programme does not exist': 'Kipindi hiki hakipo',
  'This page does not exist': 'Ukurasa huu haupo',
  'Somebody is watching with this account on another device':
    'Mtu anatazama kwa akaunti hii kwenye kifaa kingine',

  'The picture stops or is blurred': 'Picha inakwama au ina ukungu',
  'There is no sound, or the wrong language': 'Hakuna sauti, au lugha si sahihi',
  'Subtitles are missing or late': 'Manukuu hayapo au yanachelewa',
  'The title does not start': 'Kipindi hakianzi',
  'Something else': 'Jambo jingine',
};

/**
 * Puts a backslash before each character with a special meaning in a regular expression; `$&` is
 * the character that was found. Without this, the full stop in "Incorrect PIN. {}" would match any
 * character, and a question mark or bracket in a new entry would change the pattern or break it.
 */
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * The English is split at `{}` before escaping, because escaping would alter the braces. "{} can
 * start now" gives an empty piece and " can start now", so its pattern is `^(.+) can start now$`.
 * Each gap needs at least one character, and the anchors make the pattern cover the whole message.
 */
const patterns = Object.entries(swahiliMessages)
  .filter(([english]) => english.includes('{}'))
  .map(([english, swahili]) => ({
    pattern: new RegExp(`^${english.split('{}').map(escaped).join('(.+)')}$`),
    swahili,
  }));

/** A message in Swahili; in English as long as nobody has translated it. */
function inSwahili(message: string): string {
  // The exact lookup has to come before the patterns. "This code is not right. Please look at your
  // television again." has its own entry but also fits "This code is not right. {}", which would
  // leave its second sentence in English.
  const whole = swahiliMessages[message];
  if (whole) return whole;
  // Patterns are tried in the order of the dictionary and the first match wins, so a narrow
  // pattern must stand above a wider one that fits the same messages. Inside the loop, `swahili`
  // is the translation of one entry and hides the imported dictionary.
  for (const { pattern, swahili } of patterns) {
    // `exec` gives null without a match, which leaves `parts` undefined. Index 0 holds the whole
    // match, so `slice(1)` keeps just the words from the gaps.
    const parts = pattern.exec(message)?.slice(1);
    // Gaps are filled from left to right, so a translation must keep the order of the English
    // ones. Each part is translated too: "Incorrect password. You have 2 tries left." yields "You
    // have 2 tries left.", which yields "2", and the result is "Nenosiri si sahihi. Umebakiwa na
    // majaribio 2." The recursion ends because every pattern has fixed words, which makes a part
    // shorter than its message. A function as the replacement also keeps a `$` in a part literal.
    if (parts) return swahili.replace(/\{\}/g, () => inSwahili(parts.shift() ?? ''));
  }
  // Names and numbers from the gaps usually end here and stay as they are.
  return message;
}

/** A text of the services in the language that a request asks for. */
export const said = (text: string, { headers }: Pick<Call, 'headers'>) =>
  headers.languagecode === 'swa' ? inSwahili(text) : text;

const inOwnWord = (name: string) => swahili[name] ?? name;

/** The name of a genre in the language that a request asks for. */
export const genreIn = (name: string, { headers }: Pick<Call, 'headers'>) =>
  headers.languagecode === 'swa' ? inOwnWord(name) : name;

const genreFields = ['genre', 'primaryGenre', 'secondaryGenre'];

/** An answer in the language that its request asks for. */
export function spoken(answer: Answer, languageCode: unknown) {
  const { body, httpStatus, headers } = answer;
  // The comparison is strict, so a missing code or an array counts as English. Text and buffers
  // have no fields to translate and pass through as the same `Answer`.
  if (languageCode !== 'swa' || typeof body === 'string' || Buffer.isBuffer(body)) return answer;
  const { message, description } = body;
  // The translations come after `...body` so that they replace its values, and the copy leaves the
  // original body unchanged. A missing or empty message adds no field.
  const translated = {
    ...body,
    ...(message && { message: inSwahili(message) }),
    ...(description && { description: inSwahili(description) }),
  };
  // `JSON.stringify` calls this function for every value at every depth, parents before their
  // children, so nested items need no loop of their own.
  const text = JSON.stringify(translated, (field, value) => {
    // Only lists are translated; a genre field that holds a single string stays as it is.
    if (genreFields.includes(field) && Array.isArray(value)) return value.map(inOwnWord);
    // Titles keep their names, sports don't.
    if (value?.contentType === 'SPORTS') return { ...value, title: inOwnWord(value.title) };
    // Whatever is returned is walked next, including the copy of a sports item, so genre lists
    // inside that item are still translated.
    return value;
  });
  return new Answer(text, httpStatus, headers);
}
