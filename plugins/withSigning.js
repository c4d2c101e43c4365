const { withAppBuildGradle } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const signingConfig = `
        release {
            if (project.hasProperty('zorvaniKeystore')) {
                storeFile file(zorvaniKeystore)
                storePassword zorvaniKeystorePassword
                keyAlias zorvaniKey
                keyPassword zorvaniKeyPassword
            }
        }`;

const releaseCheck = `
// Signed with the key that all projects have, the app could be replaced by anybody's.
gradle.taskGraph.whenReady { tasks ->
    if (tasks.hasTask("\${project.path}:preReleaseBuild") && !project.hasProperty('zorvaniKeystore')) {
        throw new GradleException('A release is signed with the app\\'s own key. Name it in the file .gradle/gradle.properties of your home folder, as docs/phone.md says under "A release".')
    }
}
`;

/** Releases are signed with the key that Gradle's properties name, and without one there are none. */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    replaceGenerated(gradle, /signingConfigs \{/, `$&${signingConfig}`);
    const releaseKey = /(buildTypes \{[^]*release \{[^]*signingConfig signingConfigs\.)debug/;
    replaceGenerated(gradle, releaseKey, '$1release');
    gradle.modResults.contents += releaseCheck;
    return gradle;
  });
