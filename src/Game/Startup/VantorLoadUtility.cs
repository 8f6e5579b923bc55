/*
 * Keeps the player's choice of content and the look of an event's title screen in the preferences,
 * where the next start can read them before anything else is loaded. The override alone decides
 * between main game and event; the cached look has no part in that. Both writers and the deletion
 * end with a save, so that a restart finds the change.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Whose title screen a start shows.</summary>
public enum LoadScreenType
{
    MainGame = 0,
    Event = 1,
}

/// <summary>
/// Carries over a restart what the player has chosen before it: the content to enter, main game or event, and how the
/// title screen looks there.
/// </summary>
public static class VantorLoadUtility
{
    public const string OVERRIDE_CONTENT_KEY = "overrideContentId";
    public const string DISPLAY_NAME_KEY = "eventLoadCache.displayName";
    public const string TIP_KEY = "eventLoadCache.tip";
    /// <summary>
    /// The six tint keys must match what Save and Load build from the prefix and ".r", ".g" or
    /// ".b"; a suffix changed in one place only would part them from the stored values.
    /// </summary>
    public const string SPRITE_TINT_R_KEY = SpriteTint + ".r";
    public const string SPRITE_TINT_G_KEY = SpriteTint + ".g";
    public const string SPRITE_TINT_B_KEY = SpriteTint + ".b";
    public const string TEXT_TINT_R_KEY = TextTint + ".r";
    public const string TEXT_TINT_G_KEY = TextTint + ".g";
    public const string TEXT_TINT_B_KEY = TextTint + ".b";
    public const string MAIN_GAME_CONTENT_ID = VantorContent.MainContentId;

    private const string SpriteTint = "eventLoadCache.spriteTint";
    private const string TextTint = "eventLoadCache.textTint";

    /// <summary>
    /// Stands in value by value: if only the name is stored, the tip and both tints still come from
    /// here.
    /// </summary>
    private static readonly EventLoadCache Fallback = new("Event", "", new Colour(0.5f, 0.25f, 0.75f, 1), new Colour(1, 1, 1, 1));

    public static bool IsLoadingAnEvent => GetLoadScreenType() == LoadScreenType.Event;

    private static Preferences Store => Stage.Current.Get<Preferences>();

    /// <summary>On the disk at once: the restart may come by a closed window.</summary>
    public static void SetContentOverride(string overrideContentId)
    {
        Store.SetString(OVERRIDE_CONTENT_KEY, overrideContentId);
        Store.Save();
    }

    /// <summary>Empty when there is none.</summary>
    public static string GetLocalContentOverride() => Store.GetString(OVERRIDE_CONTENT_KEY);

    /// <summary>
    /// Asks for the key, not for its content: with the main game's id stored this is true, though
    /// GetLoadScreenType gives MainGame.
    /// </summary>
    public static bool HasContentOverride() => Store.Has(OVERRIDE_CONTENT_KEY);

    public static void DeleteContentOverride()
    {
        Store.Delete(OVERRIDE_CONTENT_KEY);
        Store.Save();
    }

    public static LoadScreenType GetLoadScreenType() => TypeOf(GetLocalContentOverride());

    /// <summary>
    /// Judges by the override in the user data, which can differ from the one in the preferences.
    /// </summary>
    public static LoadScreenType GetLoadScreenType(VantorUserData userData) => TypeOf(userData.overrideContentId);

    public static void SaveEventCache(EventLoadCache cache)
    {
        Store.SetString(DISPLAY_NAME_KEY, cache.displayName);
        Store.SetString(TIP_KEY, cache.tip);
        Save(SpriteTint, cache.spriteTint);
        Save(TextTint, cache.textTint);
        Store.Save();
    }

    public static EventLoadCache LoadEventCache() =>
        new(
            Store.GetString(DISPLAY_NAME_KEY, Fallback.displayName),
            Store.GetString(TIP_KEY, Fallback.tip),
            Load(SpriteTint, Fallback.spriteTint),
            Load(TextTint, Fallback.textTint)
        );

    /// <summary>
    /// Null, empty and the main game's id all mean the main game. Any other text counts as an
    /// event, without a check that such content exists.
    /// </summary>
    private static LoadScreenType TypeOf(string? contentOverride) =>
        string.IsNullOrEmpty(contentOverride) || contentOverride == MAIN_GAME_CONTENT_ID
            ? LoadScreenType.MainGame
            : LoadScreenType.Event;

    private static void Save(string key, Colour tint)
    {
        Store.SetFloat(key + ".r", tint.R);
        Store.SetFloat(key + ".g", tint.G);
        Store.SetFloat(key + ".b", tint.B);
    }

    /// <summary>
    /// Alpha isn't stored, so a tint saved with alpha 0.5 comes back opaque. A missing channel
    /// takes the fallback's, even beside stored ones.
    /// </summary>
    private static Colour Load(string key, Colour fallback) =>
        new(
            Store.GetFloat(key + ".r", fallback.R),
            Store.GetFloat(key + ".g", fallback.G),
            Store.GetFloat(key + ".b", fallback.B),
            1
        );
}

/// <summary>How an event's title screen looks, for a start that hasn't loaded anything yet.</summary>
public readonly record struct EventLoadCache(string displayName, string tip, Colour spriteTint, Colour textTint);
