using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Sparkles on both sides of a character that has just joined.</summary>
public sealed class SparklesTwoSidesEffectView : ViewTemplate
{
    /// <summary>Its clip is over once the sparkles are gone.</summary>
    [Authored]
    public Skeleton animation { get; private set; } = null!;

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    /// <summary>Fits the sparkles to a character, whose feet stand where this view was made.</summary>
    public void InitForSchemeCharactersUnlock(float characterHeight, float characterScale)
    {
        Transform.LocalPosition = new Vector3(
            0,
            characterHeight - animation.PoseBounds.Height * animation.Transform.LocalScale.Y,
            0
        );
        Transform.LocalScale = new Vector3(characterScale / animation.DataScale);
    }
}
