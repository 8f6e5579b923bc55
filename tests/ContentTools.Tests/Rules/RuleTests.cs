namespace Vantor.ContentTools.Tests;

public sealed class RuleTests : IDisposable
{
    private readonly ChangedContent content = new();

    [Fact]
    public void The_real_content_holds_every_rule() => Assert.Equal("", Faults());

    [Theory]
    [InlineData("VantorCurrencyData", "301", "modifierDatas/0/modifierCategory", "CATEGORY_LUCK", "unknown modifier category")]
    [InlineData("VantorCurrencyData", "301", "modifierDatas/*", "", "a card needs a modifier")]
    [InlineData("VantorCurrencyData", "101", "modifierDatas/0/amounts/10", "", "nothing changes from level 10 to 11")]
    [InlineData("VantorCurrencyData", "101", "modifierDatas/0/amounts/0", "0", "a factor must be above 0")]
    [InlineData(
        "VantorCurrencyData",
        "101",
        "upgradeLevelDatas/0/upgradeRequirements/1/requiredAmount",
        "0",
        "upgradeRequirements/1/requiredAmount: must be above 0"
    )]
    [InlineData(
        "VantorCurrencyData",
        "102",
        "upgradeLevelDatas/9/upgradeRequirements/0/requirementId",
        "101",
        "copies of the card itself, not of Currency101"
    )]
    [InlineData("VantorCurrencyData", "101", "modifierDatas/0/modifiableId", "2", "whose first card it is")]
    [InlineData("VantorCurrencyData", "411", "assetName", "Nothing", "CharIcons_Card/CharIcon_Card_Nothing.svg")]
    [InlineData("VantorSchemeData", "1", "assetName", "Nothing", "Scheme_Icon_Nothing_Small_NoCircle.svg")]
    [InlineData("CurrencyData", "2", "assetName", "Bear", "there is no \"Bear\" in the lists of pictures.xml")]
    [InlineData("VantorCurrencyData", "302", "assetName", "WendelLate", "Characters/WendelLate/figure-wendel-late.svg")]
    [InlineData("VantorCurrencyData", "302", "associatedCharacterId", "", "has a figure to show")]
    [InlineData("VantorCurrencyData", "405", "isActive", "false", "currencyId: Currency405 isn't active")]
    [InlineData("VantorSchemeData", "101", "associatedCharacterIds/2", "402", "add Character401 to one of its schemes")]
    [InlineData(
        "BusinessBalanceData",
        "101",
        "upgradeableCurrencyBuyRequirements/0/upgradeableCurrencyLevelOverride",
        "99",
        "has no level 99"
    )]
    [InlineData(
        "BusinessBalanceData",
        "101",
        "upgradeableCurrencyAutomationRequirements/0/upgradeableCurrencyId",
        "102",
        "a scheme card can't be upgraded from the autopilot's window"
    )]
    [InlineData("BusinessBalanceData", "101", "baseSpeed", "0", "baseSpeed: must be above 0")]
    [InlineData("BusinessBalanceData", "101", "costToBuy", "-50", "costToBuy: must be at least 0")]
    [InlineData("BreakpointData", "102", "progressAmount", "5", "must rise")]
    [InlineData("BreakpointSequenceData", "8", "breakpointIds/*", "", "more than the 1 customers that there can be")]
    [InlineData("EpisodeData", "1", "numberOfGoalsRequired", "999", "more goals are needed than exist")]
    [InlineData("EpisodeData", "1", "purchasableCards/0/weight", "0", "purchasableCards/0/weight: must be above 0")]
    [InlineData("EpisodeData", "1", "purchasableCards/0/currencyId", "201", "Currency201 is not a card of VantorContent1")]
    [InlineData("BuySpecificBusinessGoal", "", "businessId", "30", "is not played in")]
    [InlineData("GetCustomersForBusinessesGoal", "", "businessAmount", "9", "schemes that there can be")]
    [InlineData("GetCustomersForSpecificBusinessGoal", "", "amount", "9000", "customers that there can be")]
    [InlineData("GetTotalCustomersGoal", "", "amount", "99999", "customers that there can be")]
    [InlineData("GetUpgradesForSpecificCurrencyGoal", "", "amount", "99", "upgrades that there can be")]
    [InlineData("HitBreakpointsGoal", "", "difficultyIncrement/1", "-2", "asks for nothing in a later round")]
    [InlineData("DynamicCollectCurrencyGoal", "", "secondsUntilComplete", "0", "secondsUntilComplete: must be above 0")]
    [InlineData("VantorUpgradeCurrencyOfTypeGoal", "", "amount", "-1", "amount: must be above 0")]
    [InlineData("EpisodeData", "1", "goalDataSequences/1/goalIds/1", "1", "stands in several goal slots")]
    [InlineData("AscensionRewardData", "2", "ascensionRewardGroups/5/rewardIds/1", "821", "Episode3: VantorScheme10 never opens")]
    [InlineData("VantorContentData", "2", "startingCurrencyAmounts/0/currencyId", "1", "VantorScheme101 never opens")]
    [InlineData("AscensionRewardData", "1", "ascensionRewardGroups/0/ascendPowerRequired", "5", "begin at power 0")]
    [InlineData("AscensionRewardData", "1", "ascensionRewardGroups/0/rewardIds/0", "200", "pays eggs first")]
    [InlineData("VantorGachaRewardData", "721", "gachaSlots/2/gachaItems/0/weight", "0", "one of them a weight")]
    [InlineData("VantorGachaRewardData", "711", "gachaSlots/1/gachaItems/0/weight", "20", "gachaSlots/1: the weights add up to")]
    [InlineData("TypeRarityCurrencyRewardData", "", "max", "9.5", "no halves of cards")]
    [InlineData("CurrencyRewardData", "200", "min", "6", "min and max are not in order")]
    [InlineData("BundleReward", "700", "items/0/itemId", "999", "Currency999 does not exist")]
    [InlineData("BundleReward", "700", "items/0/amount", "-5", "items/0/amount: must be above 0")]
    [InlineData("PremiumOffers", "101", "backgroundColor", "red", "#RRGGBB")]
    [InlineData("PremiumOffers", "101", "purchaseLimit", "0", "can never be bought")]
    [InlineData("PremiumOffers", "101", "conditionIds/0", "", "is empty, but a later entry")]
    [InlineData("PremiumOffers", "102", "rewardId", "703", "begins with a gang or support card")]
    [InlineData("SocialRewardData", "1", "labelLocId", "", "SocialReward1: a text isn't named")]
    [InlineData("SocialRewardData", "1", "url", "/pages/fanclub", "SocialReward1: there is no page /pages/fanclub")]
    [InlineData(
        "NonPremiumOfferData",
        "108",
        "id",
        "199",
        "Product199: there is no picture _Global/Store/Products/Product199.svg"
    )]
    [InlineData(
        "NonPremiumOfferData",
        "108",
        "rewardId",
        "799",
        "Reward799 does not exist. Records of its kind stand in BundleReward"
    )]
    [InlineData("PremiumProductData", "1", "platformProductIds/0/platform", "iOS", "needs a number of the Android store")]
    [InlineData("NonPremiumProductData", "11", "productType", "Free", "productType: only a crate")]
    [InlineData("IncrementingProductData", "41", "costs/5", "0", "costs/5: must be above 0")]
    [InlineData("VideoAdMultiplierData", "1", "modifierDatas/0/modifierCategory", "CATEGORY_LUCK", "unknown modifier category")]
    [InlineData("VideoAdMultiplierData", "1", "duration", "5400", "duration: must be whole hours")]
    [InlineData("TimerGachaRewardData", "731", "durationInSeconds", "0", "durationInSeconds: must be above 0")]
    [InlineData("VantorContentData", "1", "timerGachaId", "", "timerGachaId: needs a crate")]
    [InlineData("VantorContentData", "1", "timerGachaId", "721", "timerGachaId: needs a crate")]
    [InlineData("VantorContentData", "2", "offerIds/0", "104", "storeCategoryIds: needs a section for its offers")]
    [InlineData("VideoAdForCurrencyData", "1", "minDuration", "0", "minDuration: must be above 0")]
    [InlineData("VantorContentData", "2", "currencyBonusIds/*", "", "needs a bonus for Currency2")]
    [InlineData("CurrencyData", "2", "lootValue", "0", "lootValue: must be above 0")]
    [InlineData("ExchangeRateData", "3", "modifier", "0", "modifier: must be above 0")]
    [InlineData("CurrencyData", "2", "rarityId", "1", "money needs a rarity of its own")]
    [InlineData(
        "VantorContentData",
        "1",
        "contentExchangeRates/buyCardsScalingValueData/0/rarityId",
        "2",
        "price step for each rarity"
    )]
    [InlineData("VantorGachaRewardData", "712", "highlightedCards/0", "201", "shows Currency201")]
    [InlineData("VantorGachaRewardData", "712", "gachaSlots/0/gachaItems/0/rewardId", "712", "a crate can't hold a crate")]
    [InlineData("TimerGachaRewardData", "731", "gachaSlots/0/gachaItems/0/rewardId", "731", "a crate can't hold a crate")]
    [InlineData(
        "VantorGachaRewardData",
        "712",
        "gachaSlots/0/gachaItems/0/rewardId",
        "700",
        "a crate can't hold a crate or a bundle"
    )]
    [InlineData("VantorEventData", "1", "milestoneDatas/0/rewardId", "721", "never a crate")]
    [InlineData("VantorEventData", "1", "name", "", "name: is missing")]
    [InlineData("VantorEventData", "1", "milestoneDatas/0/amount", "0", "milestoneDatas/0/amount: must be above 0")]
    [InlineData("SocialRewardData", "1", "rewardId", "700", "SocialReward1: Reward700 has no place in the files of ")]
    [InlineData("NumGoalsCompleteConditionData", "21", "comparisonValue", "3e9", "comparisonValue=3e9")]
    [InlineData("NumGoalsCompleteConditionData", "21", "comparisonValue", "1,5", "comparisonValue=1,5")]
    [InlineData("BreakpointData", "102", "progressAmount", "3000000000", "progressAmount=3000000000")]
    [InlineData("PremiumOffers", "101", "triggers/0", "EpisodeStart,EpisodeComplete", "as enum OfferTrigger")]
    [InlineData("RarityData", "1", "id", "2", "exists already in RarityData.csv, line 2")]
    public void A_broken_rule_is_named_with_its_sheet(string sheet, string id, string column, string value, string named)
    {
        content.Set(sheet, id, column, value);

        var faults = Faults();

        Assert.Contains(named, faults);
        Assert.All(faults.Split(Environment.NewLine).Where(line => line.Length > 0 && !line.Contains(" x Issues in ")), line =>
            Assert.Matches(@"\.csv\(\d+\): error : ", line)
        );
    }

