/*
 * Gathers the records of one content file, sorted into the sections of its format, and writes them
 * to disk. Add files a record and then looks up the rewards it names, which go through Add in
 * turn, so a single call can bring in a whole chain. Save passes each section its records in the
 * order they were added. The two static methods list the ids a record names, and ContentExport
 * uses them for its checks as well.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A content file in the making. It takes each record once, and with it the rewards that the record names.</summary>
internal sealed class ContentFileDraft(ContentFileKind kind, IDataManager data)
{
    /// <summary>
    /// Compares by reference, so two objects with the same id count as two records. It also ends
    /// the recursion in Add when crates name each other in a circle.
    /// </summary>
    private readonly HashSet<IStaticData> taken = new(ReferenceEqualityComparer.Instance);

    private readonly Dictionary<ContentFileSection, List<IStaticData>> records = kind.Format.Sections.ToDictionary(
        section => section,
        _ => new List<IStaticData>()
    );

    /// <summary>The records that are in the file.</summary>
    public IEnumerable<IStaticData> Placed => records.Values.SelectMany(section => section);

    public void Add(IStaticData record)
    {
        if (!taken.Add(record))
            return;

        // Sections are tried in the order the format lists them. A single section that is full is
        // passed over, so a second record of its type goes to the next section that takes it.
        var section = kind.Format.Sections.FirstOrDefault(section => section.Takes(record) && HasRoom(section));
        if (section is not null)
            records[section].Add(record);
        else if (record is IOfferConditionData)
            throw new ContentFileException("Unable to determine type of offer condition data.");
        else if (record is not IRewardData) // a reward without a place here may stand in the content's file
            throw new ContentFileException($"{record.GetType().Name} {record.id} has no place in {kind.Place}");

        // This runs for a reward without a section too, so the rewards that it names in turn still
        // get their chance of a place.
        Add<IRewardData>(RewardsNamedBy(record));
    }

    public void AddAll<T>(Func<T, bool>? which = null)
        where T : IStaticData
    {
        foreach (var record in data.GetData(which ?? (_ => true)))
            Add(record);
    }

    /// <summary>Adds the records that another one names. An empty id names none.</summary>
    public void Add<T>(params IEnumerable<string> ids)
        where T : IStaticData
    {
        foreach (var id in ids)
            if (id.Length > 0)
                Add(data.GetData<T>(id));
    }

    public void Save(string outputPath, string id)
    {
        // The bytes and the path come first, so a missing required record or an unfit id throws
        // before the disk is touched.
        var bytes = kind.Format.Write(section => records[section]);
        var path = kind.PathIn(outputPath, id);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        SafeFile.Write(path, bytes);
    }

    /// <summary>
    /// The first matching case wins. The ids may be empty, and callers have to skip those.
    /// </summary>
    public static IEnumerable<string> RewardsNamedBy(IStaticData record) =>
        record switch
        {
            VantorGachaRewardData crate => crate.gachaSlots.SelectMany(slot => slot.gachaItems).Select(item => item.rewardId),
            VantorAscensionRewardData ascension => ascension.ascensionRewardGroups.SelectMany(group => group.rewardIds),
            VantorEventData timed => timed.milestoneDatas.Select(milestone => milestone.rewardId),
            IProductData product => [product.rewardId],
            IGoalData goal => [goal.rewardId],
            IBreakpointData breakpoint => [breakpoint.rewardId],
            ISocialRewardData page => [page.rewardId],
            IVideoAdCurrencyData ad => [ad.rewardId],
            _ => [],
        };

    /// <summary>A crate names the currencies that it shows; those that it pays are named by its rewards.</summary>
    public static IEnumerable<string> CurrenciesNamedBy(IStaticData record) =>
        record switch
        {
            VantorContentData content => content.startingCurrencyAmounts.Select(start => start.currencyId),
            VantorGachaRewardData crate => crate.highlightedCards.Concat(crate.highlightedCurrencies),
            VantorCurrencyRewardData reward => [reward.currencyId],
            VantorDynamicCurrencyRewardData reward => [reward.currencyId],
            VantorEventData timed => [timed.milestoneCurrencyId],
            CurrencyBonusData bonus => [bonus.currencyId],
            BaseOfferData offer => [offer.currencyId],
            _ => [],
        };

    private bool HasRoom(ContentFileSection section) => !section.IsSingle || records[section].Count == 0;
}
