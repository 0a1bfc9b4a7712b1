import { useEffect } from 'react';
import { fetchFooterData } from '#/services/support';
import { useAppSelector } from '#/store';
import { selectDictionary } from '#/store/selectors';

/** The operator's links to help pages, social media and apps. */
export function useFooterLinks() {
  const links = useAppSelector(({ miscellaneous }) => miscellaneous.footerData);
  const dictionary = useAppSelector(selectDictionary);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the links are fetched again in a new language, which replaces the dictionary
  useEffect(() => {
    fetchFooterData().catch(() => {});
  }, [dictionary]);

  return links ?? [];
}
