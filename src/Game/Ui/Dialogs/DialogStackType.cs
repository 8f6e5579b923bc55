namespace Vantor;

/// <summary>Among which dialogs to look.</summary>
public enum DialogStackType
{
    Any = 0,
    Stacked = 1,
    FreeFloating = 2,
}
