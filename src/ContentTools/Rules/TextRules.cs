namespace Vantor.ContentTools;

/// <summary>The game finds most names by the id of the record. Each must have its text.</summary>
internal static class TextRules
{
    private static readonly Dictionary<Type, string[]> Endings = new()
    {
        [typeof(VantorCurrencyData)] = ["name", "shortName", "description"],
        [typeof(VantorSchemeData)] = ["name", "shortName"],
        [typeof(VantorSimpleCurrencyData)] = ["name", "description"],
        [typeof(VantorRarityData)] = ["name"],
        [typeof(EpisodeData)] = ["name", "description"],
        [typeof(VantorEventData)] = ["name"],
        [typeof(PremiumProductData)] = ["name"],
        [typeof(NonPremiumProductData)] = ["name"],
        [typeof(IncrementingProductData)] = ["name"],
        [typeof(VantorGachaRewardData)] = ["name"],
        [typeof(TimerGachaRewardData)] = ["name"],
    };

    public static IEnumerable<ContentFault> Faults(ContentWorld world, IReadOnlyDictionary<string, string> texts) =>
        from wanted in world
            .All<IStaticData>()
            .SelectMany(record => TextsOf(world, record).Select(id => (Record: record, Id: id)))
        where string.IsNullOrWhiteSpace(texts.GetValueOrDefault(wanted.Id ?? ""))
        select world.Fault(wanted.Record, wanted.Id is null ? "a text isn't named" : $"the text {wanted.Id} is missing");

    /// <summary>Null where a cell that should name a text is empty.</summary>
    private static IEnumerable<string?> TextsOf(ContentWorld world, IStaticData record)
    {
        var named = record switch
        {
            StoreCategoryData category => category.requiresAutomation
                ? [$"StoreCategory.{record.id}", $"StoreCategory.{record.id}.RequirementsNotMet"]
                : [$"StoreCategory.{record.id}"],
            // At an event, money is called by that event's names.
            VantorContentData { isEvent: true } fair => world
                .All<VantorSimpleCurrencyData>()
                .Select(money => $"{fair.id}.{money.id}.name"),
            BaseOfferData offer => [offer.nameLocId, offer.descLocId, .. Badges(offer)],
            SocialRewardData page => [page.labelLocId],
            IGoalData => [$"Goal.{world.SheetOf(record)}.type", $"Goal.{world.SheetOf(record)}.description"],
            _ => Array.Empty<string>(),
        };
        return named.Concat(Endings.GetValueOrDefault(record.GetType(), []).Select(ending => $"{record.id}.{ending}"));
    }

    private static IEnumerable<string> Badges(BaseOfferData offer) =>
        new[] { offer.discountBadgeLineALocId, offer.discountBadgeLineBLocId }.Where(id => !string.IsNullOrEmpty(id));
}
