namespace Tessaro.Core;

/// <summary>What to write in place of what.</summary>
public readonly record struct CharacterSubstitute(string target, string substitute);
