const [APP, ANALYTICS, OFFERS, PERSONAL] = [
  'AppFunctionality',
  'Analytics',
  'DeveloperAdvertising',
  'ProductPersonalization',
];

/** What the app sends to the shop and its services, and for what. The names are Apple's. */
const collected = {
  Name: [APP, OFFERS],
  EmailAddress: [APP, OFFERS],
  PhoneNumber: [APP, OFFERS],
  PhysicalAddress: [APP],
  PreciseLocation: [APP],
  PaymentInfo: [APP],
  PhotosorVideos: [APP],
  OtherUserContent: [APP], // reviews
  OtherDataTypes: [APP], // dates of birth
  UserID: [APP, ANALYTICS],
  SearchHistory: [APP, ANALYTICS],
  DeviceID: [APP, ANALYTICS, OFFERS],
  ProductInteraction: [ANALYTICS, OFFERS, PERSONAL],
  PurchaseHistory: [APP, ANALYTICS, OFFERS, PERSONAL],
  CrashData: [ANALYTICS],
  PerformanceData: [ANALYTICS],
};

/** The advertising identifier of shoppers who allow tracking, and what is sent with it. */
const tracked = ['DeviceID', 'ProductInteraction', 'PurchaseHistory'];

/**
 * Declares to Apple which data the app collects. The manifest names no domain for tracking: when the shopper refuses
 * tracking, an iPhone blocks all requests to such a domain, and all services of the app share one address. Without a domain,
 * Apple refuses an app whose `NSPrivacyTracking` is true.
 */
module.exports = (app) => {
  app.ios.privacyManifests = {
    NSPrivacyTracking: false,
    NSPrivacyCollectedDataTypes: Object.entries(collected).map(([type, purposes]) => ({
      NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
      NSPrivacyCollectedDataTypeLinked: true,
      NSPrivacyCollectedDataTypeTracking: tracked.includes(type),
      NSPrivacyCollectedDataTypePurposes: purposes.map(
        (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
      ),
    })),
  };
  return app;
};
