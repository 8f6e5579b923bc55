namespace Vantor;

/// <summary>Something that can be exchanged: what one unit is worth.</summary>
public interface ILootValue
{
    double lootValue { get; }
}
