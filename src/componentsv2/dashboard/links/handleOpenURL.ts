/*
 * Turns a link into a screen change or an action. getLinkTarget classifies the URL, and open tests
 * the result case by case, first the plain strings and then the objects by their keys, and returns
 * at the first match. handleOpenURL wraps open so that whatever it throws or returns as a rejected
 * promise ends in the crash log instead of reaching the caller.
 */
import { actions } from '../../../api';
import { openLeagueByCode } from '../../../api/openLeagueByCode';
import { getNftPageUrl } from '../../../core/getNftPageUrl';
import { store } from '../../../core/store';
import { webSite } from '../../../core/webSite';
import { crashLog } from '../../../platform/crashLog';
import { appOrigin } from '../../../shell/navigation/addressBar';
import { getRouteForLink } from '../../../shell/navigation/getRouteForLink';
import { NavigationService } from '../../../shell/NavigationService';
import { getLinkTarget } from './getLinkTarget';

async function open(url: string): Promise<void> {
  const target = getLinkTarget(url);
  if (target === 'nothing') return;
  if (target === 'unknown') {
    // The navigator opens links to screens itself.
    const isScreen = getRouteForLink(url, appOrigin ? [webSite, appOrigin] : [webSite]);
    // Without this check, the fallback to MatchesList would compete with the screen that the
    // navigator opens.
    if (!isScreen) NavigationService.navigate('MatchesList');
    return;
  }
  if (target === 'nftPage') {
    const { id } = store.getState().userReducer.userData;
    // The page URL is built from the user's id, so the link does nothing until an id is in the
    // store.
    if (id === undefined) return;
    const params = { title: 'NFT Glimmo', webUrl: await getNftPageUrl(id), from: 'nftglimmo' };
    return NavigationService.navigate('StaticWebView', params);
  }

  if ('leagueCode' in target) return openLeagueByCode(target.leagueCode);
  if ('screen' in target) return NavigationService.navigateByName(target.screen, target.params);
  if ('survey' in target) {
    // Not awaited, so the screen opens while the request is still running. A rejection of this
    // promise doesn't reach the catch in handleOpenURL.
    void actions.getSurvey(target.survey);
    return NavigationService.navigate('Survey', { survey_id: target.survey });
  }
  if ('post' in target) return actions.addEventToInfluencer(target.referral, target.post);
  // Only a match target is left here, because each other kind has returned above.
  const { matchId, sportId: sport_id } = target;
  void actions.getLeaguesInfoForAMatch('', matchId);
  NavigationService.navigate('Leagues', { sporttype: 'cricket', matchId, sport_id });
}

/** Opens a link from outside the app. */
export const handleOpenURL = ({ url }: { url: string }): Promise<void> =>
  open(url).catch((fault) => crashLog.recordError(fault));
