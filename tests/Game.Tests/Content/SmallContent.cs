/*
 * Builds a minimal set of linked static records in a DataManager, writes them through
 * FlatBufferContentManager into a temporary folder and hands back the raw bytes. The constructor
 * fills Records, so Save can be called right after construction; it writes four files and reads
 * them back in a fixed order. Load follows the same order by index, so a caller can feed one file
 * at a time to another manager. Records refer to each other by string id across the Add methods,
 * so an id renamed in one place has to be renamed wherever it is used. Dispose removes the folder
 * and what was saved in it.
 */
using Tessaro.Services.Plotpoints;

namespace Vantor.Tests;

/// <summary>A content of one season with one scheme, one goal and one scene, as records and as files.</summary>
internal sealed class SmallContent : IDisposable
{
    public SmallContent()
    {
        // Load comes before the first Add, so the small set is laid on top of whatever state Load
        // leaves behind.
        Records.Load(null);
        AddGlobalRecords();
        AddContentRecords();
        AddSeasonRecords();
        AddStoryRecords();
    }

    public DataManager Records { get; } = new();

    /// <summary>
    /// The folder gets a unique name after the prefix, so tests that run side by side don't
    /// overwrite each other's files. It is created together with the object, even if Save is never
    /// called.
    /// </summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("content-").FullName;

    /// <summary>The bytes of the four files: global, content, episode, plotpoints.</summary>
    public byte[][] Save()
    {
        // A new manager is made over Records at each call, so records a test adds between
        // construction and Save are there to be written.
        var manager = new FlatBufferContentManager(Records);
        manager.SaveGlobalData(Folder);
        // The ids passed here have to match records added by the constructor. The file names read
        // below carry the same ids in lower case, VantorContent1 becoming content_vantorcontent1,
        // which matters on a case-sensitive file system.
        manager.SaveContentData("VantorContent1", Folder);
        manager.SaveEpisodeData("Episode1", Folder);
        manager.SavePlotpointData("Episode1", Folder);
        // The positions in this array are the numbers Load takes: 0 global, 1 content, 2 episode,
        // 3 plotpoints. A file that wasn't written makes ReadAllBytes throw, so a failed save
        // shows up here.
        return
        [
            Read("global.bytes"),
            Read("contents/content_vantorcontent1.bytes"),
            Read("episodes/episode_episode1.bytes"),
            Read("plotpoints/plotpoints_episode1.bytes"),
        ];
    }

    /// <summary>Loads one of the four files, by its number.</summary>
    public static void Load(FlatBufferContentManager manager, int file, byte[] bytes)
    {
        // Only 0, 1 and 2 are compared; every other number goes to the plotpoint loader, so the
        // caller has to stay within 0 to 3.
        if (file == 0)
            manager.LoadGlobalData(bytes);
        else if (file == 1)
            manager.LoadContentData(bytes);
        else if (file == 2)
            manager.LoadEpisodeData(bytes);
        else
            manager.LoadPlotpointData(bytes);
    }

    /// <summary>
    /// The delete has to be recursive because the saved files lie partly in the subfolders
    /// contents, episodes and plotpoints, and a folder that isn't empty can't be deleted otherwise.
    /// </summary>
    public void Dispose() => Directory.Delete(Folder, recursive: true);

    private byte[] Read(string file) => File.ReadAllBytes(Path.Combine(Folder, file));

    /// <summary>
    /// The record is filed under its own id, so key and id can't drift apart. T is inferred as the
    /// declared type of the argument unless the caller names it.
    /// </summary>
    private void Add<T>(T record)
        where T : IStaticData => Records.AddData(record.id, record);

    /// <summary>
    /// Each record refers only to ones added above it: the currency to the rarity, the reward to
    /// the currency, the social link and the product to the reward, the category to the product.
    /// Reward1 and Currency1 are used by the content and season records as well.
    /// </summary>
    private void AddGlobalRecords()
    {
        Add(new VantorRarityData("Rarity1", "Common", "Common"));
        Add(
            new VantorCharacterData
            {
                id = "Character1",
                isActive = true,
                dataName = "Wendel",
                assetName = "Wendel",
            }
        );
        Add(
            new VantorSimpleCurrencyData
            {
                id = "Currency1",
                rarityId = "Rarity1",
                isActive = true,
                dataName = "Cash",
            }
        );
        Add(new VantorCurrencyRewardData("Reward1", "Currency1", 5, 10, "A little cash"));
        Add(
            new SocialRewardData
            {
                id = "Social1",
                rewardId = "Reward1",
                url = "https://example.org/alley",
            }
        );
        Add(
            new PremiumProductData
            {
                id = "Product1",
                isActive = true,
                rewardId = "Reward1",
                platformProductIds = [new(StorePlatform.Android, "cash")],
            }
        );
        Add(
            new StoreCategoryData
            {
                id = "Category1",
                isActive = true,
                productIds = ["Product1"],
            }
        );
    }

