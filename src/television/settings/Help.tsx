/*
 * Lists the help centre and the legal pages among those it is given, and hands the pressed one
 * back through `onOpen`. The choice rests on `DESCRIPTION`, not on the page's name.
 */
import { View } from 'react-native';
import { useText } from '#/localisation';
import type { FooterPage } from '#/store/types';
import { Line } from './Line';
import { Pane } from './Pane';

/**
 * Ignores case, so "Help Center" matches. A page without a description isn't a match.
 */
export const isHelpCentre = ({ DESCRIPTION: kind }: FooterPage) =>
  kind?.toLowerCase() === 'help center';

const isAboutUse = ({ DESCRIPTION: kind = '' }: FooterPage) =>
  ['terms & conditions', 'privacy policy'].includes(kind.toLowerCase());

type HelpProps = { pages: FooterPage[]; onOpen: (page: FooterPage) => void };

/**
 * The help centre gets the `faq` title and its own icon, and the other pages are titled by
 * `PAGE_NAME`.
 */
export function Help({ pages, onOpen }: HelpProps) {
  const text = useText();
  return (
    <Pane title={text('help')}>
      <View>
        {pages
          .filter((page) => isHelpCentre(page) || isAboutUse(page))
          .map((page) => (
            <Line
              key={page.PAGE_NAME}
              icon={isHelpCentre(page) ? 'Help' : 'Info'}
              title={text(isHelpCentre(page) ? 'faq' : page.PAGE_NAME)}
              action={text('view')}
              onPress={() => onOpen(page)}
            />
          ))}
      </View>
    </Pane>
  );
}
