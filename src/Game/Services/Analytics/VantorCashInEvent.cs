namespace Vantor;

/// <summary>The player has earned cash.</summary>
public sealed class VantorCashInEvent : VantorTrackwellEvent
{
    public const string EVENT_NAME = "cashIn";

    public VantorCashInEvent(double amount, string? source, string? subsource, string? itemType, string? itemName, int itemAmount)
        : base(EVENT_NAME) => Initialize(amount, source, subsource, itemType, itemName, itemAmount);
}
