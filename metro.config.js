const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// Lets the error monitor match its reports with the source maps, and leaves out what only its
// browser version needs.
module.exports = getSentryExpoConfig(__dirname, { includeWebReplay: false });
