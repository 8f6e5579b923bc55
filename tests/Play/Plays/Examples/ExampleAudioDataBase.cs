using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor.Play.Examples;

/// <summary>Names its sounds with constants. It is a <see cref="DataAsset"/> like any other.</summary>
internal sealed class ExampleAudioDataBase(SoundClip first, SoundClip second)
    : AudioDataBase([], new RandomAudioGroup(EXAMPLE_1, 0.5f, first), new RandomAudioGroup(EXAMPLE_2, 1, second))
{
    public const string EXAMPLE_1 = "example_1";
    public const string EXAMPLE_2 = "example_2";
}
