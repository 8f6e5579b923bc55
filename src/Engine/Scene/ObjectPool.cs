using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Keeps objects that come and go often, such as flying coins: <c>stage.Get&lt;ObjectPool&gt;()</c>. An object is
/// made, and its components created, once; each use enables it and each return disables it.
/// </summary>
public sealed class ObjectPool
{
    private readonly Dictionary<ObjectTemplate, Stack<SceneObject>> resting = [];
    private readonly Dictionary<SceneObject, ObjectTemplate> inUse = [];
    private SceneObject? shelf;

    /// <summary>Where unused objects wait, inactive.</summary>
    private SceneObject Shelf => shelf is { IsAlive: true } ? shelf : shelf = new SceneObject("Pool") { IsActiveSelf = false };

    /// <summary>Makes objects ahead until so many are ready, so that their first use costs nothing.</summary>
    public void Warm(ObjectTemplate template, int count)
    {
        while (Resting(template).Count < count)
            Resting(template).Push(template.Make(Shelf));
    }

    /// <param name="position">In the world.</param>
    public SceneObject Spawn(ObjectTemplate template, Vector3 position, SceneObject parent)
    {
        var spawned = Take(template) ?? template.Make(Shelf);
        inUse.Add(spawned, template);
        spawned.IsActiveSelf = false; // until it is in its place
        spawned.SetParent(parent);
        spawned.Transform.LocalRotation = Quaternion.Identity;
        spawned.Transform.Position = position;
        spawned.IsActiveSelf = true;
        return spawned;
    }

    public void Despawn(SceneObject spawned)
    {
        if (!inUse.Remove(spawned, out var template))
        {
            Log.Error("This object isn't from the pool, or it was returned before: it stays where it is.", spawned);
            return;
        }

        if (!spawned.IsAlive)
            return;

        spawned.SetParent(Shelf);
        Resting(template).Push(spawned);
    }

    /// <summary>Destroys what isn't in use.</summary>
    public void Clear()
    {
        foreach (var spare in resting.Values.SelectMany(spares => spares))
            spare.Destroy();
        resting.Clear();
    }

    private Stack<SceneObject> Resting(ObjectTemplate template)
    {
        if (!resting.TryGetValue(template, out var spares))
            resting[template] = spares = [];
        return spares;
    }

    /// <summary>Objects may have been destroyed with a whole scene meanwhile.</summary>
    private SceneObject? Take(ObjectTemplate template)
    {
        var spares = Resting(template);
        while (spares.TryPop(out var spare))
        {
            if (spare.IsAlive)
                return spare;
        }

        return null;
    }
}
