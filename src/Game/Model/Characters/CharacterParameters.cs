using Tessaro.Core;

namespace Vantor;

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
