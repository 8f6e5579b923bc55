using Tessaro.Engine;
using Vantor.ContentTools.Tests;

namespace Vantor.Play;

public static class UnusualContentPlay
{
    private static readonly (string Sheet, string Id, string Column, string Value)[] Cells =
    [
        // Dumpster Diving has no bonuses. Those of Bottle Returns only pay, and the first comes with the scheme.
        ("BreakpointSequenceData", "8", "breakpointIds/*", ""),
        ("EpisodeData", "1", "businessSeasonData/0/breakpointModifierDatas/*", ""),
        ("BreakpointData", "101", "progressAmount", "1"),
        // Customers cost nothing, or less each time. One scheme needs no card, another pays nothing.
        ("BusinessBalanceData", "101", "baseProgressionCost", "0"),
        ("BusinessBalanceData", "102", "upgradeableCurrencyBuyRequirements/*", ""),
        ("BusinessBalanceData", "102", "upgradeableCurrencyAutomationRequirements/*", ""),
        ("BusinessBalanceData", "102", "basePayout", "0"),
        ("BusinessBalanceData", "103", "rampingCoefficient", "0.5"),
        // There are two goal slots, and both seasons begin with the same goal.
        ("EpisodeData", "1", "goalDataSequences/2/*", ""),
        ("EpisodeData", "1", "numberOfGoalsRequired", "5"),
        ("EpisodeData", "2", "goalDataSequences/0/goalIds/0", "1"),
        ("GetCustomersForSpecificBusinessGoal", "3", "difficultyIncrement/*", "0"),
        ("GetCustomersForSpecificBusinessGoal", "3", "amount", "1"),
        // The fire pays eggs only, and goals the cards of the next season's schemes. That one sells no cards.
        ("AscensionRewardData", "1", "ascensionRewardGroups/*", ""),
        ("AscensionRewardData", "1", "ascensionRewardGroups/0/ascendPowerRequired", "0"),
        ("AscensionRewardData", "1", "ascensionRewardGroups/0/rewardIds/0", "302"),
        ("CollectFromSpecificBusinessGoal", "8", "rewardId", "1106"),
        ("AutomateSpecificBusinessGoal", "9", "rewardId", "1107"),
        ("EpisodeData", "2", "purchasableCards/*", ""),
        // Crates hold parts of a beer, or nothing of a kind.
        ("CurrencyRewardData", "204", "min", "0.5"),
        ("TypeRarityCurrencyRewardData", "804", "min", "0"),
        ("VantorGachaRewardData", "721", "gachaSlots/0/gachaItems/0/weight", "0"),
        ("VantorGachaRewardData", "721", "gachaSlots/0/gachaItems/1/weight", "97"),
    ];

    [Play("A season whose content has gaps and zeros where ours never does")]
    public static void UnusualContent(Player player)
    {
        using var content = new ChangedContent();
        foreach (var (sheet, id, column, value) in Cells)
            content.Set(sheet, id, column, value);
        var report = content.Build();
        Assert.True(report.isSuccess, report.Report().ToString());

        player.Content = content.Output;
        player.Start(Saves.New);
        new Regular(player, new Deeds()).PlaySeason();
    }

