// For React Native the package names a file of bare ES modules, which Jest leaves as it is.
module.exports = jest.requireActual('../node_modules/react-redux/dist/cjs/index.js');
