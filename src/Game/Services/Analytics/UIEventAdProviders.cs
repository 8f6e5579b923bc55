namespace Vantor;

/// <summary>The source that events about videos name.</summary>
public static class UIEventAdProviders
{
    public const string IronSource = "IronSource";
}