    [Play("Perks that end before their card's last level, or stand behind one for all schemes, are shown and count")]
    public static void UnusualPerks(Player player)
    {
        using var content = new ChangedContent();
        const string Cards = "VantorCurrencyData";
        foreach (var (place, amount) in new[] { "1", "1.5", "2", "3", "4", "5", "7", "9", "12", "16", "20" }.Index())
            content.Set(Cards, "101", $"modifierDatas/1/amounts/{place}", amount);
        foreach (var level in Enumerable.Range(1, 10))
        {
            content.Set(Cards, "101", $"modifierDatas/0/amounts/{level}", "");
            content.Set(Cards, "322", $"modifierDatas/0/amounts/{level}", "");
        }

        content.Set(Cards, "101", "modifierDatas/0/affectAll", "true");
        content.Set(Cards, "101", "modifierDatas/0/modifiableId", "");
        content.Set(Cards, "101", "modifierDatas/0/amounts/0", "1.1");
        content.Set(Cards, "101", "modifierDatas/1/affectAll", "false");
        content.Set(Cards, "101", "modifierDatas/1/modifiableId", "1");
        content.Set(Cards, "101", "modifierDatas/1/modifierCategory", Economy.CATEGORY_BUSINESS_PAYOUT);
        content.Set(Cards, "101", "modifierDatas/1/modifierType", "Multiplicative");
        Start(player, content, Saves.Rich);

        var (scheme, gang) = (player.Card("Currency101"), player.Card("Currency322"));
        Assert.Equal("VantorScheme1", scheme.cardData.GetAssociatedSchemeId(player.Services.dataManager));
        player.Services.ShowSchemeCardDetails(scheme);
        player.CheckShapes<SchemeCardDetailsDialog>();
        player.Escape();
        player.Tap("schemeCardsButton");
        player.Wait(1);
        player.TapCard(scheme);
        player.See<SchemeCardUpgradeDialog>();
        player.See("x4");
        player.Wait(1);
        player.Shot("question");
        player.Tap("price/upgradeButton");
        SeeEffect("x4");

        player.Services.ShowCardDetails(gang);
        player.CheckShapes<CardDetailsDialog>();
        player.Tap("upgradeButton");
        SeeEffect("x2.5");

        void SeeEffect(string amount)
        {
            var effect = player.See<SchemeModifierEffectView>();
            Assert.Contains(effect.Object.GetBelow<Label>(), label => label.Text == amount);
            player.WaitUntil(() => !player.Sees<SchemeModifierEffectView>(), "end of the effect");
        }
    }

    [Play("A page of a network that has no picture pays its eggs all the same")]
    public static void UnusualPage(Player player)
    {
        using var content = new ChangedContent();
        content.Set("SocialRewardData", "1", "image", "fanclub");
        Start(player, content, Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.Services.ShowFreeEggsDialog();
        player.CheckShapes<FreeEggsDialog>();
        player.Tap("elementButton");
        player.Minimise(TimeSpan.FromSeconds(10));
        player.CheckShapes<FreeEggsRewardDialog>();
        player.Tap("claimButton");
        player.SeeNo<FreeEggsRewardDialog>();
        Assert.True(player.AmountOf(CurrencyIds.Eggs) > eggs);
        player.Tap("settingsButton");
        player.Find("evidenceButton");
        player.Wait(1);
        player.Shot("settings");
        Assert.False(player.CanTap("fanClubButton"), "It would lead nowhere.");
    }

    [Play("The fair counts its prizes however many of them are main ones")]
    public static void UnusualTrack(Player player)
    {
        foreach (var main in new[] { "0", "10", "99" })
        {
            using var content = new ChangedContent();
            content.Set("VantorEventData", Fair.EventNumber, "mainMilestoneAmount", main);
            Start(player, content, Saves.InEvent);
            player.See(main == "0" ? "Bonus" : "Next prize");
            player.See("2/10");
            player.Tap("eventRewardsButton");
            player.CheckDialog<VantorEventRewardsSummaryDialog>("prizes " + main);
            player.Escape();
            player.CloseAndRestart(TimeSpan.FromDays(8));
            player.WaitForAlley();
            player.OpenPrizes();
            Assert.Equal(main != "0", player.Sees("Prize 1"));
            player.CollectPrizes();
        }
    }

    [Play("An alley whose sheet names its offers has no others, and one may come as often as it likes")]
    public static void UnusualOffers(Player player)
    {
        using var content = new ChangedContent();
        content.Set("VantorContentData", "1", "offerIds/0", "105");
        content.Set("NonPremiumOfferData", "105", "maxActivations", "-7");
        Start(player, content, Saves.Season3);
        Assert.Equal([OfferTaps.Toast], player.Services.offerManager.offers.Select(offer => offer.offerData.id));
        player.CloseAndRestart(TimeSpan.FromDays(3));
        player.CloseGreetings();
        Assert.True(player.HasOffer(OfferTaps.Toast));
        player.SetAmount(CurrencyIds.Eggs, 500);
        player.OpenOffers();
        player.Tap("offerButton");
        player.Tap("buyOfferButton");
        player.SeeNo<OffersProductDetailsDialog>();
        player.Wait(3);
        player.SaveNow();
    }

    private static void Start(Player player, ChangedContent content, Save save)
    {
        var report = content.Build();
        Assert.True(report.isSuccess, report.Report().ToString());
        player.Content = content.Output;
        player.Start(save);
    }
}
