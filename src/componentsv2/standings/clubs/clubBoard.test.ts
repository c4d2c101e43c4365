/*
 * Checks the ranking, the split below the podium and the comparison data as plain functions,
 * without rendering. Small boards are written out, and longer ones come from `clubsOf`.
 */
import type { ClubStanding } from '../../../api/clubs';
import { getClubDuel, getListedClubs, toClubBoard } from './clubBoard';

const club = (club_id: number, total_points: number, is_users_club = false): ClubStanding => ({
  club_id,
  total_points,
  is_users_club,
});
const ids = (clubs: readonly ClubStanding[]) => clubs.map(({ club_id }) => club_id);
/**
 * Points fall from 1000, so ids equal ranks. Only the eleventh club is the user's, so a shorter
 * board has none.
 */
const clubsOf = (count: number) =>
  Array.from({ length: count }, (_, index) => club(index + 1, 1000 - index, index === 10));

test('clubs are sorted by points, and equal ones in reverse order', () => {
  expect(ids(toClubBoard([club(1, 5), club(2, 9), club(3, 5), club(4, 0)]).clubs)).toEqual([
    2, 3, 1, 4,
  ]);
  expect(toClubBoard().clubs).toEqual([]);
});

test('one of eleven clubs is hidden, but none of twelve', () => {
  expect(toClubBoard(clubsOf(11)).clubs).toHaveLength(10);
  expect(toClubBoard(clubsOf(11)).own?.club_id).toBe(11);
  expect(toClubBoard(clubsOf(12)).clubs).toHaveLength(12);
});

test('below the podium, the user’s club is listed separately, and positions stay', () => {
  const clubs = clubsOf(10).map((one, index) => ({ ...one, is_users_club: index === 5 }));
  const listed = getListedClubs(toClubBoard(clubs));
  expect(listed.own?.position).toBe(6);
  expect(listed.others.map(({ position }) => position)).toEqual([4, 5, 7, 8, 9, 10]);

  // Without points, the sixth club drops to last place. It gets no row of its own and isn't among
  // the others either, which leaves six of the seven below the podium.
  const idle = clubs.map((one) => (one.is_users_club ? { ...one, total_points: 0 } : one));
  const without = getListedClubs(toClubBoard(idle));
  expect(without.own).toBeUndefined();
  expect(without.others).toHaveLength(6);
});

test('clubs are compared with the user’s club by rank', () => {
  // The board is 2, 3, 1, but the comparison puts the tied clubs back in response order: 2, 1, 3.
  const board = toClubBoard([club(1, 5), club(2, 9, true), club(3, 5)]);
  const duel = getClubDuel('3', board);
  expect(duel).toMatchObject({ rivalClubId: 3, myclub: { club_id: 2 } });
  expect(duel?.clubList.map(({ club_id, rank }) => [club_id, rank])).toEqual([
    [2, 1],
    [1, 2],
    [3, 3],
  ]);
  // No duel with the club itself, with an own club on zero points, or without an own club.
  expect(getClubDuel(2, board)).toBeUndefined();
  expect(getClubDuel(1, toClubBoard([club(1, 5), club(2, 0, true)]))).toBeUndefined();
  expect(getClubDuel(1, toClubBoard([club(1, 5)]))).toBeUndefined();
});
