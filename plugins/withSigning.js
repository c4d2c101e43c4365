const { withAppBuildGradle } = require('expo/config-plugins');
const rewrite = require('./rewrite');

const ownKey = `
        release {
            if (project.hasProperty('zorvaniKeystore')) {
                storeFile file(zorvaniKeystore)
                storePassword zorvaniKeystorePassword
                keyAlias zorvaniKey
                keyPassword zorvaniKeyPassword
            }
        }`;

const check = `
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
    rewrite(gradle, /signingConfigs \{/, `$&${ownKey}`);
    const keyOfRelease = /(buildTypes \{[^]*release \{[^]*signingConfig signingConfigs\.)debug/;
    rewrite(gradle, keyOfRelease, '$1release');
    gradle.modResults.contents += check;
    return gradle;
  });
