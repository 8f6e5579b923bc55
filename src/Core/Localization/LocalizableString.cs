using System.Globalization;
using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>A text by its id. Wherever a string is wanted it becomes the text in the player's language.</summary>
public sealed class LocalizableString(string? guid = null)
{
    public const string DEFAULT_VALUE_IF_LOCALIZATION_IS_MISSING = "MISSING LOCALIZATION";

    public string? guid { get; } = guid;

    public static implicit operator string(LocalizableString? text) =>
        text?.GetLocalized() ?? DEFAULT_VALUE_IF_LOCALIZATION_IS_MISSING;

    public string GetLocalized() => LocalizationManager.instance.GetLocalized(guid);

    /// <summary>The text with its placeholders {0}, {1} and so on filled.</summary>
    public string FormatLocalized(params object?[] args)
    {
        var text = GetLocalized();
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException exception)
        {
            Log.Error(
                $"[LocalizationManager] The text {guid} has a wrong placeholder and is shown as it stands: {exception.Message}"
            );
            return text;
        }
    }

    public override string ToString() => this;
}
