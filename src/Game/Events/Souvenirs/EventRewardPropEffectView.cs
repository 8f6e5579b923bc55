using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The sparkles around a new souvenir.</summary>
public sealed class EventRewardPropEffectView : ViewTemplate
{
    [Authored]
    private Skeleton animation = null!;

    [Authored]
    private float horizontalOffset;

    [Authored]
    private float verticalOffset;

    [Authored]
    private float scaleOffset = 1;

    [Authored]
    public bool isBehind { get; private set; } = true;

    public float seconds => animation.Clips[0].Length;

    public void InitForSchemeCharactersUnlock(float characterHeight, float characterScale)
    {
        Transform.Offset = new Vector2(horizontalOffset, characterHeight + verticalOffset);
        Transform.LocalScale = new Vector3(scaleOffset * characterScale);
    }
}
