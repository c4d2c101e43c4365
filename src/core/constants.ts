import { paymentMarks } from '../imagesv2/wallet/paymentMarks';
import { servers } from './config';

export * from './config';
export { validationMessage } from './validation/validationMessage';

/** The options of all state pickers, in this order. */
export const stateList = Object.entries({
  AP: 'Andhra Pradesh',
  AR: 'Arunachal Pradesh',
  AS: 'Assam',
  BR: 'Bihar',
  CT: 'Chhattisgarh',
  GA: 'Goa',
  GJ: 'Gujarat',
  HR: 'Haryana',
  HP: 'Himachal Pradesh',
  JK: 'Jammu and Kashmir',
  JH: 'Jharkhand',
  KA: 'Karnataka',
  KL: 'Kerala',
  MP: 'Madhya Pradesh',
  MH: 'Maharashtra',
  MN: 'Manipur',
  ML: 'Meghalaya',
  MZ: 'Mizoram',
  NL: 'Nagaland',
  OD: 'Odisha',
  PB: 'Punjab',
  RJ: 'Rajasthan',
  SK: 'Sikkim',
  TN: 'Tamil Nadu',
  TL: 'Telangana',
  TR: 'Tripura',
  UT: 'Uttarakhand',
  UP: 'Uttar Pradesh',
  WB: 'West Bengal',
  AN: 'Andaman and Nicobar Islands',
  CH: 'Chandigarh',
  DN: 'Dadra and Nagar Haveli',
  DD: 'Daman and Diu',
  DL: 'Delhi',
  LD: 'Lakshadweep',
  PY: 'Puducherry',
}).map(([value, label]) => ({ value, label }));

const groupLeague = (id: number, groupSize: number, entry_fee: number, ind_payout: number) => ({
  id,
  groupSize,
  entry_fee,
  winning_amount: groupSize * ind_payout,
  ind_payout,
  is_private: false,
});

export const adminGroupLeagues = [
  groupLeague(1, 3, 12, 20),
  groupLeague(2, 3, 24, 40),
  groupLeague(3, 3, 48, 80),
  groupLeague(4, 5, 12, 20),
  groupLeague(5, 5, 24, 40),
  groupLeague(6, 5, 48, 80),
  groupLeague(7, 10, 12, 20),
  groupLeague(8, 10, 24, 40),
  groupLeague(9, 10, 48, 80),
];

/** In the order of the squad builder's tabs. */
export const cricketPlayerCategories = [
  { key: 'Batsman' },
  { key: 'Wicket-Keeper' },
  { key: 'All-Rounder' },
  { key: 'Bowler' },
] as const;

/** SVG images. Unknown modes are shown with the logo of `BANK`. */
export const PAYMENT_MODE_LOGO: { BANK: string; [mode: string]: string | undefined } = {
  UPI: paymentMarks.upi,
  DEBIT_CARD: paymentMarks.card,
  CREDIT_CARD: paymentMarks.card,
  JIOMONEY: paymentMarks.jioMoney,
  AIRTEL_MONEY: paymentMarks.airtelMoney,
  MOBIKWIK: paymentMarks.mobikwik,
  PAYTM: paymentMarks.paytm,
  PHONEPE: paymentMarks.phonePe,
  BANK: paymentMarks.bank,
  WALLET: paymentMarks.wallet,
  GPAY: paymentMarks.googlePay,
  AMAZON: paymentMarks.amazonPay,
  FREECHARGE: paymentMarks.freecharge,
};

/** The names of permissions in the dialog that asks for them again. */
export const permissionType = {
  WRITE_EXTERNAL_STORAGE: 'STORAGE',
  READ_SMS: 'SMS',
  READ_CONTACTS: 'CONTACTS',
  RECORD_AUDIO: 'MICROPHONE',
  ACCESS_COARSE_LOCATION: 'LOCATION',
  POST_NOTIFICATIONS: 'NOTIFICATIONS',
};

/** By type of the text input. Other types use the default keyboard. */
export const keyboardTypeMapping: Record<string, 'email-address' | 'numeric' | 'number-pad'> = {
  email: 'email-address',
  number: 'numeric',
  mobile: 'numeric',
  numberpad: 'number-pad',
};

export const leagueOfferColors = { common: '#FF0000', 4: '#E22EA6' };

export const showPromo = true;

const getClipUrl = (name: string): string =>
  `${servers.productionFiles.url}/coachmarks/audio/test/${name}.mp3`;

/** The URLs by step, counted from 1. */
const clipsByStep = (...names: string[]): Record<number, string> =>
  Object.fromEntries(names.map((name, index) => [index + 1, getClipUrl(name)]));

const numberedNames = (tour: string, first: number, last: number): string[] =>
  Array.from({ length: last - first + 1 }, (_, index) => `${tour}${first + index}`);

/** The audio files of the guided tours. Their names don't always match the step. */
export const coachAudioSource = {
  FullViewCoachmark: {
    PickSquad: getClipUrl('PickSquad'),
    JoinLeague: getClipUrl('JoinLeague'),
    JoinedLeague: getClipUrl('JoinedLeague'),
    Dashboard: getClipUrl('welcome'),
  },
  AllLeagueCoachmark: clipsByStep(
    ...numberedNames('AllLeagueCoachmark', 1, 6),
    'JoinedLeaguesCoachmark1',
  ),
  DashboardCoachmark: clipsByStep('DashboardCoachmark1', 'Dashboard'),
  JoinLeagueCoachmark: clipsByStep(...numberedNames('JoinLeagueCoachmark', 1, 3)),
  JoinedLeaguesCoachmark: clipsByStep('LeagueDetailsCoachmark1'),
  LeagueDetailsCoachmark: clipsByStep(
    'LeagueDetailsCoachmark2',
    'LeagueDetailsCoachmark3',
    ...numberedNames('LeagueDetailsCoachmark', 3, 7),
  ),
  MySquadsCoachmark: clipsByStep(...numberedNames('MySquadsCoachmark', 1, 2)),
  PickCaptainCoachmark: clipsByStep('PickCaptainCoachmark1'),
  PickSquadCoachmark: clipsByStep(...numberedNames('PickSquadCoachmark', 1, 7)),
};
