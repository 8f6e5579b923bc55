using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The tips of the title screen.</summary>
[Authored]
public sealed class EmbeddedLocalizationConfig : DataAsset
{
    [Authored("tips")]
    private List<LocalizableString> nameLocIds = [];

    private int preIndex = -1;

    /// <summary>Seconds between two tips.</summary>
    [Authored]
    public float interval { get; private set; } = 5;

    /// <summary>Any tip but the last one, if there is a choice. Null where there are no tips.</summary>
    public LocalizableString? GetTip()
    {
        if (nameLocIds.Count < 2)
            return nameLocIds.FirstOrDefault();

        var dice = Stage.Current.Get<Random>();
        var last = preIndex;
        while (preIndex == last)
            preIndex = dice.Next(nameLocIds.Count);
        return nameLocIds[preIndex];
    }
}
