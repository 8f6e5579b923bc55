using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Makes the frames of a play.</summary>
public interface IView : IDisposable
{
    void RunFrame(Stage stage);
}
