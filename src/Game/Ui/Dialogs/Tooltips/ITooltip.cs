using System.Numerics;

namespace Vantor;

/// <summary>A popup that says something about an object beside it; see <see cref="ITooltipManager"/>.</summary>
public interface ITooltip : IPopup
{
    /// <summary>The middle of what it is about. It isn't always straight ahead: no tooltip sticks out of the screen.</summary>
    void PointAt(Vector2 worldPosition);
}
