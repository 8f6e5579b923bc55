using System.Numerics;

namespace Tessaro.Core;

public static class VectorExtensions
{
    public static Vector3 ToVector3(this Vector2 vector, float z) => new(vector, z);
}
