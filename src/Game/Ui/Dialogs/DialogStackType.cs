namespace Vantor;

/// <summary>Which of the dialog lists to search.</summary>
public enum DialogStackType
{
    Any = 0,
    Stacked = 1,
    FreeFloating = 2,
}
