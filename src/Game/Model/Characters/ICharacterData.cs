namespace Vantor;

public interface ICharacterData : IStaticData
{
    ICharacter CreateCharacter(CharacterSavedData characterSavedData);
}
