using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Wendel's line above a dialog. In a low window it comes down as far as it must to be read.</summary>
public sealed class FtueHintDialogHeader : ViewTemplate
{
    [Authored]
    private Label hintText = null!;

    public void Init(string hintCopy) => hintText.Text = hintCopy;

    protected override void OnLateUpdate()
    {
        Transform.Offset = default;
        var excess = Transform.WorldBounds.Top - Stage.Get<Screen>().Canvas.Transform.WorldBounds.Top;
        if (excess > 0)
            Transform.Position -= new Vector3(0, excess, 0);
    }
}