    [Fact]
    public void Whoever_works_at_a_scheme_has_a_card()
    {
        content.Replace("sheets/CharacterData.csv", "Wendel,1,", "Nobody,9,Nobody,Nobody,true,false\nWendel,1,");
        content.Set("VantorSchemeData", "1", "associatedCharacterIds/2", "9");

        Assert.Contains("VantorScheme1: Character9 has no card that is active", Faults());
    }

    /// <summary>Dumpster Diving's card comes from the first goal. Here it comes from somewhere else.</summary>
    [Theory]
    [InlineData("CollectFromSpecificBusinessGoal", "8", "rewardId", true)]
    [InlineData("BreakpointData", "101", "rewardId", true)]
    [InlineData("TimerGachaRewardData", "732", "gachaSlots/2/gachaItems/0/rewardId", true)]
    [InlineData("TimerGachaRewardData", "731", "gachaSlots/0/gachaItems/0/rewardId", false)] // with luck
    [InlineData("BuySpecificBusinessGoal", "2", "rewardId", false)]
    [InlineData("AutomateBusinessesGoal", "16", "rewardId", false)]
    [InlineData("DynamicCollectCurrencyGoal", "17", "rewardId", false)] // behind the one before
    public void A_scheme_opens_if_its_card_surely_comes_without_it(string sheet, string id, string column, bool opens)
    {
        content.Set("GetCustomersForSpecificBusinessGoal", "1", "rewardId", "202");
        content.Set(sheet, id, column, "1102");

        if (opens)
            Assert.Equal("", Faults());
        else
            Assert.Contains("Episode1: VantorScheme2 never opens", Faults());
    }

