const betweenColons = (name: string) => name.split(':')[1] ?? name;
const beforeUnderscore = (name = '') => name.split('_')[0];

/**
 * What viewers read of an audio or subtitle track's title. Packagers of streams write technical names into some, such as
 * "1:English_2:program_audio".
 */
export function trackName(title = '') {
  if (title.includes('program_audio')) return beforeUnderscore(betweenColons(title));
  if (title.includes('_Audio')) return beforeUnderscore(title);
  if (title.includes('subs')) return betweenColons(title);
  return title.includes('1/') || title === 'Unknown' ? 'default' : title;
}
