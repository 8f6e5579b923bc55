using Xunit.Sdk;

namespace Vantor.Play;

/// <summary>
/// Marks a play: a public static method that takes the <see cref="Player"/>. The method's name is the play's name.
/// Each play is also a test. Plays of one class run one after the other, and classes run side by side.
/// </summary>
/// <param name="shows">One line about the play, for the list of plays.</param>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Vantor.Play." + nameof(PlayDiscoverer), "Play")]
public sealed class PlayAttribute(string shows) : FactAttribute
{
    public string Shows => shows;
}
