namespace Vantor;

[GuidReferenceable(typeof(ICharacterData))]
public class CharacterData : ICharacterData
{
    public CharacterData() { }

    public CharacterData(string id, bool isActive, bool isContentSpecific)
    {
        this.id = id;
        this.isActive = isActive;
        this.isContentSpecific = isContentSpecific;
    }

    public CharacterData(CharacterData source)
        : this(NewId.Text(), source.isActive, source.isContentSpecific) { }

    [field: CSVDataProviderProperty("Character"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; } = true;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isContentSpecific { get; set; } = true;

    public static CharacterData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => new CharacterSavedData();

    public ICharacter CreateCharacter(CharacterSavedData characterSavedData) =>
        new Character(new CharacterParameters(this, characterSavedData));
}
