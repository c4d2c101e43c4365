/*
 * Builds a whole screen from the shared parts: a header with an action, two tabs with lists, and a
 * sheet. A press on a row hands its rival up through onChoose to the screen's state, which opens
 * the sheet and fills it. Closing the sheet or pressing the button in it clears that state.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { icons } from '../../ui/theme/icons';
import {
  Button,
  EmptyState,
  Icon,
  IconButton,
  List,
  Screen,
  Sheet,
  Tabs,
  TextView,
  UserRow,
} from '../../ui/UiKit';
import { sampleAvatar } from './sampleAvatar';

/**
 * The id is both the list key and the rank shown in the row, so it has to be unique and follow the
 * order of the points.
 */
interface Rival {
  id: string;
  name: string;
  points: number;
}

/**
 * Already sorted: points fall by 3 a row, from 612.5 to 495.5 at index 39. The remainder stays
 * within the three names, so the empty fallback serves the type checker only.
 */
const rivals: Rival[] = Array.from({ length: 40 }, (_, index) => ({
  id: String(index + 1),
  name: ['AshaXI', 'TheUnstoppableMalabarMastersOfKochi', 'Tejas11'][index % 3] ?? '',
  points: 612.5 - index * 3,
}));

/** A complete screen to copy from, with tabs, a list and a sheet for the selected row. */
export function SampleScreen() {
  // The selected rival is also the open flag, so the sheet cannot be open without one. The sheet's
  // children are evaluated even while it is closed, hence the optional access to name and points.
  const [selected, setSelected] = useState<Rival>();
  const close = () => setSelected(undefined);

  return (
    <Screen
      title="Chandrakot Cheetahs vs Kaveri Kings"
      subtitle="40 rivals"
      right={
        <IconButton accessibilityLabel="Share" width={44} height={44} onPress={() => {}}>
          <Icon name={icons.share} width={22} height={22} />
        </IconButton>
      }
    >
      <Tabs
        tabs={[
          {
            key: 'all',
            title: 'All',
            count: rivals.length,
            content: <Rivals rivals={rivals} onChoose={setSelected} />,
          },
          {
            key: 'friends',
            title: 'Friends',
            content: <Rivals rivals={[]} onChoose={setSelected} />,
          },
        ]}
      />
      <Sheet isOpen={!!selected} onClose={close}>
        <View style={{ gap: 12, padding: 16 }}>
          <TextView h2 truncate accessibilityRole="header">
            {selected?.name}
          </TextView>
          <TextView light>{selected?.points} points in this match</TextView>
          <Button primary label="COMPARE" onPress={close} />
        </View>
      </Sheet>
    </Screen>
  );
}

interface RivalsProps {
  /**
   * Read-only, so the list cannot reorder or change the array it shares with the module.
   */
  rivals: readonly Rival[];
  onChoose: (rival: Rival) => void;
}

/**
 * The prop is renamed to data to keep it apart from the module's array of the same name. The
 * "Friends" tab passes an empty array, which brings up the empty content.
 */
const Rivals = ({ rivals: data, onChoose }: RivalsProps) => (
  <List
    data={data}
    keyExtractor={({ id }) => id}
    renderItem={({ item, index }) => (
      <UserRow
        name={item.name}
        picture={sampleAvatar}
        rank={item.id}
        detail="Squad 1"
        isShaded={index % 2 === 1}
        onPress={() => onChoose(item)}
      >
        <TextView smallBold>{item.points}</TextView>
      </UserRow>
    )}
    empty={
      <EmptyState
        imageType="svg"
        imageUrl={icons.addUser}
        width={100}
        height={100}
        description="None of your friends has joined yet."
      />
    }
  />
);
