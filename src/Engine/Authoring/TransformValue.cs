/*
 * Gives the transform of an object in the view being made, found by index.
 */
namespace Tessaro.Engine;

internal sealed class TransformValue(int sceneObject) : AuthoredValue
{
    /// <summary>
    /// Make needs an object at this index; this tells whether there is one.
    /// </summary>
    public bool Has(Making making) => making.Objects[sceneObject] is not null;

    public override object Make(Making making) => making.Objects[sceneObject].Transform;
}
