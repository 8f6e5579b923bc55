namespace Vantor;

public class Character(CharacterParameters parameters) : ICharacter
{
    public ICharacterData characterData { get; } = parameters.characterData;

    public CharacterSavedData characterSavedData { get; } = parameters.characterSavedData;

    public void Destroy() { }
}
