/*
 * Checks the content file formats against the schema's generated accessors. Sample records are
 * written by a format, then the bytes are opened through those accessors by reflection, and each
 * value found is compared with the record's member of the same name. The tables of other, unused
 * and fixed names hold the exceptions to that rule. Values lists what a table holds, and the two
 * AssertSame overloads call each other to follow nested tables and vectors down to plain values.
 */
using System.Reflection;
using Google.FlatBuffers;

namespace Vantor.Tests;

public class ContentFormatTests
{
    // The schema's name of a value where the record's is another one.
    private static readonly Dictionary<string, string> OtherNames = new()
    {
        ["FeatureGateDataBuffer.Feature"] = "featureName",
        ["BundleRewardDataBuffer.Items"] = "rewards",
        ["BundleRewardItemBuffer.ItemId"] = "id",
        ["BundleRewardItemBuffer.Type"] = "rewardType",
        ["ContentExchangeRateDataBuffer.BuyCardsScalingValueData"] = "purchaseCardsScalingValueData",
        ["PremiumOfferDataBuffer.TitleText"] = "nameLocId",
        ["PremiumOfferDataBuffer.SubText"] = "descLocId",
        ["PremiumOfferDataBuffer.DiscountBadgeLineA"] = "discountBadgeLineALocId",
        ["PremiumOfferDataBuffer.DiscountBadgeLineB"] = "discountBadgeLineBLocId",
        ["NonPremiumOfferDataBuffer.DiscountBadgeLineA"] = "discountBadgeLineALocId",
        ["NonPremiumOfferDataBuffer.DiscountBadgeLineB"] = "discountBadgeLineBLocId",
    };

    // What the schema has room for and the game has no use for.
    private static readonly HashSet<string> Unused =
    [
        "NameLocId",
        "ShortNameLocId",
        "DescLocId",
        "BundleRewardIds",
        "Text",
        "CharacterDataBuffer.AssociatedUpgradeableCurrencyIds",
        "PremiumOfferDataBuffer.IsFeatured",
        "PremiumOfferDataBuffer.DisplayPriority",
        "NonPremiumOfferDataBuffer.DisplayPriority",
    ];

    /// <summary>
    /// The record isn't asked for these; the file must hold the literal text "dataName".
    /// </summary>
    private static readonly HashSet<string> Nameless = ["BundleRewardDataBuffer.DataName", "BundleRewardItemBuffer.DataName"];

    /// <summary>
    /// Each name serves twice: FormatOf picks the format by it, and ReadRoot builds the type and
    /// method names from it. FormatOf sends a name it doesn't list to Plotpoints, so a further root
    /// needs its own arm there.
    /// </summary>
    public static TheoryData<string> Roots =>
        new(
            nameof(GlobalDataCollectionBuffer),
            nameof(ContentDataCollectionBuffer),
            nameof(EpisodeDataCollectionBuffer),
            nameof(EpisodePlotpointDataCollectionBuffer)
        );

    [Theory, MemberData(nameof(Roots))]
    public void Every_value_of_every_record_lies_where_the_schema_says(string root)
    {
        var format = FormatOf(root);
        var records = SamplesFor(format);
        // ToDictionary throws on a repeated id, so ids must differ across all sections, not just
        // within one.
        var byId = records.Values.SelectMany(samples => samples).ToDictionary(record => record.id);

        // A vector arrives as an array and is flattened; a single value is wrapped in an array of
        // one so that both go the same way. OfType then drops nulls and whatever isn't a table.
        var rows = Values(ReadRoot(root, format.Write(section => records[section])))
            .SelectMany(value => value.Content as object?[] ?? [value.Content])
            .OfType<IFlatbufferObject>()
            .Select(Unwrap)
            .ToArray();

        // The loop below visits only rows that were found, so a record that was never written
        // would go unnoticed without this count.
        Assert.Equal(byId.Count, rows.Length);
        foreach (var row in rows)
            AssertSame(row, byId[(string)Property(row, "Id")!]);
    }

