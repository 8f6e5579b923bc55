/*
 * Builds a small, complete set of game records in memory and writes it as content files to a
 * temporary folder, which lives until Dispose. The constructor adds the records, partly through
 * the Add methods for goals, picnic, store and offers, and saves them only when all are there.
 * Records refer to each other by id strings that the compiler doesn't check, so renaming one means
 * searching for its id throughout. Fixed amounts make payments easy to count, while ranges up to
 * 1,000,000 make it unlikely that two draws agree by chance.
 */
namespace Vantor.Server.Tests;

/// <summary>
/// Content files of a main game and an event: a season with one scheme and 100 cash to begin with, two goals, a few currencies
/// and crates. The event's free crate brings a card that raises the bonus on it from 5 beer to 15.
/// </summary>
internal sealed class TestContent : IDisposable
{
    /// <param name="secondsOfCycle">of the scheme</param>
    public TestContent(float secondsOfCycle = 2)
    {
        var records = new DataManager();
        records.Load(null);
        Add(records, new VantorSimpleCurrencyData { id = "Currency1" });
        // Not being content specific, the beer is one amount shared by both contents, while
        // Currency1 is counted for each.
        Add(records, new VantorSimpleCurrencyData { id = "Currency2", isContentSpecific = false });
        // These three share Rarity1, so they are what the reward "Card" can draw; Currency302 has
        // Rarity2 and stays out of it. Each doubles the payout of the scheme.
        foreach (
            var (id, type) in new[]
            {
                ("Currency101", VantorCurrencyType.Scheme),
                ("Currency102", VantorCurrencyType.Scheme), // which nobody has at first
                ("Currency301", VantorCurrencyType.Gang),
            }
        )
            Add(
                records,
                new VantorCurrencyData
                {
                    id = id,
                    rarityId = "Rarity1",
                    isActive = true,
                    currencyType = type,
                    modifierDatas = [Helps("VantorScheme1")],
                }
            );
        Add(records, new VantorSchemeData { id = "VantorScheme1", associatedCurrencyIds = ["Currency101"] });
        Add(records, new VantorCurrencyRewardData("Beer", "Currency2", 3, 5, ""));
        Add(records, new TypeRarityCurrencyRewardData("Card", "", "Rarity1", 1, 1, VantorCurrencyType.All));
        // One slot with two choices: the crate brings either beer or a card. Its timer is 0, while
        // that of Lunch is four hours.
        Add(
            records,
            new TimerGachaRewardData("Crate", "", [new([new("Beer", 1, false), new("Card", 1, true)])], false, [], [], 0)
        );
        Add(records, new TimerGachaRewardData("Lunch", "", [new([new("Beer", 1, false)])], false, [], [], 4 * 3600));
        // Reached with 2 customers, that is, the purchase and one more, and worth exactly 5 cards.
        Add(records, new VantorBreakpointData("At2", 2, "Card5"));
        Add(records, new VantorCurrencyRewardData("Card5", "Currency301", 5, 5, ""));
        Add(records, new VantorBreakpointSequenceData("Breakpoints", ["At2"]));
        Add(records, new VantorAscensionRewardData("Fire", "", false, [], [new(0, ["Ashes"])]));
        // The wide range lets a test tell one draw from another; a narrow one would often give
        // equal amounts.
        Add(records, new VantorCurrencyRewardData("Ashes", "Currency301", 1, 1_000_000, ""));
        Add(records, Balance("Balance", secondsOfCycle));
        AddGoals(records);
        AddPicnic(records);
        AddStore(records);
        AddOffers(records);
        var scheme = new BusinessSeasonData
        {
            businessId = "VantorScheme1",
            businessBalanceId = "Balance",
            breakpointSequenceId = "Breakpoints",
        };
        // The season begins with 100 of Currency1 and has a single list of goals, taken in this
        // order, so its progress is kept under goal index 0. "Fire" is the ascension reward, which
        // pays the Ashes.
        Add(
            records,
            new EpisodeData(
                "Episode1",
                100,
                "Currency1",
                [scheme],
                [new(["Goal1", "Goal2", "Goal3", "Goal4"])],
                1,
                "Fire",
                "",
                "",
                "",
                []
            )
        );
        ModifierData twice = new(true, "", Economy.CATEGORY_BUSINESS_PAYOUT, ModifierType.Multiplicative, [2]);
        // Four hours and 24 hours, in seconds; the modifier doubles the payouts.
        Add(records, new VideoAdMultiplierData("Multiplier", "", 4 * 3600, 24 * 3600, [twice]));
        // "Ad" has equal bounds, so its wait is exactly two hours and tests can count gifts.
        // "RandomAd" draws between 2 and 20 hours, which shows whether the wait is left to chance.
        foreach (var (id, longestWait) in new[] { ("Ad", 7200), ("RandomAd", 72_000) })
            Add(
                records,
                new VideoAdForCurrencyData
                {
                    id = id,
                    rewardId = "Card5",
                    minDuration = 7200,
                    maxDuration = longestWait,
                }
            );
        foreach (var id in new[] { "VantorContent1", "VantorContent2" })
            Add(records, Content(id));

        // Saving comes after the last Add, since a record added later would be missing from the
        // files. Both contents use Episode1, so it is saved once.
        var files = new FlatBufferContentManager(records);
        files.SaveGlobalData(Folder);
        foreach (var id in new[] { "VantorContent1", "VantorContent2" })
            files.SaveContentData(id, Folder);
        files.SaveEpisodeData("Episode1", Folder);

        // CreateDirectory makes all the missing levels of the path; the one small file stands for
        // the asset bundles of Android.
        var bundles = Directory.CreateDirectory(Path.Combine(Folder, "AssetBundles/Android/Remote/global")).FullName;
        File.WriteAllText(Path.Combine(bundles, "art"), "art");
    }

