/*
 * Leads the user through two steps: entering an email address, then the code sent to it. `sentTo`
 * selects the step, as it is undefined until a code has been sent. The typed addresses belong to
 * the parent, so they are still filled in when the user returns to change them.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import { EmailAddressStep } from './EmailAddressStep';
import { EmailCodeStep } from './EmailCodeStep';
import { SAVED, type EmailFields } from './proofFields';
import { SlideIn } from './SlideIn';
import type { Edit } from './useFormDraft';

interface EmailProofFormProps {
  userId?: Id;
  actions: Actions;
  formDataEmail: EmailFields;
  setFormDataEmail: Edit<EmailFields>;
  changeStatusEmail: (status: number) => void;
}

export function EmailProofForm(props: EmailProofFormProps) {
  const { userId, actions, formDataEmail, setFormDataEmail, changeStatusEmail } = props;
  const [sentTo, setSentTo] = useState<string>();
  // Makes the address step slide in from the left after a return, but not when the form is first
  // opened.
  const [hasReturned, setReturned] = useState(false);

  const reportOpened = useEffectEvent(() => callAllEvents('Kyc_email_tab', userId));
  useEffect(() => reportOpened(), []);

  if (sentTo === undefined) {
    return (
      <SlideIn key="address" from={hasReturned ? 'left' : undefined}>
        <EmailAddressStep
          {...{ userId, actions, formDataEmail, setFormDataEmail }}
          onSent={setSentTo}
        />
      </SlideIn>
    );
  }
  // The keys differ so that React mounts a new `SlideIn` for each step instead of reusing the
  // previous one.
  return (
    <SlideIn key="code" from="right">
      <EmailCodeStep
        {...{ userId, actions, sentTo }}
        onVerified={() => changeStatusEmail(SAVED)}
        onChangeEmail={() => {
          // React applies both updates in one render, so the address step already knows its
          // direction when it mounts.
          setReturned(true);
          setSentTo(undefined);
        }}
      />
    </SlideIn>
  );
}
