import Capacitor
import Security

/// Answers what `@aparajita/capacitor-secure-storage` asks; its own iOS part is no Swift package.
/// What is kept here leaves this phone neither by a backup nor by iCloud.
@objc(KeychainStorage)
public class KeychainStorage: CAPInstancePlugin, CAPBridgedPlugin {

    public let identifier = "KeychainStorage"
    public let jsName = "SecureStorage"
    public let pluginMethods: [CAPPluginMethod] = [
        CAPPluginMethod(name: "internalGetItem", returnType: CAPPluginReturnPromise),
        CAPPluginMethod(name: "internalSetItem", returnType: CAPPluginReturnPromise),
        CAPPluginMethod(name: "internalRemoveItem", returnType: CAPPluginReturnPromise)
    ]

    @objc func internalGetItem(_ call: CAPPluginCall) {
        var query = entry(call)
        query[kSecReturnData] = true
        var found: CFTypeRef?
        let status = SecItemCopyMatching(query as CFDictionary, &found)
        if status == errSecSuccess, let data = found as? Data, let text = String(data: data, encoding: .utf8) {
            call.resolve(["data": text])
        } else if status == errSecItemNotFound {
            call.resolve(["data": NSNull()])
        } else {
            refuse(call, status)
        }
    }

    @objc func internalSetItem(_ call: CAPPluginCall) {
        guard let text = call.getString("data") else {
            call.reject("There is nothing to keep")
            return
        }
        SecItemDelete(entry(call) as CFDictionary)
        var kept = entry(call)
        kept[kSecValueData] = Data(text.utf8)
        kept[kSecAttrAccessible] = kSecAttrAccessibleWhenUnlockedThisDeviceOnly
        let status = SecItemAdd(kept as CFDictionary, nil)
        if status == errSecSuccess {
            call.resolve()
        } else {
            refuse(call, status)
        }
    }

    @objc func internalRemoveItem(_ call: CAPPluginCall) {
        let status = SecItemDelete(entry(call) as CFDictionary)
        if status == errSecSuccess || status == errSecItemNotFound {
            call.resolve(["success": status == errSecSuccess])
        } else {
            refuse(call, status)
        }
    }

    private func entry(_ call: CAPPluginCall) -> [CFString: Any] {
        [kSecClass: kSecClassGenericPassword, kSecAttrService: "SecureStorage", kSecAttrAccount: call.getString("prefixedKey", "")]
    }

    private func refuse(_ call: CAPPluginCall, _ status: OSStatus) {
        call.reject("The keychain answers \(status)")
    }
}
