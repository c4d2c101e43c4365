/*
 * Shows the shared list in its main conditions, each under its own tab: filled with paging, empty,
 * loading, and tabs inside a scrolling page. Generated users stand for the server's answers, and a
 * timer stands for the wait. The rows depend only on their index, so a longer page begins with the
 * same rows as the one before.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import {
  Button,
  DotIndicator,
  EmptyState,
  LevelBadge,
  List,
  Scroll,
  Tabs,
  TextView,
  UserRow,
} from '../../ui/UiKit';
import { sampleAvatar } from './sampleAvatar';

/**
 * Serves as the refresh handler on its own where there is nothing to reload, and as the delay
 * before new data in Rivals.
 */
const waitForResponse = () => new Promise((resolve) => setTimeout(resolve, 1500));
const names = ['AshaXI', 'TheUnstoppableMalabarMastersOfKochi', 'Tejas11', 'Ritvik99'];
/**
 * Ids start at 1 and xp falls by 7 a row: index 0 has "5,000" and index 99 has "4,307". Names
 * repeat after four rows, so the id has to be the key. Every fifth row, starting with the first,
 * has no picture.
 */
const createUsers = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: String(index + 1),
    name: names[index % names.length],
    xp: (5000 - index * 7).toLocaleString('en-IN'),
    picture: index % 5 ? sampleAvatar : undefined,
  }));

/** Loads another page near the end of the list. */
function Rivals() {
  // The initializer is a function, so the first page is built once and not on each render.
  const [rivals, setRivals] = useState(() => createUsers(20));
  return (
    <List
      data={rivals}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <UserRow
          name={item.name}
          picture={item.picture}
          rank={item.id}
          isShaded={index % 2 === 1}
          isCurrentUser={index === 0}
        >
          <TextView smallBold>{item.xp}</TextView>
          <LevelBadge level={(index % 30) + 1} />
        </UserRow>
      )}
      onRefresh={async () => {
        await waitForResponse();
        // Goes back to the first page, which also turns paging on again after the list has reached
        // 100.
        setRivals(createUsers(20));
      }}
      onEndReached={
        rivals.length < 100
          ? async () => {
              await waitForResponse();
              // Rebuilds the whole list 20 longer: 20, 40, 60, 80, 100. At 100 the handler becomes
              // undefined and loading stops. The length comes from the render that made the
              // handler, so two calls from the same render both lead to the same page.
              setRivals(createUsers(rivals.length + 20));
            }
          : undefined
      }
    />
  );
}

/**
 * An empty array means loaded with nothing in it, so the list has its empty content to show.
 */
const Nobody = () => (
  <List
    data={[]}
    keyExtractor={String}
    renderItem={null}
    onRefresh={waitForResponse}
    empty={
      <EmptyState
        imageType="svg"
        imageUrl={icons.addUser}
        width={100}
        height={100}
        description="You have no rivals yet."
      >
        <Button primary sm width={160} label="FIND RIVALS" />
      </EmptyState>
    }
  />
);

/**
 * Undefined data means not loaded yet, in contrast to the empty array above.
 */
const Coming = () => <List data={undefined} keyExtractor={String} renderItem={null} />;

/**
 * Pairs a very short tab with one of 20 rows under hasAutoHeight, and adds enough further titles
 * to make the tab bar scroll.
 */
const InPage = () => (
  <Scroll onRefresh={waitForResponse}>
    <View style={{ height: 160, backgroundColor: palette.lightforeground }} />
    <Tabs
      hasAutoHeight
      tabs={[
        { key: 'low', title: 'Low', content: <TextView p={16}>As high as this line.</TextView> },
        {
          key: 'high',
          title: 'High',
          badge: <DotIndicator customStyles={dot} />,
          content: createUsers(20).map(({ id, name }) => <UserRow key={id} name={name} />),
        },
        ...['Head to head', 'Multiplier', 'All stars', 'Rivals'].map((title) => ({
          key: title,
          title,
          content: <TextView p={16}>Titles that need more room scroll.</TextView>,
        })),
      ]}
    />
  </Scroll>
);
/**
 * Declared after InPage, which is fine because it is read only when InPage renders, after the
 * module has loaded.
 */
const dot = { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.darkred };

export const Lists = () => (
  <Tabs
    tabs={[
      { key: 'rivals', title: 'Rivals', count: 100, content: <Rivals /> },
      { key: 'empty', title: 'Empty', count: 0, content: <Nobody /> },
      { key: 'loading', title: 'Loading', content: <Coming /> },
      { key: 'page', title: 'In a page', content: <InPage /> },
    ]}
  />
);
