import { useEffect } from 'react';
import { fetchFooterData } from '#/services/support';
import { useAppSelector } from '#/store';
import { selectDictionary } from '#/store/selectors';

/** The pages that the operator publishes. */
export function useFooterLinks() {
  const links = useAppSelector(({ miscellaneous }) => miscellaneous.footerData);
  const dictionary = useAppSelector(selectDictionary);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another dictionary means another language
  useEffect(() => {
    fetchFooterData().catch(() => {});
  }, [dictionary]);

  return links ?? [];
}
