import Capacitor
import WebKit

class MainViewController: CAPBridgeViewController {

    override func capacitorDidLoad() {
        bridge?.registerPluginInstance(PhotoAlbum())
        takeCallsFromMainFrameOnly()
    }

    /// Web pages open in frames of the app; iOS would let them call its plugins.
    private func takeCallsFromMainFrameOnly() {
        guard let webView, let receiver = webView.navigationDelegate as? WKScriptMessageHandler else {
            fatalError("Capacitor takes its calls in another way now")
        }
        let messages = webView.configuration.userContentController
        messages.removeScriptMessageHandler(forName: "bridge")
        messages.add(MainFrameCalls(receiver), name: "bridge")
    }
}

private class MainFrameCalls: NSObject, WKScriptMessageHandler {

    private let receiver: WKScriptMessageHandler

    init(_ receiver: WKScriptMessageHandler) {
        self.receiver = receiver
    }

    func userContentController(_ userContentController: WKUserContentController, didReceive message: WKScriptMessage) {
        if message.frameInfo.isMainFrame {
            receiver.userContentController(userContentController, didReceive: message)
        }
    }
}
