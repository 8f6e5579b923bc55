namespace Vantor;

[DataProviderGenerator("CharacterData", automap: true, bufferOverride: typeof(CharacterDataBuffer))]
public class VantorCharacterData : CharacterData, IVantorStaticData
{
    public VantorCharacterData() { }

    public VantorCharacterData(string id, bool isActive, bool isContentSpecific)
        : base(id, isActive, isContentSpecific) { }

    public VantorCharacterData(VantorCharacterData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    public static new VantorCharacterData Create() => new() { id = NewId.Text() };
}