    /// <summary>
    /// The initializer runs before the constructor's body, so the folder exists when AddStore and
    /// the save calls write to it. Its name is unique, and instances side by side don't disturb
    /// each other.
    /// </summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("content-").FullName;

    /// <summary>
    /// True deletes the contents as well; without it Delete throws, because the folder isn't empty.
    /// </summary>
    public void Dispose() => Directory.Delete(Folder, true);

    /// <summary>
    /// The goals need 3, 10, 11 and 12 customers in all, so a test can stop between any two: with
    /// 11, the first three are met and Goal4 is not.
    /// </summary>
    private static void AddGoals(DataManager records)
    {
        // Least and most are equal, so this pays exactly 7, and a second payment would show as 14.
        Add(records, new VantorCurrencyRewardData("Beer7", "Currency2", 7, 7, ""));
        Add(records, new VantorCurrencyRewardData("Fortune", "Currency2", 1, 1_000_000, ""));
        // Holds only the Fortune, so Goal2 draws it by way of a crate and Goal3 draws it directly.
        Add(records, new VantorGachaRewardData("Chest", "", [new([new("Fortune", 1, false)])], false, [], []));
        GachaSlot beerOrCard = new([new("Beer", 1, false), new("Card", 2, false)]);
        // Five times the same slot, so one sack makes five separate choices between beer and a
        // card.
        Add(records, new VantorGachaRewardData("Sack", "", [.. Enumerable.Repeat(beerOrCard, 5)], false, [], []));
        Add(records, new VantorGetTotalCustomersGoalData("Goal1", "", "Beer7", 3, []));
        Add(records, new VantorGetTotalCustomersGoalData("Goal2", "", "Chest", 10, []));
        Add(records, new VantorGetTotalCustomersGoalData("Goal3", "", "Fortune", 11, []));
        Add(records, new VantorGetTotalCustomersGoalData("Goal4", "", "Sack", 12, []));
        // Page0 pays the fixed amount, for counting, and Page1 the random one, for tests of luck.
        Add(records, new SocialRewardData { id = "Page0", rewardId = "Beer7" });
        Add(records, new SocialRewardData { id = "Page1", rewardId = "Fortune" });
    }

