/** Invented banks. The last digit of an IFSC is the index in `branches`. */
const banks: Record<string, string> = {
  AMBR: 'Amber Bank',
  KAVR: 'Kaveri Bank',
  NILG: 'Nilgiri Cooperative Bank',
};

const branches = [
  ['Mumbai', 'MAHARASHTRA'],
  ['Bengaluru', 'KARNATAKA'],
  ['Chennai', 'TAMIL NADU'],
  ['Kochi', 'KERALA'],
  ['Ahmedabad', 'GUJARAT'],
  ['Jaipur', 'RAJASTHAN'],
  ['Kolkata', 'WEST BENGAL'],
  ['Lucknow', 'UTTAR PRADESH'],
  ['Delhi', 'DELHI'],
  // Playing for money is forbidden there.
  ['Hyderabad', 'TELANGANA'],
] as const;

interface Branch {
  bank: string;
  city: string;
  state: string;
}

export function branchOf(ifsc: string): Branch | null {
  const [, prefix = '', branch = ''] = /^([A-Z]{4})0[A-Z0-9]{5}([0-9])$/i.exec(ifsc) ?? [];
  const bank = banks[prefix.toUpperCase()];
  const place = branches[Number(branch)];
  return bank && place ? { bank, city: place[0], state: place[1] } : null;
}
