import { setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import * as unreadArticles from './unreadArticles';

const { sandbox } = setUpSignedInUser();

testActionCreators<typeof unreadArticles>(sandbox, {
  getunreadAcademyArticles: [
    () => unreadArticles.getunreadAcademyArticles(sandbox.world.matches.matches[0]!.id),
    { state: { 'leaguesReducer.unreadArticles': expect.any(Number) } },
    { dispatched: [{ type: t.UNREAD_ARTICLES_COUNT, unreadArticles: 0 }] },
  ],
});
