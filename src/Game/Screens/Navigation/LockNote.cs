using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Lies on a closed tab and says when it opens.</summary>
public sealed class LockNote : PopupView, ITooltip
{
    [Authored]
    private Label label = null!;

    public void Init(string text, SceneObject locked)
    {
        label.Text = text;
        Transform.Position = new Vector3(locked.Transform.WorldBounds.Centre, locked.Transform.Position.Z);
    }
}

[Authored]
public sealed class LockNoteData : ViewDataTemplate, ITooltipViewData;
