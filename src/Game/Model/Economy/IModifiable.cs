/*
 * Ties a game object to the record whose modifiableId modifiers are looked up by.
 */
namespace Vantor;

public interface IModifiable
{
    IModifiableData modifiableData { get; }
}
