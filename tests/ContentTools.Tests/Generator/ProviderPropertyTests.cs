using System.Reflection;
using Tessaro.Services.Localization;

namespace Vantor.ContentTools.Tests;

public sealed class ProviderPropertyTests
{
    [Theory]
    [InlineData("_dataName", "dataName: csvTree.GetString(\"dataName\")")]
    [InlineData("_rewardId", "rewardId: csvTree.GetId(\"rewardId\", \"Reward\")")]
    [InlineData("_story", "story: !csvTree.IsNull(\"story\") ? csvTree.GetId(\"story\", \"Episode\") + \"Controller\" : \"\"")]
    [InlineData("_slots", "slots : csvTree.GetArray<GachaSlot, GachaSlotCSVTreeDataProvider>(\"slots\")")]
    [InlineData("_rates", "rates : csvTree.GetValue<ContentExchangeRateData, ContentExchangeRateCSVTreeDataProvider>(\"rates\")")]
    [InlineData("_modifiers", "modifiers: csvTree.GetModifiers<ModifierData>(\"modifiers\",\"VantorScheme\")")]
    [InlineData("_isActive", "isActive: csvTree.GetBool(\"isActive\", true)")]
    [InlineData("_kind", "kind: csvTree.GetEnum<ModifierType>(\"kind\")")]
    [InlineData("_steps", "steps: csvTree.GetFloatArray(\"steps\")")]
    public void A_field_becomes_a_line_that_reads_a_sheet(string field, string line) =>
        Assert.Equal(line, Property<CSVDataProviderProperty>(field).GetCsvCommand());

    [Theory]
    [InlineData("_dataName", "dataName: buffer.DataName", "dataNameOffset: _builder.CreateString(data.dataName)")]
    [InlineData(
        "_kind",
        "kind: FlatBufferUtilities.ConvertEnum<ModifierType>(buffer.Kind)",
        "kind: FlatBufferUtilities.ConvertEnum<ModifierTypeBuffer>(data.kind)"
    )]
    [InlineData("_label", null, "label: default(Offset<LocalizableStringBuffer>)")]
    [InlineData("_isActive", "isActive: buffer.IsActive", null)]
    [InlineData("_rewardId", null, "rewardIdOffset: _builder.CreateString(data.rewardId)")]
    [InlineData(
        "_steps",
        "steps: FlatBufferUtilities.CreateArray<Single>(buffer.StepsLength, buffer.Steps)",
        "stepsOffset: SampleBuffer.CreateStepsVector(_builder, data.steps)"
    )]
    [InlineData(
        "_parts",
        "parts: FlatBufferUtilities.GetDataCollectionFromProvider<PartFlatBufferDataProvider, PartData, PartDataBuffer?, "
            + "Offset<PartDataBuffer>>(buffer.PartsLength, buffer.Parts)",
        "partsOffset: SampleBuffer.CreatePartsVector(_builder, FlatBufferUtilities.SaveDataProviders<PartFlatBufferDataProvider, "
            + "PartData, PartDataBuffer?, Offset<PartDataBuffer>>(data.parts, _builder))"
    )]
    public void A_field_becomes_lines_that_read_and_write_a_table(string field, string? read, string? write)
    {
        var property = Property<FlatBufferProviderProperty>(field);
        property.generatorName = "SampleBuffer";

        Assert.Equal(read, property.GetReadCommand());
        Assert.Equal(write, property.GetWriteCommand());
    }

    [Fact]
    public void Shown_fields_follow_their_offsets() =>
        Assert.Equal(
            ["a", "b"],
            new[] { new BufferInspectable("b", 2), new BufferInspectable("a", 1) }.Order().Select(field => field.title)
        );

    private static T Property<T>(string name)
        where T : Attribute, IProviderProperty
    {
        var field = typeof(Sample).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!;
        var property = field.GetCustomAttribute<T>()!;
        property.field = field;
        return property;
    }

    [DataProviderGenerator]
    private sealed class PartData;

#pragma warning disable CS0169, ALLEY2 // only the attributes are read, and the generator must drop the underscores
    private sealed class Sample
    {
        [CSVDataProviderProperty, FlatBufferProviderProperty]
        private string? _dataName;

        [CSVDataProviderProperty("Reward"), FlatBufferProviderProperty(mode: FlatBufferMode.WriteOnly)]
        private string? _rewardId;

        [CSVDataProviderProperty("Episode", nullableId: true, nullableIdSuffix: "+ \"Controller\"")]
        private string? _story;

        [CSVDataProviderProperty]
        private GachaSlot[]? _slots;

        [CSVDataProviderProperty]
        private ContentExchangeRateData? _rates;

        [CSVDataProviderProperty("VantorScheme")]
        private ModifierData[]? _modifiers;

        [CSVDataProviderProperty(defaultValue: "true"), FlatBufferProviderProperty(mode: FlatBufferMode.ReadOnly)]
        private bool _isActive;

        [CSVDataProviderProperty, FlatBufferProviderProperty]
        private ModifierType _kind;

        [CSVDataProviderProperty, FlatBufferProviderProperty]
        private float[]? _steps;

        [FlatBufferProviderProperty]
        private LocalizableString? _label;

        [FlatBufferProviderProperty]
        private PartData[]? _parts;
    }
#pragma warning restore CS0169, ALLEY2
}
