namespace Tessaro.Engine;

/// <summary>
/// Marks an <see cref="Animator"/> field that falls back to the animator of its own object. A view must then either fill the
/// field or give that object a clip.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NeedsClipsAttribute : Attribute;
