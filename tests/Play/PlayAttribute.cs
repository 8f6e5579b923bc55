namespace Vantor.Play;

/// <summary>A play: a static method that is handed the <see cref="Player"/>. Its name is the play's name.</summary>
/// <param name="shows">What one sees in it, for the list.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlayAttribute(string shows) : Attribute
{
    public string Shows => shows;
}
