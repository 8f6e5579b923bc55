namespace Vantor;

public enum StorePlatform
{
    None = 0,
    Android = 1,
    iOS = 2,
    EditorWindows = 3,
    EditorOSX = 4,
}
