namespace Vantor;

[GuidReferenceable(typeof(IRarityData))]
public class RarityData : IRarityData
{
    public RarityData()
        : this(NewId.Text()) { }

    public RarityData(string id)
    {
        this.id = id;
    }

    /// <summary>A new record; a rarity has nothing but its id.</summary>
    public RarityData(RarityData other)
        : this() { }

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty]
    public string id { get; }

    public bool isContentSpecific => false;

    public static RarityData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A rarity has no saved state.");
}
