internal import Expo
import PushKit
import React

// iOS has pushes of their own kind for calls, and wants to see a call on its call screen for each at once. So this
// doesn't wait for the app's scripts: they hear of the call when they run.
extension AppDelegate: PKPushRegistryDelegate {
  public func pushRegistry(_ registry: PKPushRegistry, didUpdate credentials: PKPushCredentials, for type: PKPushType) {
    RNVoipPushNotificationManager.didUpdate(credentials, forType: type.rawValue)
  }

  public func pushRegistry(
    _ registry: PKPushRegistry,
    didReceiveIncomingPushWith push: PKPushPayload,
    for type: PKPushType,
    completion: @escaping () -> Void
  ) {
    let data = (push.dictionaryPayload["custom_data"] as? [String: Any])?["data"] as? [String: Any]
    let call = (data?["payload"] as? [String: Any])?["payload"] as? [String: Any]
    let caller = "Call from \(call?["caller_name"] as? String ?? "VelmoraTV")"
    RNCallKeep.reportNewIncomingCall(
      callId(data?["request_id"] as? String),
      handle: caller,
      handleType: "generic",
      hasVideo: true,
      localizedCallerName: caller,
      supportsHolding: true,
      supportsDTMF: true,
      supportsGrouping: true,
      supportsUngrouping: true,
      fromPushKit: true,
      payload: push.dictionaryPayload,
      withCompletionHandler: completion)
    startScripts()
  }

  /// They start with the app's window, which isn't there while nobody has opened the app. Does nothing once they run.
  private func startScripts() {
    guard let factory = reactNativeFactory else { return }
    factory.rootViewFactory.initializeReactHost(
      launchOptions: nil,
      bundleConfiguration: factory.bundleConfiguration,
      // Release builds have no developers' menu, and no default for it: taking one for granted would end the app.
      devMenuConfiguration: RCTDevMenuConfiguration.default() ?? RCTDevMenuConfiguration())
  }

  /// The request's id as iOS writes ids: five groups of digits, upper case.
  private func callId(_ requestId: String?) -> String {
    let digits = Array((requestId ?? "").prefix(32))
    guard digits.count == 32 else { return UUID().uuidString }
    let groups = [0..<8, 8..<12, 12..<16, 16..<20, 20..<32].map { String(digits[$0]) }
    return (UUID(uuidString: groups.joined(separator: "-")) ?? UUID()).uuidString
  }
}