    [Theory]
    [InlineData("GetCustomersForAllBusinessesGoal", "84")]
    [InlineData("GetUpgradesForSpecificCurrencyGoal", "7")]
    public void A_goal_that_needs_a_closed_scheme_does_not_open_it(string sheet, string id)
    {
        content.Set("GetCustomersForSpecificBusinessGoal", "1", "rewardId", "202");
        content.Set("EpisodeData", "1", "goalDataSequences/1/goalIds/0", id);
        content.Set(sheet, id, "rewardId", "1102");

        Assert.Contains("Episode1: VantorScheme2 never opens", Faults());
    }

    [Theory]
    [InlineData("playthroughDatas/0/playthroughSeasonPairs/1/seasonDataId", "3")]
    [InlineData("playthroughDatas/1/playthroughSeasonPairs/0/playthrough", "1")] // the first round plays it, having no other
    public void A_season_has_the_cards_of_all_that_are_played_before_it(string column, string value)
    {
        content.Set("VantorContentData", "1", column, value);

        Assert.Equal("", Faults());
    }

    [Theory]
    [InlineData("1", false)]
    [InlineData("30", true)] // of a season that most guests haven't seen
    public void The_fair_s_guests_bring_the_cards_of_the_alley_s_first_seasons(string scheme, bool isClosed)
    {
        content.Set("EpisodeData", "101", "businessSeasonData/4/businessId", scheme);

        Assert.Equal(isClosed, Faults().Contains($"Episode101: VantorScheme{scheme} never opens"));
    }

