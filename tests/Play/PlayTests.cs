namespace Vantor.Play;

/// <summary>Every play runs without a window, as fast as it can.</summary>
public sealed class PlayTests
{
    public static TheoryData<string> Names => [.. PlayList.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Play(string name)
    {
        using var player = new Player(name);
        player.Run(PlayList.All[name].Run);
    }
}
