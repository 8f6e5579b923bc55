using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Where a play is shown, frame by frame, or not at all.</summary>
public interface IPlayWindow : IDisposable
{
    void RunFrame(Stage stage);
}
