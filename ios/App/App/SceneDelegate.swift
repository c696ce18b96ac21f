import Capacitor
import UIKit
import UserNotifications

/// Shows the app, and hands the links and messages that open it on to Capacitor.
class SceneDelegate: UIResponder, UIWindowSceneDelegate {

    var window: UIWindow?

    func scene(_ scene: UIScene, willConnectTo session: UISceneSession, options connectionOptions: UIScene.ConnectionOptions) {
        guard let windowScene = scene as? UIWindowScene else { return }
        let app = MainViewController()
        window = UIWindow(windowScene: windowScene)
        window?.rootViewController = app
        window?.makeKeyAndVisible()
        SceneDelegateProxy.shared.scene(scene, willConnectTo: session, options: connectionOptions)

        // Capacitor hears of taps on messages from now on only, too late for the one that has started the app. Should iOS tell
        // it once more all the same, no harm is done: of taps that come together the app follows one.
        if let tap = connectionOptions.notificationResponse {
            app.loadViewIfNeeded() // makes the bridge
            app.bridge?.notificationRouter.userNotificationCenter(.current(), didReceive: tap) {}
        }
    }

    func scene(_ scene: UIScene, openURLContexts URLContexts: Set<UIOpenURLContext>) {
        SceneDelegateProxy.shared.scene(scene, openURLContexts: URLContexts)
    }
}
