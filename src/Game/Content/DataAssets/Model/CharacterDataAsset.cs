/*
 * Wraps a character record, exposed as ICharacterData; a reset copies it.
 */
namespace Vantor;

public sealed class CharacterDataAsset(CharacterData record)
    : CopiedDataAsset<CharacterData, ICharacterData>(record),
        ICharacterDataAsset;
