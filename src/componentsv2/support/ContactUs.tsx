import { withQuery } from '../../api/http/request';
import { webSite } from '../../core/webSite';
import type { AppScreenProps } from '../../shell/wrappers';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { Screen } from '../../ui/layout/Screen';
import { WebPage } from '../../ui/layout/WebPage';
import { palette } from '../../ui/theme/palette';
import { contactStylingScript } from './web/pageRules';

/** Shows the website's contact form, filled with the user's details. */
export function ContactUs({ userReducer }: AppScreenProps) {
  const { email, id, team_name } = userReducer.userData;
  const form = `${webSite}/contact-tell-us`;
  const uri = email ? withQuery(form, { email, user_id: id, user_name: team_name }) : form;
  return (
    <Screen title="Contact Us" bgColor={palette.darkforeground}>
      <AboveKeyboard>
        <WebPage source={{ uri }} script={contactStylingScript} />
      </AboveKeyboard>
    </Screen>
  );
}