    [Theory]
    [InlineData("\"contentId\": \"", "\"contentId\": \"VantorContent1\", \"was\": \"", "VantorContent1 is no event")]
    [InlineData("\"contentId\": \"", "\"contentId\": \"No", "is no event")]
    [InlineData("1036800", "twelve days", "settings.json(4): error : ")]
    [InlineData("1036800", "\"12 days\"", "settings.json(4): error : mainMaxIdleTime ")]
    [InlineData("\"daysShownBefore\"", "\"daysBefore\"", "daysShownBefore is missing")]
    [InlineData("\"description\"", "\"about\"", "description is missing")]
    [InlineData("\"prices\"", "\"costs\"", "prices is missing")]
    public void A_broken_setting_is_named(string old, string text, string named)
    {
        content.Replace("settings.json", old, text);

        Assert.Contains(named, Faults());
    }

    [Theory]
    [InlineData("\"drop\": []", "\"drop\": [{ \"places\": 5, \"tiers\": 1 }]", "Rookie: a zone is empty, or leads to no tier")]
    [InlineData("\"lastPlace\": 25", "\"lastPlace\": 10", "each bracket must end behind the one before it")]
    [InlineData("Currency412", "Currency3", "of Currency3 is no prize")]
    [InlineData("Currency412", "Currency999", "of Currency999 is no prize")]
    [InlineData("avatar-owl", "avatar-emu", "There is no picture avatar-emu")]
    [InlineData("\"Gold_I\"", "\"Gold_0\"", "Gold_0 has no name: copy a tiersAssets")]
    [InlineData("secondsToSettle", "seconds", "leaderboards.json(2): error : ")]
    public void A_broken_leaderboard_is_named(string old, string text, string named)
    {
        content.Replace("leaderboards.json", old, text);

        Assert.Contains(named, Faults());
    }

    [Theory]
    [InlineData("revealedSchemeIds=\"VantorScheme1\"", "revealedSchemeIds=\"Scheme1\"", "Scheme1 does not exist")]
    [InlineData("Episode2CorralConditionSet", "Episode22CorralConditionSet", "no season has a set of this name")]
    public void What_opens_never_is_named(string old, string text, string named)
    {
        content.Replace("AssetBundles/_Global/CoreData/Databases/Corral.xml", old, text);

        Assert.Contains(named, Faults());
    }

    [Fact]
    public void A_new_event_needs_prizes_and_what_the_game_finds_by_its_id()
    {
        content.Set("VantorContentData", "1", "vantorEventId", "1"); // makes the alley an event
        content.Set("VantorEventData", "1", "milestoneDatas/*", "");

        var faults = Faults();

        Assert.Contains("there is no VantorContent1/PreShow/VantorContent1_PreShowViewData.xml", faults);
        Assert.Contains("there is nothing in VantorContent1/event", faults);
        Assert.Contains("the text VantorContent1.Currency3.name is missing", faults);
        Assert.Contains("an event needs a milestone", faults);
    }

