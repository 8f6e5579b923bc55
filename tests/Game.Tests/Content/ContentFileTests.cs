/*
 * Checks the content files by writing records, loading them into a fresh DataManager and
 * comparing. SmallContent supplies a whole set of records, and its Save gives four files. Other
 * tests build a single file by hand with FlatBufferBuilder, to feed the loader rows that are
 * refused, of unknown kind or incomplete. A DataManager gets Load(null) before anything is loaded
 * into it. The last tests look at what the writer refuses, reports or collects.
 */
using Google.FlatBuffers;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ContentFileTests : IDisposable
{
    private readonly SmallContent content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Files_hold_all_that_their_records_name()
    {
        var loaded = LoadAll(content.Save());

        Assert.Equal("First cash", loaded.GetData<VantorCollectCurrencyGoalData>("Goal1").dataName);
        Assert.Equal([OfferTrigger.EventStart, OfferTrigger.HomeScreen], loaded.GetData<NonPremiumOfferData>("Offer1").triggers);
        Assert.Equal("Frame1.text", loaded.GetData<VantorFrameData>("Frame1").speechBubbleData.GetTextLocId());
        Assert.IsType<GoalClaimedPlotpointSequenceData>(loaded.GetData<VantorPlotpointSequenceData>("Episode1Seq001"));
        // Goes through all records that were written, so a kind that the writer or the loader
        // forgets fails here with its id.
        Assert.All(content.Records.GetAllData<IStaticData>(), record =>
            Assert.True(loaded.HasData<IStaticData>(record.id), record.id)
        );
    }

    [Fact]
    public void Files_written_from_loaded_records_are_the_same_byte_by_byte()
    {
        var first = content.Save();
        using var again = new SmallContent();
        again.Records.Load(null);
        // The files are loaded into a second set of records by their number, from 0 upwards. Equal
        // bytes afterwards show that loading loses nothing the writer uses and that the order of
        // the rows is stable.
        for (var file = 0; file < first.Length; file++)
            SmallContent.Load(new(again.Records), file, first[file]);

        Assert.Equal(first, again.Save());
    }

    [Fact]
    public void A_season_without_a_story_has_an_empty_file()
    {
        content.Records.RemoveAllData<PlotpointSequenceControllerData>();

        // Only the fourth file, number 3, is loaded, and without a sequence controller it must
        // bring no records at all.
        Assert.Empty(LoadAll(content.Save()[3..]).GetAllData<IStaticData>());
    }

    [Fact]
    public void A_row_that_its_record_refuses_is_left_out_and_its_neighbours_load()
    {
        var builder = new FlatBufferBuilder(1);
        // Goal2 has the amount 0, which its record refuses. The loader has to go on with Goal3
        // instead of giving up the file.
        var records = LoadGoals(builder, [Goal("Goal1", 5), Goal("Goal2", 0), Goal("Goal3", 5)]);

        Assert.Equal(["Goal1", "Goal3"], records.GetAllData<IGoalData>().Select(goal => goal.id));

        // The id is created as an argument, before the table is begun, because FlatBuffers allows
        // no string to be built inside an open table.
        Offset<CollectCurrencyGoalDataBuffer> Goal(string id, double amount) =>
            CollectCurrencyGoalDataBuffer.CreateCollectCurrencyGoalDataBuffer(builder, builder.CreateString(id), default, amount);
    }

    [Fact]
    public void Rows_may_share_a_text()
    {
        var builder = new FlatBufferBuilder(1);
        var name = new string('x', 1000);
        // CreateSharedString stores the long name once and lets all 50 rows point to it. The names
        // read back add up to 50,000 characters, far more than the file holds, and that must not
        // count as damage.
        var goals = Enumerable
            .Range(0, 50)
            .Select(number =>
                CollectCurrencyGoalDataBuffer.CreateCollectCurrencyGoalDataBuffer(
                    builder,
                    builder.CreateString($"Goal{number}"),
                    amount: 5,
                    dataNameOffset: builder.CreateSharedString(name)
                )
            );

        // The query is lazy; spreading it here builds the 50 tables before LoadGoals begins the
        // vector that refers to them.
        var records = LoadGoals(builder, [.. goals]);

        Assert.Equal(50, records.GetAllData<VantorCollectCurrencyGoalData>().Count(goal => goal.dataName == name));
    }

    [Fact]
    public void A_content_without_its_exchange_rates_is_refused()
    {
        var builder = new FlatBufferBuilder(1);
        var prices = BusinessRequirementIncrementDataBuffer.CreateBusinessRequirementIncrementDataBuffer(builder);
        // The main record has its price increments but no exchange rates. The two video ad records
        // are added below, so the missing rates are what the refusal names.
        var main = VantorContentDataBuffer.CreateVantorContentDataBuffer(
            builder,
            builder.CreateString("VantorContent1"),
            requirementIncrementsOffset: prices
        );
        var multiplier = VideoAdMultiplierDataBuffer.CreateVideoAdMultiplierDataBuffer(builder, builder.CreateString("Ad1"));
        var money = VideoAdForCurrencyDataBuffer.CreateVideoAdForCurrencyDataBuffer(builder, builder.CreateString("Ad2"));
        builder.Finish(
            ContentDataCollectionBuffer
                .CreateContentDataCollectionBuffer(
                    builder,
                    main,
                    videoAdMultiplierDataOffset: multiplier,
                    videoAdForCurrencyDataOffset: money
                )
                .Value
        );

        var records = new DataManager();
        records.Load(null);
        var refusal = Assert.Throws<ContentFileException>(() =>
            new FlatBufferContentManager(records).LoadContentData(builder.SizedByteArray())
        );

        Assert.Equal("VantorContentData VantorContent1 lacks its ContentExchangeRateData", refusal.Message);
        // A refused file must leave nothing behind, not even the records that could be read.
        Assert.Empty(records.GetAllData<IStaticData>());
    }

    [Fact]
    public void Scenes_of_an_unknown_kind_are_skipped()
    {
        var builder = new FlatBufferBuilder(1);
        var known = ManualTriggerPlotpointSequenceDataBuffer.CreateManualTriggerPlotpointSequenceDataBuffer(
            builder,
            builder.CreateString("Scene1")
        );
        // The three wrappers point to the same table and differ in their kind alone: none, the
        // undefined 200 and the right one. Just the last may become a record, and the first two
        // must not stop the loading.
        var scenes = EpisodePlotpointDataCollectionBuffer.CreateSequencesVector(
            builder,
            [
                Scene(PlotpointSequenceDataBuffer.NONE),
                Scene((PlotpointSequenceDataBuffer)200),
                Scene(PlotpointSequenceDataBuffer.ManualTriggerPlotpointSequenceDataBuffer),
            ]
        );
        builder.Finish(
            EpisodePlotpointDataCollectionBuffer
                .CreateEpisodePlotpointDataCollectionBuffer(builder, sequencesOffset: scenes)
                .Value
        );

        var records = new DataManager();
        records.Load(null);
        new FlatBufferContentManager(records).LoadPlotpointData(builder.SizedByteArray());

        Assert.Equal("Scene1", Assert.Single(records.GetAllData<VantorPlotpointSequenceData>()).id);

        Offset<PlotpointSequenceDataWrapperBuffer> Scene(PlotpointSequenceDataBuffer kind) =>
            PlotpointSequenceDataWrapperBuffer.CreatePlotpointSequenceDataWrapperBuffer(builder, kind, known.Value);
    }

    [Fact]
    public void Indices_that_the_file_has_no_room_for_are_refused()
    {
        content.Records.AddData<VantorPlotpointSequenceData>(
            "Far",
            new NumGoalsClaimedPlotpointSequenceData { id = "Far", numGoals = 300 }
        );
        // The episode's controller names the new sequence, so saving comes to its number 300. That
        // doesn't fit the file's field, and the error has to say so with the number rather than
        // store a cut one.
        content.Records.GetData<PlotpointSequenceControllerData>("Episode1Controller").sequenceIds = ["Far"];

        Assert.Contains("300", Assert.Throws<ContentFileException>(content.Save).Message);
    }

    [Fact]
    public void A_card_that_nobody_can_get_is_named()
    {
        using var stage = new Stage();
        var log = new List<string>();
        // Listens before Save is called, since the unreachable card is reported in the log and
        // doesn't stop the saving.
        stage.Logged += entry => log.Add(entry.Text);
        content.Records.AddData("Currency102", new VantorCurrencyData { id = "Currency102", rarityId = "Rarity5" });

        content.Save();

        Assert.Equal(["Currencies references but not included Currency102"], log);
    }

    [Fact]
    public void A_condition_without_a_place_in_the_file_is_refused()
    {
        // The offer names a condition whose type, declared at the end of this class, has no
        // counterpart in the file format. The writer must throw instead of leaving the condition
        // out.
        content.Records.GetData<NonPremiumOfferData>("Offer1").conditionIds = ["FullMoon"];
        content.Records.AddData("FullMoon", new FullMoonConditionData { id = "FullMoon" });

        Assert.Equal(
            "Unable to determine type of offer condition data.",
            Assert.Throws<ContentFileException>(content.Save).Message
        );
    }

    [Fact]
    public void A_crate_is_written_with_all_that_may_lie_in_it()
    {
        var builder = new FlatBufferBuilder(64);
        var crates = new List<Offset<TimerGachaRewardDataBuffer>>();
        var cards = new List<Offset<RarityCurrencyRewardDataBuffer>>();
        var money = new List<Offset<VantorCurrencyRewardDataBuffer>>();
        var named = new HashSet<string>();

        var manager = new FlatBufferContentManager(content.Records);
        // The call appends to the lists it is given, one for each kind of reward; kinds not
        // examined here get a throwaway list. Starting from Crate1 it finds the timer crate
        // itself, a reward by rarity and a reward of money.
        manager.AddReward("Crate1", builder, [], [], [], crates, [], cards, money, [], named);

        Assert.Equal((1, 1, 1), (crates.Count, cards.Count, money.Count));
        // The set collects the currencies named by id, so the reward by rarity adds none and
        // Currency1 stands alone.
        Assert.Equal(["Currency1"], named);
    }

    private static DataManager LoadGoals(FlatBufferBuilder builder, Offset<CollectCurrencyGoalDataBuffer>[] rows)
    {
        var goals = EpisodeDataCollectionBuffer.CreateCollectCurrencyGoalDatasVector(builder, rows);
        var episode = EpisodeDataBuffer.CreateEpisodeDataBuffer(builder, builder.CreateString("Episode1"));
        var fire = AscensionRewardDataBuffer.CreateAscensionRewardDataBuffer(builder, builder.CreateString("Fire1"));
        // The vector and the two tables above are finished first: FlatBuffers can't build one
        // table while another is open, so the collection takes just their offsets.
        EpisodeDataCollectionBuffer.StartEpisodeDataCollectionBuffer(builder);
        EpisodeDataCollectionBuffer.AddEpisodeData(builder, episode);
        EpisodeDataCollectionBuffer.AddCollectCurrencyGoalDatas(builder, goals);
        EpisodeDataCollectionBuffer.AddAscensionRewardData(builder, fire);
        builder.Finish(EpisodeDataCollectionBuffer.EndEpisodeDataCollectionBuffer(builder).Value);

        var records = new DataManager();
        records.Load(null);
        new FlatBufferContentManager(records).LoadEpisodeData(builder.SizedByteArray());
        return records;
    }

    /// <summary>Loads the last of the four files, as many as are given.</summary>
    private static DataManager LoadAll(byte[][] files)
    {
        var records = new DataManager();
        records.Load(null);
        // The files are matched to the end of the four: a single one gets number 4 - 1 + 0 = 3,
        // and a full set gets 0 to 3.
        for (var file = 0; file < files.Length; file++)
            SmallContent.Load(new(records), 4 - files.Length + file, files[file]);
        return records;
    }

    private sealed class FullMoonConditionData : OfferConditionData
    {
        /// <summary>
        /// Writing needs the type of the condition and not its behaviour; if the writer called
        /// this, the test would fail with another exception.
        /// </summary>
        public override IOfferCondition CreateOfferCondition(VantorContent content) => throw new NotSupportedException();
    }
}
