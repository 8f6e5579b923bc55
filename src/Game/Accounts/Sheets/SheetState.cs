namespace Vantor;

/// <summary>What the dialogs that wait for a sign-in or a purchase must know of its sheet.</summary>
public sealed class SheetState
{
    public bool IsOpen { get; set; }

    /// <summary>The player closed the last sheet, which is no failure to tell them of.</summary>
    public bool WasCancelled { get; set; }
}
