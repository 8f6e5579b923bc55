namespace Vantor;

/// <summary>A member of the gang who works at a scheme.</summary>
public interface ICharacter
{
    ICharacterData characterData { get; }

    CharacterSavedData characterSavedData { get; }
}
