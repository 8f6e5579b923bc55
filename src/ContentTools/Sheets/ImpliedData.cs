namespace Vantor.ContentTools;

/// <summary>What the sheets leave out, because it follows from other rows.</summary>
internal static class ImpliedData
{
    /// <summary>So many of a scheme's characters work in its scene.</summary>
    private const int Workers = 2;

    /// <summary>A character that has the number of its card needs no row of its own.</summary>
    public static IEnumerable<SheetRow> CharactersOfCards(IEnumerable<SheetRow> rows)
    {
        foreach (var row in rows)
        {
            if (
                row.Record is VantorCurrencyData card
                && card.associatedCharacterId == card.id.Replace("Currency", "Character", StringComparison.Ordinal)
            )
                yield return row with
                {
                    Record = new VantorCharacterData(card.associatedCharacterId, card.isActive, card.isContentSpecific)
                    {
                        dataName = card.dataName,
                        assetName = card.assetName,
                    },
                };
        }
    }

    public static void Complete(IDataManager records)
    {
        var cards = records
            .GetData<VantorCurrencyData>(card => card is { isActive: true, associatedCharacterId.Length: > 0 })
            .ToList();
        foreach (var scheme in records.GetAllData<VantorSchemeData>())
            AddFans(scheme, cards.Where(card => card.GetAssociatedSchemeId(records) == scheme.id));

        PlaceOffers(records);
        foreach (var offer in records.GetAllData<BaseOfferData>())
        {
            offer.nameLocId = TextOr(offer.nameLocId, $"{offer.id}.name");
            offer.descLocId = TextOr(offer.descLocId, $"{offer.id}.description");
            if (!string.IsNullOrEmpty(offer.discountBadgeLineBLocId))
                offer.discountBadgeLineALocId = TextOr(offer.discountBadgeLineALocId, $"{offer.id}.badge");
        }
    }

    private static string TextOr(string? id, string usualId) => string.IsNullOrEmpty(id) ? usualId : id;

    /// <summary>A card's character stands with its favourite scheme: behind the workers, in place of empty entries.</summary>
    private static void AddFans(VantorSchemeData scheme, IEnumerable<VantorCurrencyData> cards)
    {
        var listed = scheme.associatedCharacterIds;
        var fans = cards.Select(card => card.associatedCharacterId).Except(listed);
        string[] all = [.. listed.Take(Workers), .. fans, .. listed.Skip(Workers)];
        scheme.associatedCharacterIds = [.. all.Where((id, place) => place < listed.Length || id.Length > 0)];
    }

    /// <summary>Where their sheets say nothing else, the alley and its store have every offer that no event keeps for itself.</summary>
    private static void PlaceOffers(IDataManager records)
    {
        var contents = records.GetAllData<VantorContentData>().ToLookup(content => content.isEvent);
        string[] offers =
        [
            .. records
                .GetAllData<BaseOfferData>()
                .Select(offer => offer.id)
                .Except(contents[true].SelectMany(fair => fair.offerIds))
                .Order(StringComparer.Ordinal),
        ];
        foreach (var alley in contents[false].Where(alley => alley.offerIds.Length == 0))
            alley.offerIds = offers;
        foreach (
            var section in records.GetData<StoreCategoryData>(section =>
                section.assetName == StoreCategoryData.OffersAssetName && section.productIds.Length == 0
            )
        )
            section.productIds = offers;
    }
}
