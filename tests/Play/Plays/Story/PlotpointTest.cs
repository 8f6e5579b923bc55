using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor.Play;

/// <summary>Plays the bare scene player outside the game: a press anywhere reads on, and at the end the player goes.</summary>
public sealed class PlotpointTest : Component
{
    [Authored]
    private ObjectTemplate playerTemplate = null!;

    [Authored]
    private PlotpointFrameData[] frames = [];

    public Plotpoint Begin()
    {
        var updates = new SceneObject("updates", Object).Add<GlobalUpdateManagerLinkedList>();
        var plotpoint = playerTemplate.Make<Plotpoint>(Object);
        plotpoint.onSequenceCompleted += _ =>
        {
            updates.RemoveFromUpdate(plotpoint);
            plotpoint.Object.Destroy();
        };
        plotpoint.Initialize([.. frames]);
        plotpoint.PreloadAll(() => plotpoint.PlaySequence(0));
        updates.AddToUpdate(plotpoint);
        return plotpoint;
    }
}
