import Capacitor
import Photos

/// Saves pictures as `@capacitor-community/media` does on Android; on iOS that asks only for leave to add them.
@objc(PhotoAlbum)
public class PhotoAlbum: CAPInstancePlugin, CAPBridgedPlugin {

    public let identifier = "PhotoAlbum"
    public let jsName = "Media"
    public let pluginMethods: [CAPPluginMethod] = [
        CAPPluginMethod(name: "savePhoto", returnType: CAPPluginReturnPromise)
    ]

    /// `path` is a data address.
    @objc func savePhoto(_ call: CAPPluginCall) {
        let address = call.getString("path", "")
        guard let comma = address.firstIndex(of: ","), let picture = Data(base64Encoded: String(address[address.index(after: comma)...])) else {
            call.reject("This is no picture")
            return
        }
        // Also for reading: one question for the album, and one answer that the app can look up afterwards.
        PHPhotoLibrary.requestAuthorization(for: .readWrite) { answer in
            guard answer == .authorized || answer == .limited else {
                call.reject("The user keeps his album closed")
                return
            }
            PHPhotoLibrary.shared().performChanges({
                PHAssetCreationRequest.forAsset().addResource(with: .photo, data: picture, options: nil)
            }, completionHandler: { isSaved, error in
                if isSaved {
                    call.resolve()
                } else {
                    call.reject(error?.localizedDescription ?? "The picture was not saved")
                }
            })
        }
    }
}
