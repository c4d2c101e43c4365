/*
 * Draws one article as a card with a thumbnail, a line of information and the title; a press opens
 * the link in the app's web view. The line depends on where the card is shown: `getArticleInfo`
 * turns the article, the place and the user into a `kind`, and `InfoRow` draws the matching form.
 * For the kind `review`, `Review` shows the status of the link and, once approved, its earnings
 * and reads.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../../core/format/currency';
import type { AcademyArticle } from '../../../core/records/academy';
import type { Id } from '../../../core/records/id';
import { ArticleActionIcons } from '../../../imagesv2/rewards/articleActionIcons';
import type { Navigation } from '../../../shell/NavigationService';
import { CoinAmount } from '../../../ui/game/CoinAmount';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getArticleInfo, type Place } from './articleInfo';
import { extractUrl } from './linkText';

interface ArticlePreviewCardProps {
  material: AcademyArticle;
  /** Undefined in the preview, before the link is shared. */
  from?: Place;
  /**
   * Lets the information line mark the user's own articles. It can be left out, as the form and
   * the list of own links do.
   */
  userId?: Id;
  radius: number;
  /**
   * Only `navigate` is needed, so screens with different params can all pass their own navigation.
   */
  navigation: Pick<Navigation<object>, 'navigate'>;
}

export function ArticlePreviewCard(props: ArticlePreviewCardProps) {
  const { material, from, userId, radius, navigation } = props;
  // An article without `json_data` still gets a card, with the placeholder picture and no title.
  const { title, link, thumbnail } = material.json_data ?? {};

  const open = () => {
    // Without a link there is no page to open, so the press does nothing.
    if (!link) return;
    navigation.navigate('StaticWebView', {
      title: 'Academy',
      articleId: material.id,
      webUrl: extractUrl(link),
      from: 'academy',
    });
  };

  // Only a `read` of exactly 0 marks the card as unread; an article without that field, such as
  // the preview, keeps the normal background. `||` gives the placeholder picture for an empty
  // thumbnail text as well as for a missing one.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={open}
      style={({ pressed }) => [
        styles.card,
        { borderRadius: radius },
        material.read === 0 && styles.unread,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.thumbnail}>
        <Image
          source={thumbnail || require('../../../imagesv2/rewards/no-preview.svg')}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.texts}>
        <InfoRow {...{ material, from, userId }} />
        <TextView truncate2 lineHeight={18}>
          {title}
        </TextView>
      </View>
    </Pressable>
  );
}

type InfoRowProps = Pick<ArticlePreviewCardProps, 'material' | 'from' | 'userId'>;

function InfoRow({ material, from, userId }: InfoRowProps) {
  // `info` is a union told apart by `kind`, so `name` and `isOwn` exist only under `sharer`, and
  // `domain` only under `site`.
  const info = getArticleInfo(material, from, userId);
  switch (info.kind) {
    case 'sharer':
      // The user's own article gets a green tag with dark text, others a grey one. The nested text
      // needs the dark style too, because it sets its own font.
      return (
        <View style={[styles.tag, info.isOwn ? styles.own : styles.grey]}>
          <TextView truncate fontSize={10} lineHeight={18} style={info.isOwn && styles.dark}>
            {'suggested by '}
            <TextView smallBold fontSize={10} style={info.isOwn && styles.dark}>
              {info.name}
            </TextView>
          </TextView>
        </View>
      );
    case 'site':
      return (
        <View style={[styles.tag, styles.shade]}>
          <TextView truncate fontSize={10} lineHeight={18}>
            {`Via ${info.domain}`}
          </TextView>
        </View>
      );
    case 'space':
      // As high as the line of a tag, so the title sits at the same height as on cards that have
      // one.
      return <View style={styles.space} />;
    case 'review':
      return <Review material={material} />;
    default:
      // Draws no line at all, so the title is centred alone beside the thumbnail.
      return null;
  }
}

function Review({ material }: { material: AcademyArticle }) {
  const { status, earnings, views, json_data: page } = material;
  // The reason is shown only if one was given, and takes the rest of the row beside the chip.
  if (status === 'Rejected') {
    return (
      <View style={styles.row}>
        <Chip text={status} colour="#c23636" />
        {!!page?.reason && (
          <TextView extraSmallBold style={styles.reason}>
            {page.reason}
          </TextView>
        )}
      </View>
    );
  }
  // Covers every status other than the two known ones, such as "In review", with a grey chip and
  // no figures. Past this line the link is approved.
  if (status !== 'Approved') return <Chip text={status} colour="#646D84" />;
  // Missing earnings and views are shown as 0, so a link that was just approved has complete rows.
  return (
    <>
      <View style={styles.row}>
        <Chip text={status} colour={palette.secondary} isDark />
        <TextView extraSmall opacity={0.8}>
          Earnings:
        </TextView>
        <CoinAmount amount={earnings || 0} coinSize={14} fontSize={12} />
      </View>
      <View style={styles.reads}>
        <SvgDrawing svg={ArticleActionIcons.eye} width={16} height={16} />
        <TextView extraSmall opacity={0.8} style={tabular}>
          {`${formatIndianCurrency(views ?? 0)} Reads`}
        </TextView>
      </View>
    </>
  );
}

/**
 * `isDark` switches to dark text for a bright background; only the approved chip uses it.
 */
const Chip = ({ text, colour, isDark }: { text?: string; colour: string; isDark?: boolean }) => (
  <View style={[styles.chip, { backgroundColor: colour }]}>
    <TextView smallBold fontSize={10} lineHeight={18} style={isDark && styles.dark}>
      {text}
    </TextView>
  </View>
);

/**
 * `unread` and `pressed` come after `card` in the style list, so they override it. The thumbnail
 * takes 30% of the width and is at least 72 high; its picture fills it absolutely and so can't set
 * the height.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 8, backgroundColor: palette.emptyState },
  unread: { backgroundColor: '#052C93' },
  pressed: { opacity: 0.8 },
  thumbnail: { width: '30%', minHeight: 72, borderRadius: 4, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', gap: 6 },
  tag: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 8, borderRadius: 4 },
  own: { backgroundColor: '#5DC86F' },
  grey: { backgroundColor: '#646D84' },
  shade: { backgroundColor: 'rgba(10, 16, 32, 0.5)' },
  dark: { color: palette.ink },
  space: { height: 18 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  chip: { alignSelf: 'flex-start', paddingHorizontal: 8, borderRadius: 4 },
  reason: { flex: 1, color: palette.red },
  reads: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