    /// <summary>
    /// Not static like the other Add methods, because it also writes the settings into Folder.
    /// </summary>
    private void AddStore(DataManager records)
    {
        Add(
            records,
            new PremiumProductData
            {
                id = "Keg",
                isActive = true,
                rewardId = "Beer7",
                platformProductIds = [new(StorePlatform.Android, "keg")],
            }
        );
        Add(
            records,
            new PremiumProductData
            {
                id = "Hamper",
                isActive = true,
                rewardId = "HamperCrate",
                platformProductIds = [new(StorePlatform.Android, "hamper")],
            }
        );
        Add(
            records,
            new PremiumProductData
            {
                id = "Riddle",
                isActive = true,
                rewardId = "Card", // no message can bring "any card"
                platformProductIds = [new(StorePlatform.Android, "riddle")],
            }
        );
        // Two slots with one choice each, so the hamper brings both: exactly 7 beer and one card
        // drawn from Rarity1.
        Add(
            records,
            new VantorGachaRewardData(
                "HamperCrate",
                "",
                [new([new("Beer7", 1, false)]), new([new("Card", 1, true)])],
                false,
                [],
                []
            )
        );
        // Its reward is the same timed crate that VantorContent1 names as its own, with a timer of
        // four hours.
        Add(
            records,
            new NonPremiumProductData
            {
                id = "FreeLunch",
                isActive = true,
                rewardId = "Lunch",
                productType = ProductType.Free,
                currencyId = "Currency2",
            }
        );
        // The price climbs from 2 beer to 8, so two purchases in a row cost 10; the reset comes
        // after 3600 seconds.
        Add(
            records,
            new IncrementingProductData
            {
                id = "Rising",
                isActive = true,
                rewardId = "Card5",
                productType = ProductType.NonPremium,
                currencyId = "Currency2",
                costs = [2, 8],
                secondsPerReset = 3600,
            }
        );
        // Has an id and nothing else, and isn't on the shelf below, though both contents list it
        // beside Rising. Code that walks that list meets a product without reward or costs.
        Add(records, new IncrementingProductData { id = "NeverBought" });
        Add(
            records,
            new StoreCategoryData
            {
                id = "Shelf",
                isActive = true,
                productIds = ["Keg", "Hamper", "Riddle", "FreeLunch", "Rising"],
            }
        );
        // The prices go by the store's ids, such as "keg", not by record ids such as "Keg";
        // "bargain" belongs to Product9 in AddOffers. An id changed there has to be changed here
        // too.
        File.WriteAllText(
            Path.Combine(Folder, "settings.json"),
            """{ "pocketMoney": { "atFirst": 5, "eachDay": 2 }, "prices": { "keg": 3, "hamper": 5, "bargain": 1, "riddle": 1 } }"""
        );
    }

    /// <summary>Five cards for one beer, for an hour after the first goal.</summary>
    private static void AddOffers(DataManager records)
    {
        Add(records, new BundleRewardData([new("301", "Currency", 5)], "Bundle", "", null));
        // Met from the first completed goal on: the number of goals has to be greater than or
        // equal to 1.
        Add(
            records,
            new NumGoalsCompleteConditionData
            {
                id = "FirstGoal",
                comparisonType = ComparisonType.gteq,
                comparisonValue = 1,
            }
        );
        // Sold for money through the platform's store, so it has a product id in place of a cost
        // in beer, and it doesn't name the condition.
        Add(
            records,
            new PremiumOfferData
            {
                id = "Product9",
                isActive = true,
                rewardId = "Bundle",
                platformProductIds = [new(StorePlatform.Android, "bargain")],
                maxActivations = 1,
                purchaseLimit = 1,
            }
        );
        // The two offers differ only in maxActivations, so a difference between them in a test
        // comes from that. The purchase limit is 1 for both.
        foreach (var (id, maxActivations) in new[] { ("Once", 1), ("Often", -1) })
            Add(
                records,
                new NonPremiumOfferData
                {
                    id = id,
                    isActive = true,
                    rewardId = "Bundle",
                    productType = ProductType.NonPremium,
                    currencyId = "Currency2",
                    cost = 1,
                    conditionIds = ["FirstGoal"],
                    duration = 3600,
                    maxActivations = maxActivations,
                    purchaseLimit = 1,
                }
            );
    }

