using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>To a rotation in the world, as angles in degrees.</summary>
[Authored]
public sealed class TweenRotationObject() : TweenVectorObject(TweenType.TweenRotation)
{
    protected override Vector3 Read(Transform transform) => transform.Rotation.ToEulerAngles();

    protected override void Write(Transform transform, Vector3 value) => transform.Rotation = value.ToRotation();
}
