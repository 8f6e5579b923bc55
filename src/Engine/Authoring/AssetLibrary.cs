namespace Tessaro.Engine;

/// <summary>
/// Everything authored that is loaded: <c>stage.Get&lt;AssetLibrary&gt;()</c>. A name is the end of an asset's path:
/// "ui-panel", "Cards/Card.prefab".
/// </summary>
/// <remarks>
/// A test needs no files: <c>library.Add("Hello.xml", "&lt;Label plain='Hello'/&gt;")</c>, then
/// <c>library.Make&lt;Label&gt;("Hello", stage.Root)</c>.
/// </remarks>
public sealed class AssetLibrary
{
    /// <summary>Adds one file from its text, as if it lay in a loaded bundle.</summary>
    public void Add(string path, string xml) => throw new NotImplementedException();

    /// <summary>A <see cref="Picture"/>, <see cref="ObjectTemplate"/>, record, sound… or null where there is none.</summary>
    public T? Find<T>(string name) where T : class => throw new NotImplementedException();

    /// <summary>Makes a view.</summary>
    public T Make<T>(string name, SceneObject parent) where T : class => throw new NotImplementedException();
}
