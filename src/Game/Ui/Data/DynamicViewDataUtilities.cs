/*
 * Turns a path template and an asset name into a reference, a loaded asset or a yes or no. The
 * public asset methods go through Find, which tries the event's folder and then the global one,
 * and they differ in what they do when it returns null. The event's content id is state kept on
 * the current stage. SetEventContentId must run before references are built, because their paths
 * are settled at that point.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// Finds a content record's assets by the record's asset name. While an event is played, the event's own assets
/// are tried before the game's.
/// </summary>
public static class DynamicViewDataUtilities
{
    public const string MISSING_SPRITE_PATH = "Assets/AssetBundles/_Global/Placeholders/Sprite_Placeholder.png";

    /// <summary>One template serves all cards and currencies, in events too.</summary>
    public const string CARD_PREFAB_PATH = GlobalFolder + "Prefabs/Cards/Card.prefab";

    private const string GlobalFolder = "Assets/AssetBundles/_Global/";

    /// <summary>
    /// Looked up on each use, so the event id belongs to the current stage and not to the process.
    /// </summary>
    private static Played Current => Stage.Current.Get<Played>();

    /// <param name="eventContentId">Null outside events.</param>
    public static void SetEventContentId(string? eventContentId) => Current.EventContentId = eventContentId ?? "";

    /// <summary>
    /// The key is prefixed without checking that such a text exists, unlike the asset lookups.
    /// </summary>
    public static LocalizableString GetLocalizationGuid(string guid, bool overrideInEvent) =>
        new(overrideInEvent && Current.EventContentId.Length > 0 ? $"{Current.EventContentId}.{guid}" : guid);

    /// <summary>
    /// A missing prefab gives an empty path if it is optional, otherwise the caller's placeholder
    /// path, which isn't checked.
    /// </summary>
    public static AssetReferencePrefab SetAssetReferencePrefab(
        IAssetManager assetManager,
        string name,
        string assetPath,
        string missingAssetPath,
        bool isOptional,
        bool overrideInEvent
    ) => new(Find(assetManager, name, assetPath, "Prefab", isOptional, overrideInEvent) ?? (isOptional ? "" : missingAssetPath));

    public static AssetReferenceSprite SetAssetReferenceSprite(
        IAssetManager assetManager,
        string name,
        string assetPath,
        float preferredWidth,
        float preferredHeight,
        bool isOptional,
        bool overrideInEvent
    ) =>
        new(
            Find(assetManager, name, assetPath, "Sprite", isOptional, overrideInEvent) ?? (isOptional ? "" : MISSING_SPRITE_PATH)
        );

    /// <summary>
    /// A missing asset gives null even if it is required; isOptional only decides whether a warning
    /// is logged.
    /// </summary>
    public static T? SetAsset<T>(IAssetManager assetManager, string name, string assetPath, bool isOptional, bool overrideInEvent)
        where T : class =>
        Find(assetManager, name, assetPath, "Asset", isOptional, overrideInEvent) is { } path
            ? assetManager.GetAsset<T>(path)
            : null;

    /// <summary>
    /// Asks as optional, so that a mere check logs no warning.
    /// </summary>
    public static bool DoesSpriteExist(IAssetManager assetManager, string name, string assetPath, bool overrideInEvent) =>
        Find(assetManager, name, assetPath, "Sprite", isOptional: true, overrideInEvent) is not null;

    /// <summary>Returns the asset's full path, or null if there is no such asset.</summary>
    private static string? Find(
        IAssetManager assetManager,
        string name,
        string assetPath,
        string kind,
        bool isOptional,
        bool overrideInEvent
    )
    {
        var path = assetPath.Replace("[NAME]", name, StringComparison.Ordinal);
        if (overrideInEvent && Current.EventContentId is { Length: > 0 } content)
        {
            // For content "x" and path "a.png" this is "Assets/AssetBundles/x/event/a.png". If it
            // is missing, the search goes on to the global folder.
            var ofEvent = $"Assets/AssetBundles/{content}/event/{path}";
            if (assetManager.HasAsset(ofEvent))
                return ofEvent;
        }

        if (assetManager.HasAsset(GlobalFolder + path))
            return GlobalFolder + path;

        // The warning names only the global path, even if an event path was tried too.
        if (!isOptional)
            Log.Warning($"Could not find {kind} for data: {name} at path: {GlobalFolder + path}");
        return null;
    }

    private sealed class Played
    {
        /// <summary>Empty outside events.</summary>
        public string EventContentId { get; set; } = "";
    }
}
