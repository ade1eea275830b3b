import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const PACKAGES = 'PackageList(this).packages.apply {\n';
const VIEWS = ['OTRNPublisherPackage', 'OTRNSubscriberPackage']
  .map((name) => `          add(com.opentokreactnative.${name}())\n`)
  .join('');

/** The video package has its views in packages of their own, and Android's autolinking takes one for each library. */
const withVideoViews: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    if (!contents.includes(PACKAGES)) throw new Error('The main application has changed: calls would have no picture.');
    if (!contents.includes(VIEWS)) android.modResults.contents = contents.replace(PACKAGES, PACKAGES + VIEWS);
    return android;
  });

export default withVideoViews;
