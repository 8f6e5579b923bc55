namespace Vantor;

/// <summary>Ids of records that are authored one by one instead of coming from the content sheets.</summary>
public static class NewId
{
    public static string Text() => Guid.NewGuid().ToString();
}
