using Tessaro.Core;

namespace Vantor;

/// <summary>A member of the gang who works at a scheme.</summary>
public interface ICharacter
{
    ICharacterData characterData { get; }

    CharacterSavedData characterSavedData { get; }
}

public class Character(CharacterParameters parameters) : ICharacter
{
    public ICharacterData characterData { get; } = parameters.characterData;

    public CharacterSavedData characterSavedData { get; } = parameters.characterSavedData;

    public void Destroy() { }
}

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

public interface ICharacterData : IStaticData
{
    ICharacter CreateCharacter(CharacterSavedData characterSavedData);
}

/// <summary>A character has no state of its own yet.</summary>
public class CharacterSavedData : ISavedData
{
    public GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public bool markedForDeletion => false;

    public void Load(string id, IKeyValueGameSave gameSave) { }

    public void Save(string id, IKeyValueGameSave gameSave) { }

    public void MarkForDeletion() { }
}

public readonly struct CharacterParameters
{
    public readonly ICharacterData characterData;
    public readonly CharacterSavedData characterSavedData;

    public CharacterParameters(ICharacterData characterData, CharacterSavedData characterSavedData)
    {
        CodeStructureUtilities.EnforceNoNullParameters(characterData, characterSavedData);
        this.characterData = characterData;
        this.characterSavedData = characterSavedData;
    }
}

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
