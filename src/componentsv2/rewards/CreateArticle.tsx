/*
 * Offers two tabs for sending in a link, one for the user's own work and one for that of others.
 * Each tab has its own link check, and both are held by the screen instead of the forms, so that a
 * single guard can see both links. The tabs' contents are built first as elements and then handed
 * to `Tabs`. They share the form component and differ in the `isOwn` flag, the note and the
 * explanations passed as children.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import { webSite } from '../../core/webSite';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { Screen } from '../../ui/layout/Screen';
import { Tabs } from '../../ui/layout/Tabs';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { ArticleForm } from './academy/ArticleForm';
import { HowToShare } from './academy/HowToShare';
import { useLinkCheck } from './academy/useLinkCheck';

/** Submits a link to an article or video about a match. */
export function CreateArticle(props: LeagueScreenProps<Routes['CreateArticle']>) {
  const { navigation, actions, userReducer } = props;
  const userId = userReducer.userData.id;
  // The argument has to agree with the `isOwn` of the form that receives the check: true for the
  // first tab, false for the second.
  const ownLink = useLinkCheck(true);
  const otherLink = useLinkCheck(false);
  // A link in either tab is enough to ask before leaving, so one that was typed in the tab now out
  // of sight is not lost unnoticed.
  const guard = useUnsavedChangesGuard(!!ownLink.link || !!otherLink.link);

  // The match is optional. If the screen was opened without one, the event is still sent, with an
  // undefined `match_id`.
  const showHow = () => {
    const match_id = navigation.state.params?.matchData?.matchId;
    callAllEvents('academy_how_to_make_video', userId, { match_id });
    navigation.navigate('StaticWebView', { title: '', webUrl: `${webSite}/mentoro-make-video` });
  };

  // The content of the first tab. Only this one links to the help on making a video and promises a
  // bonus, so changes to the terms for the user's own work belong here.
  const own = (
    <ArticleForm
      isOwn
      check={ownLink}
      {...{ userId, navigation, actions }}
      note={
        'Make sure the video/article belongs to you &\nthe information is match related to get accepted.'
      }
    >
      <HowToShare picture="article">
        <TextView>
          Create an article or youtube video of your own explaining about the match stats, updates &
          news.
        </TextView>
        <Pressable accessibilityRole="button" onPress={showHow} style={styles.link}>
          <TextView smallBold style={{ color: palette.secondary }}>
            Tap here to see how to make a video
          </TextView>
        </Pressable>
      </HowToShare>
      <HowToShare picture="tag">
        <TextView>
          {'Add #Zorvani in video title &\nShare the link below for us to review.'}
        </TextView>
      </HowToShare>
      <HowToShare picture="money">
        <TextView>{'Become a Super Coach &'}</TextView>
        <View style={styles.bonus}>
          <TextView extraSmallBold style={styles.black}>
            Get Rs.50 Bonus instantly after approval.
          </TextView>
        </View>
      </HowToShare>
    </ArticleForm>
  );

  // The content of the second tab. It tells the user that such links earn no reward, which has to
  // stay in line with the bonus text of the first tab.
  const others = (
    <ArticleForm
      isOwn={false}
      check={otherLink}
      {...{ userId, navigation, actions }}
      note={
        'Make sure the video/article has the information\nrelated to current match to get accepted.'
      }
    >
      <HowToShare picture="article">
        <TextView>
          Share an article or youtube video created by others explaining about the match stats,
          updates & news.
        </TextView>
      </HowToShare>
      <HowToShare picture="money">
        <TextView>{'Become a Coach.\nBut no rewards for articles created by others.'}</TextView>
      </HowToShare>
    </ArticleForm>
  );

  // The back button and the alert must get the same guard object, since one asks to leave and the
  // other puts the question to the user.
  return (
    <Screen title="SHARE MATCH ANALYSIS" onBack={guard.goBack}>
      <Tabs
        tabs={[
          { key: 'ByYou', title: 'BY YOU(Get 🎁)', content: own },
          { key: 'ByOthers', title: 'BY OTHERS', content: others },
        ]}
      />
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

/**
 * The link is 44 points high to be easy to tap, while its negative margins take 6 points off above
 * and below. It therefore takes up only 32 points in the column.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', marginVertical: -6 },
  bonus: {
    alignSelf: 'flex-start',
    paddingVertical: 4,
    // Keeps the text on one line on screens 360 points wide.
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: palette.yellow,
  },
  black: { color: '#000' },
});
