/*
 * Loads player statistics of a match and puts them in the Redux store. The cricket, football and
 * kabaddi loaders fetch one JSON file per match, at a path built by matchFile, and dispatch only
 * if the file had content. The fourth loader requests a list from an endpoint instead. When a load
 * yields nothing or fails, no action is sent, so the store keeps what it had.
 */
import dayjs from 'dayjs';

import * as t from '../core/actionTypes';
import {
  GET_FOOTBALL_MATCH_PLAYER_STATS,
  GET_KABADDI_MATCH_PLAYER_STATS,
  GET_MATCH_PLAYER_STATS,
  GET_PLAYER_STATS,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type {
  CricketPointStatistics,
  FootballPointStatistics,
  KabaddiPointStatistics,
  PlayerMatch,
} from '../core/records/statistics';
import type { Thunk } from '../core/store';
import { fetchHostedFile } from './http/client';
import { appendEncoded, getList, thunk } from './http/request';

/** The URL of a match's point statistics. The file is missing until there are some. */
const matchFile = (folder: string, matchId: Id): string =>
  `${appendEncoded(`${folder}/`, matchId)}.json`;
/**
 * The time is exact to the second, so two calls within one second give the same URL. Encoding
 * matters because of the offset: 10:00:00+05:30 becomes 10%3A00%3A00%2B05%3A30, while a raw plus
 * sign can be read as a space in a query.
 */
const cacheBuster = (): string => `?${encodeURIComponent(dayjs().format())}`;

export const matchPlayerStats = (matchType: string, matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    // Without a type, the path would lack its folder.
    if (!matchType) return;
    const folder = appendEncoded(GET_MATCH_PLAYER_STATS, matchType.toLowerCase());
    const matchPlayerBreakDown = await fetchHostedFile<CricketPointStatistics>(
      matchFile(folder, matchId) + cacheBuster(),
    );
    if (matchPlayerBreakDown) {
      dispatch({ type: t.MATCH_PLAYER_POINTS_BREAKDOWN, matchId, matchPlayerBreakDown });
    }
  });

export const footballMatchPlayerStats = (matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    if (!matchId) return;
    const footballMatchPlayerBreakDown = await fetchHostedFile<FootballPointStatistics>(
      matchFile(GET_FOOTBALL_MATCH_PLAYER_STATS, matchId) + cacheBuster(),
    );
    if (footballMatchPlayerBreakDown) {
      dispatch({
        type: t.FOOTBALL_MATCH_PLAYER_POINTS_BREAKDOWN,
        matchId,
        footballMatchPlayerBreakDown,
      });
    }
  });

export const kabaddiMatchPlayerStats = (matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    if (!matchId) return;
    const statistics = await fetchHostedFile<KabaddiPointStatistics>(
      matchFile(GET_KABADDI_MATCH_PLAYER_STATS, matchId),
    );
    if (!statistics) return;
    // The spread copies only the top level. Replacing an entry in one of the two objects leaves
    // the other alone, but nested objects are shared between them.
    dispatch({
      type: t.KB_MATCH_PLAYER_POINTS_BREAKDOWN,
      matchId,
      kabaddiMatchPlayerBreakDown: { ...statistics },
      kabaddiMatchPlayerBreakDownRaw: statistics,
    });
  });

export const getPlayerStats = (matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await getList<PlayerMatch[]>(appendEncoded(GET_PLAYER_STATS, matchId));
    if (!response.failed) dispatch({ type: t.PLAYER_STATS, playerStats: response.data, matchId });
  });