    [Fact]
    public void An_announcement_that_was_copied_and_still_names_the_old_event_is_named()
    {
        var look = "AssetBundles/VantorContent2/PreShow/VantorContent2_PreShowViewData.xml";
        content.Replace(look, "contentId=\"VantorContent2\"", "contentId=\"VantorContent1\"");

        Assert.Matches(@"PreShowViewData\.xml\(1\): error : contentId: must be VantorContent2", Faults());
    }

    [Fact]
    public void A_product_without_a_picture_of_its_own_is_named()
    {
        content.Replace("AssetBundles/_Global/Store/CrateProducts.xml", "id=\"Product13\"", "id=\"Product19\"");

        Assert.Matches(@"NonPremiumProductData\.csv\(\d+\).*Product13: has no ProductViewData", Faults());
    }

    [Fact]
    public void The_lock_of_an_office_program_is_no_sheet()
    {
        content.Write("sheets/.~lock.RarityData.csv#", "");
        Assert.Equal("", Faults());

        content.Write("sheets/Rarities.csv", "");
        Assert.Contains("Rarities.csv(1): error : no sheet has this name", Faults());
    }

    [Fact]
    public void A_view_that_names_a_record_of_no_sheet_is_named()
    {
        content.Replace("AssetBundles/_Global/Store/ShortfallDialogs.xml", "\"Currency1\"", "\"Currency999\"");

        Assert.Matches(@"ShortfallDialogs\.xml\(\d+\): error : Currency999 does not exist", Faults());
    }

    [Fact]
    public void A_gang_card_joins_its_favourite_scheme_with_a_character_of_its_own()
    {
        content.Set("VantorCurrencyData", "344", "modifierDatas/1/modifiableId", "8");

        var records = content.Run().Records;

        Assert.Equal("VeskCousin", records.GetData<VantorCharacterData>("Character344").assetName);
        Assert.Equal(["3", "4", "323", "344", "406", "408", ""], CharactersOf("VantorScheme8"));
        Assert.Equal(["4", "1", "333", "404", "", "", ""], CharactersOf("VantorScheme11"));

        IEnumerable<string> CharactersOf(string scheme) =>
            records.GetData<VantorSchemeData>(scheme).associatedCharacterIds.Select(id => id.Replace("Character", ""));
    }

    [Fact]
    public void The_texts_of_an_offer_are_found_by_its_id_unless_it_names_others()
    {
        content.Set("PremiumOffers", "101", "nameLocId", "Offer.sale");

        var offer = content.Run().Records.GetData<BaseOfferData>("Product101");

        Assert.Equal(
            ("Offer.sale", "Product101.description", "Product101.badge", "Offer.badge"),
            (offer.nameLocId, offer.descLocId, offer.discountBadgeLineALocId, offer.discountBadgeLineBLocId)
        );
    }

    [Fact]
    public void The_alley_makes_every_offer_that_the_fair_does_not_keep()
    {
        var offers = OffersOf("VantorContent1");
        content.Set("VantorContentData", "2", "offerIds/0", "104");
        content.Set("VantorContentData", "2", "storeCategoryIds/5", "1");

        Assert.Equal("", Faults());
        Assert.Equal(["Product104"], OffersOf("VantorContent2"));
        Assert.Equal(offers.Except(["Product104"]), OffersOf("VantorContent1"));

        string[] OffersOf(string id) => content.Run().Records.GetData<VantorContentData>(id).offerIds;
    }

    [Fact]
    public void A_goal_whose_bundle_is_in_no_file_is_named_and_the_last_good_files_stay()
    {
        content.Build();
        var before = Directory
            .GetFiles(content.Output, "*.bytes", SearchOption.AllDirectories)
            .ToDictionary(file => file, File.ReadAllBytes);
        content.Replace("sheets/BundleReward.csv", "500 beer,703,", "Unsold,799,2,1,Currency,,,,,,,,,,,,\n500 beer,703,");
        content.Set("BuySpecificBusinessGoal", "", "rewardId", "799");

        Assert.Matches(@"BuySpecificBusinessGoal\.csv\(2\).*Reward799 has no place", Faults());
        Assert.NotEmpty(before);
        Assert.All(before, file => Assert.Equal(file.Value, File.ReadAllBytes(file.Key)));
    }

    public void Dispose() => content.Dispose();

    private string Faults()
    {
        var report = content.Build();
        return report.isSuccess ? "" : report.Report().ToString();
    }
}
