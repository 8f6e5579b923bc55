namespace Tessaro.Engine;

/// <summary>The objects of one view while it is made.</summary>
internal readonly record struct Making(SceneObject[] Objects, Component[] Components);
