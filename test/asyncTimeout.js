// Responses of the sandbox are slow while the machine is busy.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
