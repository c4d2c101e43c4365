/*
 * Holds the field for a link, its preview and the button that sends it for review. The state of
 * the link comes from the caller through `check`: text goes in through `change`, and the page
 * found for it comes back as `page`. Submitting needs that page, and the outcome decides whether
 * the link stays in the field for another try or is cleared before the list of own links opens.
 */
import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';

import type { Actions } from '../../../api';
import { shareArticle } from '../../../api/academy';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import { clipboard } from '../../../platform/clipboard';
import type { Navigation } from '../../../shell/NavigationService';
import { InputBox } from '../../../ui/forms/InputBox';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { usePending } from '../../../ui/hooks/usePending';
import { FooterButton } from '../../../ui/layout/FooterButton';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { TextView } from '../../../ui/TextView';
import type { AcademyParams } from './academyParams';
import { ArticlePreviewCard } from './ArticlePreviewCard';
import type { useLinkCheck } from './useLinkCheck';

interface ArticleFormProps {
  /** True for the user's own work, which earns a reward. */
  isOwn: boolean;
  /**
   * The caller runs the hook and passes its whole result, so the form keeps no copy of the link or
   * the message.
   */
  check: ReturnType<typeof useLinkCheck>;
  userId?: Id;
  navigation: Navigation<AcademyParams>;
  actions: Actions;
  /** Instructions above the field. `note` is shown below it. */
  children: ReactNode;
  note: string;
}

export function ArticleForm(props: ArticleFormProps) {
  const { isOwn, check, userId, navigation, actions, children, note } = props;
  const { params = {} } = navigation.state;
  const matchId = params.matchData?.matchId;
  const { link, message, setMessage, page, change } = check;
  const [ifFocused] = useIfFocused();

  // `isSending` stays true until the request has been dealt with. A second press in that time
  // doesn't send the link again.
  const [isSending, submit] = usePending(async () => {
    const event = isOwn ? 'academy_paid_article_submit' : 'academy_free_article_submit';
    callAllEvents(event, userId, { match_id: matchId });
    // The button is enabled as soon as there is a page, even one without a title, so the title is
    // checked here. Without a match id there is nothing to attach the link to. The event above is
    // recorded in either case.
    if (!page?.title || matchId === undefined) return;
    // Prepared before the request, while the user is still on the form, and called only after a
    // success.
    const showOwn = ifFocused(() => navigation.navigate('YourAcademy', { ...params }));
    const outcome = await shareArticle(matchId, link, isOwn);
    // The message appears at the field and the link stays there, so that the user can correct it.
    if (outcome === 'refused') setMessage('This Article already exists');
    else if (outcome === 'unsent') {
      // The link is kept here too, so it can be sent again without typing.
      actions.showErrorMessage({
        title: 'Link not sent',
        description: 'Check your connection and try again.',
        isSuccess: false,
      });
    } else {
      // Empties the field before leaving, so that a user who comes back doesn't find a link that
      // was already shared.
      change('');
      actions.showErrorMessage({
        title: 'Article Submitted!',
        description: 'Your article status will be updated shortly.',
        isSuccess: true,
      });
      showOwn();
    }
  });

  // Pasted text takes the same way as typed text and is checked like it. If the clipboard can't be
  // read, the field stays as it was. The field offers "clear" when it holds text and "paste" when
  // it is empty.
  const handleAction = (action: 'paste' | 'clear') => {
    if (action === 'clear') change('');
    else clipboard.getText().then(change, () => {});
  };

  // The preview is built as an article that doesn't exist yet: it has no id, and `link` comes
  // after the spread so that the text in the field wins over any link in `page`.
  return (
    <KeyboardAware
      scrollsToEnd
      footer={
        <FooterButton
          label="SUBMIT FOR REVIEW"
          disabled={!page}
          loading={isSending}
          onPress={submit}
        />
      }
    >
      <View style={styles.page}>
        {children}
        {!!link && !!page?.title && (
          <ArticlePreviewCard
            material={{
              json_data: { ...page, link },
              views: 0,
              added_by_name: 'You',
              match_id: matchId,
            }}
            radius={8}
            navigation={navigation}
          />
        )}
        <InputBox
          type={link ? 'clear' : 'paste'}
          label="Enter URL"
          value={link}
          onChange={change}
          callback={handleAction}
          showValidationError={!!message}
          validationError={message}
        />
        <TextView extraSmall align="center" opacity={0.4}>
          {note}
        </TextView>
      </View>
    </KeyboardAware>
  );
}

const styles = StyleSheet.create({ page: { gap: 8, padding: 16 } });
