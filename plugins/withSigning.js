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
// Every project has the debug key, so anyone could replace an app that is signed with it.
gradle.taskGraph.whenReady { tasks ->
    if (tasks.hasTask("\${project.path}:preReleaseBuild") && !project.hasProperty('zorvaniKeystore')) {
        throw new GradleException('A release is signed with the app\\'s own key. Name it in the file .gradle/gradle.properties of your home folder, as docs/phone.md says under "Make a release".')
    }
}
`;

/** Signs releases with the key from Gradle's properties, and refuses to build them without one. */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    replaceGenerated(gradle, /signingConfigs \{/, `$&${signingConfig}`);
    const releaseKey = /(buildTypes \{[^]*release \{[^]*signingConfig signingConfigs\.)debug/;
    replaceGenerated(gradle, releaseKey, '$1release');
    gradle.modResults.contents += releaseCheck;
    return gradle;
  });