    private static void AddPicnic(DataManager records)
    {
        // Adds 10 to the beer power, exactly the second threshold of "Bonus" below: at power 0 the
        // bonus is 5, at 10 it is 15. Lowering this number would leave the bonus at 5.
        ModifierData power = new(true, "", VantorEconomy.CATEGORY_BEER_POWER, ModifierType.Additive, [10]);
        Add(
            records,
            new VantorCurrencyData
            {
                id = "Currency302",
                rarityId = "Rarity2",
                isActive = true,
                modifierDatas = [power],
            }
        );
        Add(records, new VantorCurrencyRewardData("Brewer", "Currency302", 1, 1, ""));
        Add(records, new CurrencyBonusData("Bonus", "", "Currency2", [new(0, 5), new(10, 15)], "", true));
        // One slot each for the Fortune and the Brewer, so a picnic brings both a random amount of
        // beer and the card that raises the bonus.
        Add(
            records,
            new TimerGachaRewardData(
                "Picnic",
                "",
                [new([new("Fortune", 1, false)]), new([new("Brewer", 1, true)])],
                false,
                [],
                [],
                3600
            )
        );
    }

    /// <summary>
    /// The contents differ only in the free crate, the bonus and the video gift: VantorContent1 has
    /// Lunch, no bonus and the fixed wait, the other has Picnic, "Bonus" and the random wait. With
    /// one episode in the loop, each new season is Episode1 again. Both start with 20 beer and one
    /// Currency101.
    /// </summary>
    private static VantorContentData Content(string id) =>
        new(
            id,
            [new([new(0, "Episode1")])],
            SeasonPlaythroughStyle.LoopingSequential,
            [new("Currency2", 20), new("Currency101", 1)],
            new(),
            "",
            id == "VantorContent1" ? "Lunch" : "Picnic",
            "Crate",
            "Multiplier",
            id == "VantorContent1" ? [] : ["Bonus"],
            ["Rising", "NeverBought"],
            new(),
            "",
            ["Shelf"],
            ["Once", "Often", "Product9"],
            0,
            "",
            id == "VantorContent1" ? "Ad" : "RandomAd",
            []
        );

    /// <summary>
    /// The speed is given in seconds per cycle, as the constructor passes it on. RuleTests relies
    /// on the costs: 10 to buy, and a customer comes to 2 cash there, the 60th as well as the
    /// first. Changing the costs or the ramping moves its expected 88 and 970.
    /// </summary>
    private static VantorBusinessBalanceData Balance(string id, float speed) =>
        new()
        {
            id = id,
            costToBuy = 10,
            buyCurrencyId = "Currency1",
            costToAutomate = 20,
            automateCurrencyId = "Currency1",
            basePayout = 4,
            payoutCurrencyId = "Currency1",
            baseProgressionCost = 1,
            progressionCurrencyId = "Currency1",
            rampingCoefficient = 1,
            baseSpeed = speed,
        };

    /// <summary>
    /// Doubles the payout of the named scheme only, unlike the modifier of the video multiplier,
    /// which names none.
    /// </summary>
    private static ModifierData Helps(string schemeId) =>
        new(false, schemeId, Economy.CATEGORY_BUSINESS_PAYOUT, ModifierType.Multiplicative, [2]);

    /// <summary>
    /// T is inferred as the argument's own class, so AddData receives the record as that type and
    /// not as a bare IStaticData. The key is taken from the record, so the two can't differ.
    /// </summary>
    private static void Add<T>(DataManager records, T record)
        where T : IStaticData => records.AddData(record.id, record);
}
