import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';

import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { TextView } from '../../../ui/TextView';

export const ColumnTitles = ({ titles }: { titles: readonly string[] }) => (
  <View style={styles.titles}>
    {titles.map((title) => (
      <TextView key={title} extraSmall opacity={0.6}>
        {title}
      </TextView>
    ))}
  </View>
);

interface NoResultsProps {
  text: string;
  children?: ReactNode;
}

export const NoResults = ({ text, children }: NoResultsProps) => (
  <View style={styles.nobody}>
    <EmptyState
      imageUrl={require('../../../imagesv2/chat/empty-contact.svg')}
      width={140}
      height={120}
      description={text}
    >
      {children}
    </EmptyState>
  </View>
);

interface ShareAndEarnProps {
  navigation: Pick<Navigation, 'navigate'>;
}

/** Shown if a search has no results: the friend may not use the app yet. */
export const ShareAndEarn = ({ navigation }: ShareAndEarnProps) => (
  <Button
    primary
    sm
    width={200}
    label="Share & Earn Glimmo"
    onPress={() => navigation.navigate('ShareEarnPerqs')}
  />
);

const styles = StyleSheet.create({
  titles: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  nobody: { flexGrow: 1, paddingVertical: 32 },
});
