using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Steps a play at sixty frames a second of game time, without drawing or waiting.</summary>
internal sealed class NoWindow : IPlayWindow
{
    public void RunFrame(Stage stage)
    {
        stage.Get<AppState>().SetPaused(stage.Front != stage);
        stage.Front.Step(1 / 60.0);
    }

    public void Dispose() { }
}
