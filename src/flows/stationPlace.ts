import { RADIO } from '#/constants/radio';
import { store } from '#/store';
import { selectMenu } from '#/store/selectors';

/** Parameters for the home page: opens the radio tab and plays a station. Undefined if the menu has no radio tab. */
export function stationPlace(stationId: string) {
  const tab = selectMenu(store.getState()).find(({ defaultTabName }) => defaultTabName === RADIO);
  return tab && { screen: tab.id, params: { stationId, plays: true } };
}
