import { EmptyNote } from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { useRailItems } from '#/flows/rails/useRailItems';
import { useText } from '#/localisation';
import { ItemGrid } from '../parts/ItemGrid';
import { MenuPage } from '../parts/Page';
import { PageTitle } from '../parts/PageText';

/** The viewer's list in the form of a rail, because `useRailItems` only fetches the items of rails. */
const favourites = {
  id: 'favourites',
  railType: RAIL_TYPES_V3.FAVOURITE,
  orientation: ORIENTATIONS.LANDSCAPE,
};

export function Favourites() {
  const text = useText();
  return (
    <MenuPage>
      <ItemGrid
        rail={favourites}
        pager={useRailItems(favourites)}
        header={<PageTitle>{text('my_favourites')}</PageTitle>}
        empty={<EmptyNote icon="Heart" text={text('add_content_to_favourites')} />}
      />
    </MenuPage>
  );
}
