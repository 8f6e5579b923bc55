using System.Numerics;

namespace Tessaro.Engine.Tests;

[Authored]
internal sealed class CashSlot
{
    public Transform place = null!;

    public Vector2 offset;
}
