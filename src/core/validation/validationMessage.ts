/** By field and type of error. Screens depend on the spelling of the keys. */
export const validationMessage = {
  email: {
    emptyError: 'Please enter your email id',
    validationError: 'Enter a valid email id',
  },
  confirmEmail: {
    emptyError: 'Please enter your confirm email id',
    validationError: 'Enter a valid confirm email id',
  },
  aadhaarNumber: {
    emptyError: 'Please enter your Aadhaar number',
    validationError: 'Please enter your 12 digit Aadhaar Number',
  },
  password: {
    emptyError: 'Password cannot be empty',
    BlankSpaceError: 'Blank space & special characters are not allowed',
    validationError: 'Password should be greater than five digits',
    conformationError: 'Password should be same',
    maxError: 'Password cannot be more than 15 characters',
  },
  name: {
    emptyError: 'Name cannot be empty',
    validationError: 'Enter your name',
  },
  searchName: {
    emptyError: 'Enter mininum 4 characters of rival name',
    validationError: 'Enter mininum 4 characters of rival name',
  },
  mobile: {
    emptyError: 'Please enter your mobile number',
    validationError: 'Enter a valid mobile number',
  },
  aadhaarOtp: {
    emptyError: 'OTP cannot be empty',
    validationError: 'Please enter a valid OTP number',
    maxError: 'OTP should be 6 digits',
  },
  teamName: {
    emptyError: 'Username cannot be empty',
    validationError: 'Username should be greater than 3 characters',
    maxError: 'Username cannot be more than 15 characters',
    BlankSpaceError: 'Blank space are not allowed',
    alphaNumericError: 'Username cannot have special characters',
  },
  referral: {
    emptyError: 'referral cannot be empty',
    validationError: 'referral should be greater than 3 characters',
    maxError: 'referral cannot be more than 15 characters',
    BlankSpaceError: 'Blank space are not allowed',
    alphaNumericError: 'referral cannot have special characters',
  },
  date: {
    emptyError: 'Please provide date',
    validationError: 'Please enter valid date',
  },
  month: {
    emptyError: 'Please provide month',
    validationError: 'Please enter valid month',
  },
  year: {
    emptyError: 'Please provide year',
    validationError: 'Please enter valid year',
  },
  leagueName: {
    emptyError: 'League name cannot be empty',
    validationError: 'League name cannot have special characters',
    maxError: 'League name cannot be more than 15 characters',
  },
  entryFeePrivateLeague: {
    emptyError: 'Entry fee cannot be empty',
    validationError: 'Entry fee should be valid',
    decimalError: 'Entry fee should be whole numbers',
    maxError: 'Entry fee should be less than ₹ 5750',
    minError: 'Entry fee should be greater than ₹ 5',
  },
  noOfTeams: {
    emptyError: 'Please enter a no.of teams',
    validationError: 'No of teams should be from 2-100',
    decimalError: 'Entry fee should be whole numbers',
    winnerError: 'Entries should be greater than 6 for multiple winners',
    maxWinError: 'Cannot create multiple winners league',
    noOfTeamsError: 'No of teams should be lesser',
    minimumEntriesError: 'No of teams should be greater than minimum entries',
  },
  addMoney: {
    emptyError: 'Enter amount to be added in ₹',
    validationError: 'Enter valid amount in ₹',
    minError: 'Minimum amount is ₹ 25',
    maxError: 'Must be lesser than ₹ 99,999',
  },
  panName: {
    emptyError: 'PAN Name cannot be empty',
    validationError: 'Enter valid name as per mentioned on PAN card',
  },
  panNumber: {
    emptyError: 'PAN Card number cannot be empty',
    validationError: 'Enter valid 10 digit PAN card number',
  },
  bankNumber: {
    emptyError: 'Bank Number cannot be empty',
    validationError: 'Enter valid bank number',
  },
  reenterbankNumber: {
    emptyError: 'Bank Number cannot be empty',
    validationError: 'Enter valid bank number',
  },
  accountName: {
    emptyError: 'Bank account holder name cannot be empty',
    validationError: 'Enter valid bank account holder name',
  },
  ifscCode: {
    emptyError: 'IFSC code cannot be empty',
    validationError: 'Enter valid 11 digit IFSC code',
  },
  address: {
    emptyError: 'Address cannot be empty',
    validationError: 'Enter a valid address',
  },
  state: {
    emptyError: 'Please select your state',
    validationError: 'Enter a valid state',
  },
  city: {
    emptyError: 'City cannot be empty',
    validationError: 'Enter a valid city',
  },
  Pincode: {
    emptyError: 'Pincode code cannot be empty',
    validationError: 'Enter valid 6 digit Pincode code',
  },
  contactName: {
    emptyError: 'Contact person name cannot be empty',
    validationError: 'Enter Contact person name',
  },
  message: {
    emptyError: 'Please enter a message',
  },
  bankAccounctNumber: {
    emptyError: 'Bank account number cannot be empty',
    validationError: 'Enter a valid account number',
  },
  confirmBankAccountNumber: {
    emptyError: 'Enter your bank account number',
    validationError: 'Account number do not match.',
  },
};
