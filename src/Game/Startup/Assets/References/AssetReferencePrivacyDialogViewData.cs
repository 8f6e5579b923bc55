/*
 * Fixes AssetReference to PrivacyPolicyDialogData, so that callers need no type argument.
 */
namespace Vantor;

public sealed class AssetReferencePrivacyDialogViewData(string path = "", string bundleToCheck = "", string guid = "")
    : AssetReference<PrivacyPolicyDialogData>(path, bundleToCheck, guid);
