/*
 * Finds a scene object by its index in the view being made.
 */
namespace Tessaro.Engine;

internal sealed class ObjectValue(int sceneObject) : AuthoredValue
{
    public override object Make(Making making) => making.Objects[sceneObject];
}
