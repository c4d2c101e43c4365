import { Image, type ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import { TextView } from '../../../../ui/TextView';

interface HeadingProps {
  source: ImageSource | number;
  title: string;
  description?: string;
  children?: ReactNode;
}

export const LeagueHeading = ({ source, title, description, children }: HeadingProps) => (
  <>
    <Image source={source} recyclingKey={title} style={styles.picture} />
    <View style={styles.texts}>
      <TextView h3 truncate lineHeight={20}>
        {title}
      </TextView>
      <TextView extraSmallLight truncate lineHeight={16}>
        {description}
      </TextView>
    </View>
    {children}
  </>
);

interface LeagueCategoryHeaderProps extends Omit<HeadingProps, 'children'> {
  backgroundColor?: string;
  userId?: Id;
  matchId?: Id;
}

/** Taps on the headers of these groups are logged. */
const trackedTitles = [
  'Welcome League',
  'Elastic League',
  'Revival League',
  'Mega Leagues',
  'Super League',
  'Infinity Battle',
  'Head 2 Head',
];

export function LeagueCategoryHeader(props: LeagueCategoryHeaderProps) {
  const { backgroundColor = '#2E3A57', userId, matchId, ...heading } = props;
  const trackPress = () => {
    if (!userId || !trackedTitles.includes(heading.title)) return;
    callAllEvents(`${heading.title.replaceAll(' ', '_')}_pressed`, userId, { match_id: matchId });
  };
  return (
    <Pressable
      accessibilityRole="header"
      onPress={trackPress}
      style={[headingStyles.card, { backgroundColor }]}
    >
      <LeagueHeading {...heading} />
    </Pressable>
  );
}

export const headingStyles = StyleSheet.create({
  card: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    paddingVertical: 4,
    paddingLeft: 4,
    paddingRight: 12,
    borderRadius: 12,
  },
});

const styles = StyleSheet.create({
  picture: { width: 40, height: 40, borderRadius: 8 },
  texts: { flex: 1 },
});
