// A browser's twin that lacks something of the phone's module, or has it otherwise, does not compile.
type Twin<Phone, Browser extends Phone> = Browser;

export type Twins = [
  Twin<typeof import('./accessibility'), typeof import('./accessibility.web')>,
  Twin<typeof import('./appState'), typeof import('./appState.web')>,
  Twin<typeof import('./backButton'), typeof import('./backButton.web')>,
  Twin<typeof import('./biometrics'), typeof import('./biometrics.web')>,
  Twin<typeof import('./browser'), typeof import('./browser.web')>,
  Twin<typeof import('./cipher'), typeof import('./cipher.web')>,
  Twin<typeof import('./device'), typeof import('./device.web')>,
  Twin<typeof import('./dialogs'), typeof import('./dialogs.web')>,
  Twin<typeof import('./direction'), typeof import('./direction.web')>,
  Twin<typeof import('./uncaught'), typeof import('./uncaught.web')>,
  Twin<typeof import('./links'), typeof import('./links.web')>,
  Twin<typeof import('./location'), typeof import('./location.web')>,
  Twin<typeof import('./network'), typeof import('./network.web')>,
  Twin<typeof import('./notifications'), typeof import('./notifications.web')>,
  Twin<typeof import('./PlatformHost'), typeof import('./PlatformHost.web')>,
  Twin<typeof import('./protectedStorage'), typeof import('./protectedStorage.web')>,
  Twin<typeof import('./Pulse'), typeof import('./Pulse.web')>,
  Twin<typeof import('./RefreshControl'), typeof import('./RefreshControl.web')>,
  Twin<typeof import('./RemoteImage'), typeof import('./RemoteImage.web')>,
  Twin<typeof import('./restart'), typeof import('./restart.web')>,
  Twin<typeof import('./splash'), typeof import('./splash.web')>,
  Twin<typeof import('./storage'), typeof import('./storage.web')>,
  Twin<typeof import('./tracking'), typeof import('./tracking.web')>,
  Twin<typeof import('./webView'), typeof import('./webView.web')>,
];
