/*
 * Defines which slot of a file's root table holds which type of record, for each kind of content
 * file, and reads and writes files by that definition. The slot number fixes the place in the
 * bytes, so it must be unique within a format and the same for writer and reader. The position in
 * the list is separate from it: Read files records in list order, and ContentFileDraft searches
 * the sections in that order, while Write goes by slot number.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// The four kinds of content file. The order matters: of two records with the same id, the first one filed stays.
/// </summary>
internal static class ContentFileFormats
{
    /// <summary>
    /// Slot 8 stands before 7, and 12 comes last, so purchased crates are filed ahead of other
    /// crates and incrementing products after everything else. No section is required, so even an
    /// empty global file can be written and read.
    /// </summary>
    public static readonly ContentFileFormat Global = new(
        Many(0, new VantorRarityFlatBufferDataProvider()),
        Many(1, new VantorCharacterFlatBufferDataProvider()),
        Many(2, new VantorSimpleCurrencyFlatBufferDataProvider()),
        Many(3, new StoreCategoryFlatBufferDataProvider()),
        Many(4, new NonPremiumProductFlatBufferDataProvider()),
        Many(5, new PremiumProductFlatBufferDataProvider()),
        Many(6, new VantorDynamicCurrencyRewardFlatBufferDataProvider()),
        Many(8, new PurchasedGachaRewardFlatBufferDataProvider()),
        Many(7, new VantorGachaRewardFlatBufferDataProvider()),
        Many(9, new TypeRarityCurrencyRewardFlatBufferDataProvider()),
        Many(10, new VantorRarityCurrencyRewardFlatBufferDataProvider()),
        Many(11, new VantorCurrencyRewardFlatBufferDataProvider()),
        Many(13, new FeatureGateFlatBufferDataProvider()),
        Many(14, new SocialRewardFlatBufferDataProvider()),
        Many(12, new IncrementingProductFlatBufferDataProvider())
    );

    /// <summary>
    /// Slots 0, 5 and 29 must be filled, or both reading and writing throw. Slots 3 and 4 hold the
    /// same type, and only the order in which the draft receives the two records tells them apart.
    /// Slot 24 isn't listed, so it stays absent from the table.
    /// </summary>
    public static readonly ContentFileFormat Content = new(
        One(0, new VantorContentFlatBufferDataProvider()),
        Many(1, new VantorExchangeRateFlatBufferDataProvider()),
        Many(2, new IncrementingProductFlatBufferDataProvider()),
        OneOrNone(3, new TimerGachaRewardFlatBufferDataProvider()),
        OneOrNone(4, new TimerGachaRewardFlatBufferDataProvider()),
        One(5, new VideoAdMultiplierFlatBufferDataProvider()),
        One(29, new VideoAdForCurrencyFlatBufferDataProvider()),
        Many(6, new CurrencyBonusFlatBufferDataProvider()),
        Many(7, new VantorDynamicCurrencyRewardFlatBufferDataProvider()),
        Many(8, new VantorGachaRewardFlatBufferDataProvider()),
        Many(9, new PurchasedGachaRewardFlatBufferDataProvider()),
        Many(10, new TypeRarityCurrencyRewardFlatBufferDataProvider()),
        Many(11, new VantorRarityCurrencyRewardFlatBufferDataProvider()),
        Many(12, new VantorCurrencyRewardFlatBufferDataProvider()),
        Many(25, new VantorCurrencyFlatBufferDataProvider()),
        OneOrNone(28, new VantorEventFlatBufferDataProvider()),
        Many(13, new StoreCategoryFlatBufferDataProvider()),
        Many(14, new NonPremiumProductFlatBufferDataProvider()),
        Many(15, new PremiumProductFlatBufferDataProvider()),
        Many(27, new VantorSchemeFlatBufferDataProvider()),
        Many(26, new VantorCharacterFlatBufferDataProvider()),
        Many(17, new NonPremiumOfferFlatBufferDataProvider()),
        Many(18, new PremiumOfferFlatBufferDataProvider()),
        Many(19, new EpisodeCompleteConditionFlatBufferDataProvider()),
        Many(23, new AccountAgeConditionFlatBufferDataProvider()),
        Many(20, new NumGoalsCompleteConditionFlatBufferDataProvider()),
        Many(21, new TimeSinceLastLogInConditionFlatBufferDataProvider()),
        Many(22, new TimeSinceLastPurchaseConditionFlatBufferDataProvider()),
        Many(16, new BundleRewardFlatBufferDataProvider())
    );

    /// <summary>
    /// Slots 0 and 19 must be filled. A goal type needs a section of its own here, or
    /// ContentFileDraft.Add throws when a season names such a goal. Slot 8 is listed before 6, so
    /// dynamic collect goals are filed ahead of the plain ones.
    /// </summary>
    public static readonly ContentFileFormat Episode = new(
        One(0, new EpisodeFlatBufferDataProvider()),
        Many(1, new VantorBusinessBalanceFlatBufferDataProvider()),
        Many(2, new VantorAutomateBusinessesGoalFlatBufferDataProvider()),
        Many(3, new VantorAutomateSpecificBusinessGoalFlatBufferDataProvider()),
        Many(4, new VantorBuySpecificBusinessGoalFlatBufferDataProvider()),
        Many(5, new VantorCollectCurrenciesOfRarityGoalFlatBufferDataProvider()),
        Many(8, new VantorDynamicCollectCurrencyGoalFlatBufferDataProvider()),
        Many(6, new VantorCollectCurrencyGoalFlatBufferDataProvider()),
        Many(7, new VantorCollectFromSpecificBusinessGoalFlatBufferDataProvider()),
        Many(9, new VantorGetCustomersForAllBusinessesGoalFlatBufferDataProvider()),
        Many(10, new VantorGetCustomersForBusinessesGoalFlatBufferDataProvider()),
        Many(11, new VantorGetCustomersForSpecificBusinessGoalFlatBufferDataProvider()),
        Many(12, new VantorGetTotalCustomersGoalFlatBufferDataProvider()),
        Many(13, new VantorGetUpgradesForSpecificCurrencyGoalFlatBufferDataProvider()),
        Many(14, new VantorHitBreakpointsGoalFlatBufferDataProvider()),
        Many(15, new VantorSpendCurrencyGoalFlatBufferDataProvider()),
        Many(16, new VantorUpgradeAnyCurrencyGoalFlatBufferDataProvider()),
        Many(27, new VantorCollectCurrencyOfTypeGoalFlatBufferDataProvider()),
        Many(28, new VantorUpgradeCurrencyOfTypeGoalFlatBufferDataProvider()),
        Many(17, new VantorBreakpointSequenceFlatBufferDataProvider()),
        Many(18, new VantorBreakpointFlatBufferDataProvider()),
        One(19, new VantorAscensionRewardFlatBufferDataProvider()),
        Many(20, new VantorDynamicCurrencyRewardFlatBufferDataProvider()),
        Many(21, new VantorGachaRewardFlatBufferDataProvider()),
        Many(22, new PurchasedGachaRewardFlatBufferDataProvider()),
        Many(23, new TypeRarityCurrencyRewardFlatBufferDataProvider()),
        Many(24, new VantorRarityCurrencyRewardFlatBufferDataProvider()),
        Many(25, new VantorCurrencyRewardFlatBufferDataProvider())
    );

    /// <summary>
    /// Nothing is required, which lets a season without a story have a valid, empty file.
    /// </summary>
    public static readonly ContentFileFormat Plotpoints = new(
        OneOrNone(0, new PlotpointSequenceControllerFlatBufferDataProvider()),
        Many(1, new VantorPlotpointSequenceFlatBufferDataProvider()),
        Many(2, new VantorFrameExtendedFlatBufferDataProvider())
    );

    private static RecordsSection<T> Many<T>(int slot, FlatBufferDataProvider<T> provider)
        where T : class, IStaticData => new(slot, provider);

    /// <summary>
    /// When reading, the requirement also fails if the row is there but ReadRow leaves it out, so
    /// one refused record then rejects the whole file.
    /// </summary>
    private static RecordSection<T> One<T>(int slot, FlatBufferDataProvider<T> provider)
        where T : class, IStaticData => new(slot, provider, isRequired: true);

    private static RecordSection<T> OneOrNone<T>(int slot, FlatBufferDataProvider<T> provider)
        where T : class, IStaticData => new(slot, provider, isRequired: false);
}

/// <summary>What a kind of content file holds, in the order in which its records are filed.</summary>
internal sealed class ContentFileFormat(params ContentFileSection[] sections)
{
    public IReadOnlyList<ContentFileSection> Sections => sections;

    /// <exception cref="ContentFileException">The bytes are damaged. Nothing of them should be used.</exception>
    public IReadOnlyList<FiledRecord> Read(byte[] bytes)
    {
        var root = new ContentBytes(bytes).Root;
        // The list is filled before it is returned, so an exception from any section leaves the
        // caller with no records rather than with some of them.
        return [.. sections.SelectMany(section => section.Read(root))];
    }

    public byte[] Write(Func<ContentFileSection, IReadOnlyList<IStaticData>> recordsOf)
    {
        var builder = new FlatBufferBuilder(1024);
        var slots = new List<(int Slot, int Place)>();
        // The sections' values must be complete before StartTable, since FlatBuffers can't build a
        // vector or another table while one is open. Sorting here keeps the slots list ascending
        // for the steps below.
        foreach (var section in sections.OrderBy(section => section.Slot))
            if (section.Write(builder, recordsOf(section)) is { } place)
                slots.Add((section.Slot, place));

        // The table needs a field for each number up to the highest slot in use: with slots 0, 1
        // and 5 filled it gets 6 fields, and 2 to 4 read as absent. With none filled it gets 0.
        builder.StartTable(slots.Count == 0 ? 0 : slots[^1].Slot + 1);
        // The builder fills its buffer from the end, so adding the highest slot first puts the
        // lower slots at lower addresses. The last argument is the default value: an offset equal
        // to it would be left out, but a written value's offset is never 0.
        foreach (var (slot, place) in Enumerable.Reverse(slots))
            builder.AddOffset(slot, place, 0);
        builder.Finish(builder.EndTable());
        // Copies out just the finished bytes, without the unused front of the builder's buffer.
        return builder.SizedByteArray();
    }
}