    [Theory, MemberData(nameof(Roots))]
    public void What_is_written_read_and_written_again_is_the_same(string root)
    {
        var format = FormatOf(root);
        var records = SamplesFor(format);
        var bytes = format.Write(section => records[section]);

        // Read returns one flat sequence. The queue deals it back in the order of format.Sections,
        // each section taking as many records as it gave: with sections of 2 and 1, the first gets
        // records 1 and 2, the second record 3. This relies on Read keeping that order.
        var read = new Queue<FiledRecord>(format.Read(bytes));
        var again = format.Sections.ToDictionary(
            section => section,
            section => Array.ConvertAll(records[section], _ => read.Dequeue().Record)
        );

        // Too few records would already have thrown in Dequeue; this catches too many.
        Assert.Empty(read);
        // A value lost in reading would be written as its default this time, and the bytes would
        // differ.
        Assert.Equal(bytes, format.Write(section => again[section]));
    }

    [Fact]
    public void Every_provider_writes_and_reads_the_table_that_it_names()
    {
        var assertServes = GetType().GetMethod(nameof(AssertServes), BindingFlags.Static | BindingFlags.NonPublic)!;
        // Providers are found by scanning the assembly, so a new one is tested without being
        // listed here.
        var providers =
            from type in typeof(IDataProvider<,,>).Assembly.GetTypes()
            where !type.IsAbstract && type.GetInterface(typeof(IDataProvider<,,>).Name) is not null
            select type;

        Assert.All(providers, provider =>
        {
            // The arguments are the record, the nullable table and its offset. AssertServes wants
            // the bare struct, so the table's nullable is taken off before the generic method is
            // built. DoNotWrapExceptions lets a failed assertion surface as itself instead of
            // inside a TargetInvocationException.
            var kinds = provider.GetInterface(typeof(IDataProvider<,,>).Name)!.GetGenericArguments();
            assertServes
                .MakeGenericMethod(provider, kinds[0], Nullable.GetUnderlyingType(kinds[1])!)
                .Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
        });
    }

    [Fact]
    public void Members_of_enumerations_keep_their_names_whatever_their_numbers()
    {
        Assert.Equal(OfferTrigger.EventStart, FlatBufferUtilities.ConvertEnum<OfferTrigger>(OfferTriggerBuffer.EventStart));
        Assert.Equal(OfferTriggerBuffer.HomeScreen, FlatBufferUtilities.ConvertEnum<OfferTriggerBuffer>(OfferTrigger.HomeScreen));
        // The number 99 comes through as it is, while a named member that the target lacks, such
        // as OnBoot below, throws.
        Assert.Equal((OfferTrigger)99, FlatBufferUtilities.ConvertEnum<OfferTrigger>((OfferTriggerBuffer)99));
        Assert.Throws<ArgumentException>(() => FlatBufferUtilities.ConvertEnum<ModifierType>(OfferTriggerBuffer.OnBoot));
    }

    private static void AssertServes<TProvider, TRecord, TTable>()
        where TProvider : IDataProvider<TRecord, TTable?, Offset<TTable>>
        where TTable : struct, IFlatbufferObject
    {
        // Where the record class is abstract, one concrete subclass stands for all of them.
        var record = (TRecord)new SampleRecords().Make(KindsOf(typeof(TRecord)).First());
        var builder = new FlatBufferBuilder(64);
        var place = FlatBufferUtilities.SaveDataProvider<TProvider, TRecord, TTable?, Offset<TTable>>(record, builder);
        builder.Finish(place.Value);

        var table = new TTable();
        // The builder fills its buffer from the end, so the data begins at Position, where Finish
        // has put the distance to the root table. With Position 40 and a stored 8, the table lies
        // at 48.
        table.__init(builder.DataBuffer.GetInt(builder.DataBuffer.Position) + builder.DataBuffer.Position, builder.DataBuffer);
        AssertSame(Unwrap(table), record!);
        // Reading is checked against the stored table too, so an error that writing and reading
        // share can't cancel itself out.
        AssertSame(Unwrap(table), FlatBufferUtilities.GetDataFromProvider<TProvider, TRecord, TTable?, Offset<TTable>>(table)!);
    }

    private static ContentFileFormat FormatOf(string root) =>
        root switch
        {
            nameof(GlobalDataCollectionBuffer) => ContentFileFormats.Global,
            nameof(ContentDataCollectionBuffer) => ContentFileFormats.Content,
            nameof(EpisodeDataCollectionBuffer) => ContentFileFormats.Episode,
            _ => ContentFileFormats.Plotpoints,
        };

