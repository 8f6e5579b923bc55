/*
 * Binds the shared vector tween to the transform's position: Read supplies the start value, and
 * Write receives each step.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>To a place in the world.</summary>
[Authored]
public sealed class TweenPositionObject() : TweenVectorObject(TweenType.TweenPosition)
{
    protected override Vector3 Read(Transform transform) => transform.Position;

    protected override void Write(Transform transform, Vector3 value) => transform.Position = value;
}
