using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A row that goes to sleep while nobody sees it.</summary>
internal sealed class HideableRow : Component, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}
