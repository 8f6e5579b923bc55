namespace Vantor.ContentTools;

/// <summary>What must hold across the records for the game to be playable. Each rule is one test of the build.</summary>
public static class ContentRules
{
    private static readonly (string Name, Func<ContentWorld, IEnumerable<ContentFault>> Faults)[] Rules =
    [
        ("what cards change", CardRules.Modifiers),
        ("prices of card levels", CardRules.Upgrades),
        ("cards of schemes", CardRules.SchemeCards),
        ("figures on cards", CardRules.Characters),
        ("every card in the collection", CardRules.Collection),
        ("breakpoints", SeasonRules.Breakpoints),
        ("cards needed to buy and automate", SeasonRules.Requirements),
        ("goal slots", SeasonRules.GoalSlots),
        ("goals", SeasonRules.Goals),
        ("schemes that open", ClosedSchemes.Faults),
        ("rewards of the fire", SeasonRules.Fires),
        ("crates", StoreRules.Crates),
        ("odds of crates", StoreRules.Odds),
        ("videos", StoreRules.Videos),
        ("amounts of rewards", StoreRules.Amounts),
        ("least and most", StoreRules.Ranges),
        ("bundles", StoreRules.Bundles),
        ("offers", StoreRules.Offers),
        ("sections for offers", StoreRules.OfferSections),
        ("products", StoreRules.Products),
        ("bonuses of powers", ContentSheetRules.Bonuses),
        ("rarities", ContentSheetRules.Rarities),
        ("worth of money", ContentSheetRules.Worths),
        ("contents", ContentSheetRules.Contents),
        ("free crates", ContentSheetRules.FreeCrates),
        ("cards of contents", ContentSheetRules.Cards),
        ("events", ContentSheetRules.Events),
    ];

    public static void Check(ContentBuild build, ContentWorld world)
    {
        foreach (var (name, faults) in Rules)
            build.Check(name, () => faults(world));
    }
}
