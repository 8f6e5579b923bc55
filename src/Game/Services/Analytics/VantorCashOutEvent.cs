namespace Vantor;

/// <summary>The player has spent cash.</summary>
public sealed class VantorCashOutEvent : VantorTrackwellEvent
{
    public const string EVENT_NAME = "cashOut";

    public VantorCashOutEvent(
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemName,
        int itemAmount
    )
        : base(EVENT_NAME) => Initialize(amount, source, subsource, itemType, itemName, itemAmount);
}
