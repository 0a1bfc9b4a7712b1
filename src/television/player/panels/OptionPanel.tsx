/*
 * Shows the option lists of one kind of panel, each as a radio group under its own title.
 * `useOptionLists` supplies the options and what choosing them does; this component adds the focus
 * and the closing.
 */
import { ScrollView, View } from 'react-native';
import { type OptionPanel as Kind, useOptionLists } from '#/player/controls/useOptionLists';
import { usePlayer } from '#/player/PlayerContext';
import { OptionRow } from './OptionRow';
import { PanelTitle, SidePanel } from './SidePanel';

/**
 * The list's index is part of the id because two lists may use the same key: key 3 gives
 * `player-option-0-3` in the first list and `player-option-1-3` in the second.
 */
const idOf = (list: number, key: number) => `player-option-${list}-${key}`;

export function OptionPanel({ panel }: { panel: Kind }) {
  const { closePanel } = usePlayer();
  const lists = useOptionLists(panel);
  // Only the first list decides where the focus begins. If nothing is chosen there, `begin` is
  // undefined and the panel's first element gets the focus.
  const chosen = lists[0]?.options.find(({ isChosen }) => isChosen);
  return (
    <SidePanel begin={chosen && idOf(0, chosen.key)}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {lists.map(({ title, options }, list) => (
          <View key={title} role="radiogroup" aria-label={title}>
            <PanelTitle>{title}</PanelTitle>
            {options.map(({ key, label, isChosen, isLocked, choose }) => (
              <OptionRow
                key={key}
                focusId={idOf(list, key)}
                label={label}
                isChosen={isChosen}
                onPress={() => {
                  choose();
                  // A locked option leaves the panel open after `choose` has run.
                  if (!isLocked) closePanel();
                }}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </SidePanel>
  );
}
