using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Which schemes each season has. The build writes it, because a running game has loaded only its own season.</summary>
[Authored, NullableEntity]
public sealed class SchemeSeasonsData : DataAsset, IViewData
{
    [Authored]
    private SeasonSchemes[] seasons = [];

    /// <summary>After how many seasons the scheme comes back; null if no other season has it.</summary>
    /// <param name="now">the number of this season, from 0. After the last one, the first comes again.</param>
    public int? CountUntil(string schemeId, int now) =>
        Enumerable
            .Range(1, seasons.Length - 1)
            .Select(count => (int?)count)
            .FirstOrDefault(count => seasons[(now + count!.Value) % seasons.Length].schemeIds.Contains(schemeId));

    /// <summary>It has no look of its own.</summary>
    public AssetReferencePrefab GetAssetReference() => throw new NotSupportedException();
}

[Authored]
public sealed class SeasonSchemes
{
    [Authored]
    public List<string> schemeIds { get; private set; } = [];
}

/// <summary>Tells when a scheme comes back, since its cards cost beer today.</summary>
public static class SchemeReturn
{
    private static readonly LocalizableString InNextSeason = new("Cards.return.next");
    private static readonly LocalizableString InSeason = new("Cards.return.season");

    /// <param name="sentence">{0} becomes "in season 5", for instance.</param>
    /// <returns>Null for a scheme that only this season has, and at an event.</returns>
    public static string? DescribeReturn(this ScreenServices services, string? schemeId, LocalizableString sentence)
    {
        var content = services.screenController.content;
        if (schemeId is null || content.vantorContentData.isEvent)
            return null;

        var count = services
            .viewDataManager.TryGet<SchemeSeasonsData>()
            ?.CountUntil(schemeId, content.contentSavedData.currentSeasonIndex);
        return count is null ? null
            : count == 1 ? sentence.FormatLocalized(InNextSeason)
            : sentence.FormatLocalized(
                InSeason.FormatLocalized(content.vantorContentSavedData.totalSeasonsCompleted + 1 + count)
            );
    }
}
