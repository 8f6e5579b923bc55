using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A row that goes to sleep while it can't be seen.</summary>
internal sealed class HideableRow : Component, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}
