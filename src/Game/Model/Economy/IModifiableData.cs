namespace Vantor;

/// <summary>The record of something that modifiers can name as their target: a scheme, a season.</summary>
public interface IModifiableData
{
    string modifiableId { get; }
}