    private static Dictionary<ContentFileSection, IStaticData[]> SamplesFor(ContentFileFormat format)
    {
        // One maker serves all sections, because its running number is what keeps the ids apart.
        var samples = new SampleRecords();
        return format.Sections.ToDictionary(
            section => section,
            section =>
                KindsOf(section.GetType().GetGenericArguments()[0]).Select(kind => (IStaticData)samples.Make(kind)).ToArray()
        );
    }

    /// <summary>
    /// Expects a class: an interface counts as abstract too, but IsSubclassOf finds nothing for it.
    /// </summary>
    private static IEnumerable<Type> KindsOf(Type record) =>
        record.IsAbstract ? record.Assembly.GetTypes().Where(type => type.IsSubclassOf(record)) : [record];

    private static object ReadRoot(string root, byte[] bytes) =>
        typeof(GlobalDataCollectionBuffer)
            .Assembly.GetType($"Vantor.{root}")!
            .GetMethod($"GetRootAs{root}", [typeof(ByteBuffer)])!
            .Invoke(null, [new ByteBuffer(bytes)])!;

    private static object Unwrap(IFlatbufferObject row)
    {
        // Sequences lie in a wrapper around a union. The member name of DataType is also the name
        // of the table's class, which closes the generic Data method; other rows are returned
        // unchanged.
        if (row is not PlotpointSequenceDataWrapperBuffer scene)
            return row;

        var kind = row.GetType().Assembly.GetType($"Vantor.{scene.DataType}")!;
        return row.GetType().GetMethod("Data")!.MakeGenericMethod(kind).Invoke(row, null)!;
    }

    private static void AssertSame(object row, object record)
    {
        foreach (var (name, content) in Values(row))
        {
            var place = $"{row.GetType().Name}.{name}";
            // An entry in Unused is either a full place or a bare name that holds for every table,
            // except that offers have their fields of those names compared.
            var isUnused = Unused.Contains(place) || (Unused.Contains(name) && record is not BaseOfferData);
            if (isUnused)
                Assert.True(content is null or 0 or false or object[] { Length: 0 }, place);
            else if (Nameless.Contains(place))
                Assert.Equal("dataName", content);
            else
                AssertSame(place, content, Property(record, OtherNames.GetValueOrDefault(place, name)));
        }
    }

    private static void AssertSame(string place, object? stored, object? value)
    {
        if (stored is object?[] elements)
        {
            var values = ((Array)value!).Cast<object>().ToArray();
            Assert.Equal(values.Length, elements.Length);
            foreach (var (element, index) in elements.Select((element, index) => (element, index)))
                AssertSame(place, element, values[index]);
        }
        else if (stored is IFlatbufferObject row)
            AssertSame(row, value!);
        else if (stored is Enum && value is Enum)
            Assert.Equal((place, value.ToString()), (place, stored.ToString()));
        else if (stored is string or bool)
            Assert.Equal((place, value), (place, stored));
        else
            Assert.Equal((place, Convert.ToDouble(value)), (place, Convert.ToDouble(stored)));
    }

    /// <summary>What the schema's accessors find in a table, vectors as arrays.</summary>
    private static IEnumerable<(string Name, object? Content)> Values(object table)
    {
        var type = table.GetType();
        foreach (var property in type.GetProperties().Where(property => property.Name != "ByteBuffer"))
        {
            var content = property.GetValue(table);
            // The accessors show a vector as a method taking an index and a property with the
            // count: RarityDatasLength loses its last six letters and leads to RarityDatas(int). A
            // property that merely ends in "Length" has no such method and stays a plain value.
            var element = property.Name.EndsWith("Length") ? type.GetMethod(property.Name[..^6], [typeof(int)]) : null;
            yield return element is null
                ? (property.Name, content)
                : (element.Name, Enumerable.Range(0, (int)content!).Select(i => element.Invoke(table, [i])).ToArray());
        }
    }

    /// <summary>
    /// Letter case is ignored because accessors and records spell their members differently, as in
    /// Id and id. A member that isn't found throws, so a new schema field fails the tests until the
    /// record, OtherNames or Unused knows it.
    /// </summary>
    private static object? Property(object owner, string name)
    {
        const BindingFlags AnyCase = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;
        var type = owner.GetType();
        return type.GetProperty(name, AnyCase) is { } property ? property.GetValue(owner)
            : type.GetField(name, AnyCase) is { } field ? field.GetValue(owner)
            : throw new MissingMemberException(type.Name, name);
    }
}
