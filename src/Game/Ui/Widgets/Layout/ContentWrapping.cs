namespace Vantor;

public enum ContentWrapping
{
    None = 0,
    Wrap = 1,
}
