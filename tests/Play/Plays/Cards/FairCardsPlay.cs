namespace Vantor.Play;

public static class FairCardsPlay
{
    [Play("At the fair every card burns for crystals, and every card of the gang is explained and upgraded")]
    public static void FairCards(Player player)
    {
        player.Start(Saves.InEvent);
        var cards = Array.FindAll(player.Services.currencyManager.GetAllVantorCurrencies(), card =>
            ((VantorCurrencyData)card.currencyData).isActive
        );
        Array.ForEach(cards, card => player.SetAmount(card.upgradeableId, 500));
        player.SetAmount(CurrencyIds.Beer, 1e6);
        player.Tap("gangCardsButton");
        player.CheckShapes<CardScreenView>("background-cards");

        player.Tap("sellCardsButton");
        player.CheckShapes<BurnCardsScreenView>("background-burn", "flamesBack", "flamesFront");
        foreach (var card in cards)
        {
            var crystals = player.AmountOf(CurrencyIds.Crystals);
            player.See<BurnCardsScreenView>().SelectCard(card.upgradeableId);
            player.BurnChosenCards();
            Assert.True(player.AmountOf(CurrencyIds.Crystals) > crystals, card.upgradeableId);
        }

        player.Tap("infoButton");
        player.CheckShapes<BurnCardsInfoDialog>();
        player.Tap("upgradeButton");
        player.See(player.NameOf(CardIds.Salesman));
        player.WaitForDialogsToGo();
        foreach (var card in cards.Where(card => card.currencyType is not VantorCurrencyType.Scheme))
            ExplainAndUpgrade(player, card);
    }

    [Play("A card's points count at the fair as in the alley, and promise the same")]
    public static void PowersAtFair(Player player)
    {
        player.Start(Saves.Season3);
        Array.ForEach(player.Services.currencyManager.GetAllVantorCurrencies(), card => player.SetAmount(card.upgradeableId, 1));
        var inAlley = DescribePowers(player);
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        Assert.Equal(inAlley, DescribePowers(player));
    }

    private static string[] DescribePowers(Player player) =>
        Array.ConvertAll(
            [Economy.CATEGORY_ASCENSION_POWER, VantorEconomy.CATEGORY_BEER_POWER, VantorEconomy.CATEGORY_CRYSTAL_POWER],
            category =>
            {
                var power = player.Services.GetPowerInfo(category)!.Value;
                return $"{power.progressDisplay}: {power.bonus}, {power.nextLevelBonus}";
            }
        );

    private static void ExplainAndUpgrade(Player player, VantorCurrency card)
    {
        var level = card.currentLevel;
        var dialog = player.Services.ShowCardDetails(card);
        player.Tap("moreInfoButton");
        player.Wait(0.5f);
        player.Escape();
        player.Tap("upgradeButton");
        player.WaitUntil(() => dialog.upgradeAnimationComplete, "the end of the effect");
        player.Escape();
        player.SeeNo<CardDetailsDialog>();
        player.SeeCardsThrough();
        Assert.Equal(level + 1, card.currentLevel);
    }
}
