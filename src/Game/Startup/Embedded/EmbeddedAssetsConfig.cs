namespace Vantor;

/// <summary>The name of the bundle that comes with the program, and the names of the assets in it.</summary>
public sealed record EmbeddedAssetsConfig
{
    public string bundleName { get; init; } = "startup";

    public string privacyDialogPrefabName { get; init; } = nameof(PrivacyPolicyDialog);

    public string privacyDialogDataName { get; init; } = nameof(PrivacyPolicyDialogData);

    public string errorDialogPrefabName { get; init; } = nameof(EmbeddedErrorDialog);

    public string downloadDialogPrefabName { get; init; } = nameof(EmbeddedDownloadDialog);

    public string updateRequiredPrefabName { get; init; } = nameof(UpdateRequiredDialog);

    public string titleScreenPrefabName { get; init; } = nameof(EmbeddedTitleScreen);

    public string eventLoadingScreenName { get; init; } = nameof(EmbeddedEventTitleScreen);

    public string preloaderPrefabName { get; init; } = "Preloader";

    public string startupAudioClipName { get; init; } = "mus_startup";

    public string localizationMetaDataName { get; init; } = "LocalizationMetaData";

    public string attPromptDialogPrefabName { get; init; } = nameof(AttPromptDialog);

    public string attPromptDialogDataName { get; init; } = nameof(AttPromptDialogData);
}
