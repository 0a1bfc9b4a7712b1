const betweenColons = (name: string) => name.split(':')[1] ?? name;
const beforeUnderscore = (name = '') => name.split('_')[0];

/** Some streams have technical track titles: "1:English_2:program_audio" is shown as "English". */
export function trackName(title = '') {
  if (title.includes('program_audio')) return beforeUnderscore(betweenColons(title));
  if (title.includes('_Audio')) return beforeUnderscore(title);
  if (title.includes('subs')) return betweenColons(title);
  return title.includes('1/') || title === 'Unknown' ? 'default' : title;
}
