using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Three small clouds, for something that comes or goes all at once.</summary>
public sealed class PuffView : ViewTemplate
{
    private const string ShowTrigger = "Show";

    [Authored]
    private Animator[] puffAnimators = [];

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    public void Show(Vector3 position)
    {
        Transform.LocalPosition = position;
        foreach (var puff in puffAnimators)
            puff.SetTrigger(ShowTrigger);
    }
}

[Authored]
public sealed class PuffViewData : ViewDataTemplate;
