using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Which schemes each season has. The build writes it, because a running game has loaded only its own season.</summary>
[Authored, NullableEntity]
public sealed class SchemeSeasonsData : DataAsset, IViewData
{
    [Authored]
    private SeasonSchemes[] seasons = [];

    public int Count => seasons.Length;

    /// <summary>The next other season that has the scheme; null if there is none.</summary>
    /// <param name="now">the number of this season, from 0. After the last one, the first comes again.</param>
    public int? FindNext(string schemeId, int now) =>
        Enumerable
            .Range(now + 1, seasons.Length - 1)
            .Select(season => (int?)(season % seasons.Length))
            .FirstOrDefault(season => seasons[season!.Value].schemeIds.Contains(schemeId));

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
    private static readonly LocalizableString AfterSeason = new("Cards.return.afterSeason");

    /// <param name="sentence">{0} becomes "in season 5", for instance.</param>
    /// <returns>Null for a scheme that only this season has, and at an event.</returns>
    public static string? DescribeReturn(this ScreenServices services, string? schemeId, LocalizableString sentence)
    {
        var content = services.screenController.content;
        var now = content.contentSavedData.currentSeasonIndex;
        if (schemeId is null || content.vantorContentData.isEvent)
            return null;

        return services.viewDataManager.TryGet<SchemeSeasonsData>() is { } seasons && seasons.FindNext(schemeId, now) is { } next
            ? sentence.FormatLocalized(DescribeSeason(next, now, seasons.Count))
            : null;
    }

    /// <summary>In season 5, "in season 1" would sound as if it were over.</summary>
    private static string DescribeSeason(int next, int now, int count) =>
        next == now + 1 ? InNextSeason
        : next < now && now < count - 1 ? AfterSeason.FormatLocalized(count)
        : InSeason.FormatLocalized(next + 1);
}