    private void AddContentRecords()
    {
        Add(
            new VideoAdMultiplierData
            {
                id = "Ad1",
                duration = 1800,
                maxDuration = 3600,
                modifierDatas = [new(true, "", "CATEGORY_BUSINESS_PAYOUT", ModifierType.Multiplicative, [2])],
            }
        );
        Add(
            new VideoAdForCurrencyData
            {
                id = "Ad2",
                rewardId = "Reward1",
                minDuration = 60,
                maxDuration = 600,
            }
        );
        Add(new VantorRarityCurrencyRewardData("Reward2", "Rarity1", 1, 1, "A common card"));
        // The crate draws from Reward1 of the global records and from Reward2 just above, and the
        // content record below names it by its id.
        Add(
            new TimerGachaRewardData(
                "Crate1",
                "Free crate",
                [new([new("Reward1", 3, true), new("Reward2", 1, false)])],
                false,
                [],
                ["Currency1"],
                14400
            )
        );
        // The scheme and Currency101 refer to each other: this list names the card, and the card's
        // modifier names VantorScheme1. One of them is therefore added while the other is still
        // missing.
        Add(
            new VantorSchemeData
            {
                id = "VantorScheme1",
                associatedCharacterIds = ["Character1"],
                associatedCurrencyIds = ["Currency101"],
            }
        );
        // The upgrade asks for a copy of the card itself as well as 10 of Currency1, so this
        // record also refers to its own id.
        Add(
            new VantorCurrencyData
            {
                id = "Currency101",
                rarityId = "Rarity1",
                isActive = true,
                analyticCurrencyType = AnalyticCurrencyType.Cards,
                upgradeLevelDatas = [new([new("Currency101", 1), new("Currency1", 10)])],
                modifierDatas = [new(false, "VantorScheme1", "CATEGORY_BUSINESS_PAYOUT", ModifierType.Multiplicative, [1, 1.5])],
            }
        );
        Add(
            new NumGoalsCompleteConditionData
            {
                id = "Condition1",
                comparisonType = ComparisonType.gteq,
                comparisonValue = 1,
            }
        );
        Add(
            new NonPremiumOfferData
            {
                id = "Offer1",
                isActive = true,
                rewardId = "Reward2",
                currencyId = "Currency1",
                cost = 20,
                triggers = [OfferTrigger.EventStart, OfferTrigger.HomeScreen],
                conditionIds = ["Condition1"],
                displays = [OfferDisplay.HomeScreen],
            }
        );
        // Ties the content together by id: season, currency, crate, offer and both ads. Episode1
        // is added only by the next method, so the reference resolves once the constructor has
        // finished. The arguments are positional strings, so swapping Ad1 and Ad2, which are
        // records of different types, would still compile.
        Add(
            new VantorContentData(
                "VantorContent1",
                [new([new(0, "Episode1")])],
                SeasonPlaythroughStyle.LoopingSequential,
                [new("Currency1", 10)],
                new(),
                "The alley",
                "Crate1",
                "",
                "Ad1",
                [],
                [],
                new(),
                "",
                [],
                ["Offer1"],
                3600,
                "Currency1",
                "Ad2",
                []
            )
        );
    }

    /// <summary>
    /// The parts come first and the season that names them last. Breakpoint1 is reached through
    /// Breakpoints1, and only the sequence is named by the season.
    /// </summary>
    private void AddSeasonRecords()
    {
        Add(
            new VantorBusinessBalanceData
            {
                id = "Balance1",
                basePayout = 1,
                payoutCurrencyId = "Currency1",
                baseSpeed = 2,
                rampingCoefficient = 1.1,
            }
        );
        Add(new VantorBreakpointData("Breakpoint1", 10, "Reward1"));
        Add(new VantorBreakpointSequenceData("Breakpoints1", ["Breakpoint1"]));
        Add(new VantorAscensionRewardData("Fire1", "First fire", true, ["Currency101"], [new(0, ["Reward1", "Reward2"])]));
        Add(new VantorCollectCurrencyGoalData("Goal1", "First cash", "Reward1", "Currency1", 99.5, [0, 1]));
        Add(
            new EpisodeData(
                "Episode1",
                5,
                "Currency1",
                [
                    new()
                    {
                        // Joins the scheme from the content records with the balance and
                        // breakpoints that apply to it in this season.
                        businessId = "VantorScheme1",
                        businessBalanceId = "Balance1",
                        breakpointSequenceId = "Breakpoints1",
                    },
                ],
                [new(["Goal1"])],
                1,
                "Fire1",
                "The first season",
                "",
                "",
                [new("Currency101", 1)]
            )
        );
    }

    private void AddStoryRecords()
    {
        // No record here refers to this id. Its tie to the season is the name, Episode1 followed
        // by Controller, so the two should be kept in step. From here the chain runs on to the
        // sequence, its frame and the character in the frame.
        Add(new PlotpointSequenceControllerData { id = "Episode1Controller", sequenceIds = ["Episode1Seq001"] });
        // T is named because inference would pick the derived type; this way AddData receives the
        // record as the base sequence type.
        Add<VantorPlotpointSequenceData>(
            new GoalClaimedPlotpointSequenceData
            {
                id = "Episode1Seq001",
                goalIndex = 1,
                frameDataIds = ["Frame1"],
            }
        );
        Add(
            new VantorFrameData(
                "Frame1",
                "scene-bottle-returns",
                false,
                [new("guid", "path")],
                new(true, 1, 0, false, 0, false),
                [new("Character1", new ActorRenderSettings(1, 2, true, false, "stand", "Happy", "", ""))]
            )
        );
    }
}
