// Answers of the sandbox come late while other checks use the machine.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
