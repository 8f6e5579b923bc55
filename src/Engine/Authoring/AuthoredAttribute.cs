namespace Tessaro.Engine;

/// <summary>
/// Views and data files may set this field or property, or name this method in a clip's <c>calls</c>. A field whose
/// type isn't nullable and that has no default must be set.
/// </summary>
/// <remarks>
/// On a class it marks a record that may stand in data files; component classes need no mark. A name makes the class
/// the one for that element, in place of an earlier class: <c>[Authored("Button")] class TzoButton</c>.
/// </remarks>
/// <param name="name">What files call it. Without one it is the member's own name, less a leading underscore.</param>
[AttributeUsage(
    AttributeTargets.Class
        | AttributeTargets.Struct
        | AttributeTargets.Field
        | AttributeTargets.Property
        | AttributeTargets.Method
)]
public sealed class AuthoredAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
