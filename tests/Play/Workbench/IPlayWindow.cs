using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Runs the frames of a play, in a window or without one.</summary>
public interface IPlayWindow : IDisposable
{
    void RunFrame(Stage stage);
}
