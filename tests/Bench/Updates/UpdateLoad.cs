/*
 * Fills a scene with objects that do the same small move in each call, so that only the way they
 * are called differs. At its start it takes the update manager from its own object and spawns the
 * given count for each flag in the lists. Spawn then picks the mover's class by form and list.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>Makes many objects that move at each call. It uses the update manager on its own object.</summary>
internal sealed class UpdateLoad(LoadForm form, UpdateLists lists, int count = 10_000) : Component
{
    protected override void OnStart()
    {
        var manager = Object.Get<IGlobalUpdateManager>()!;
        // With the default count, Update | LateUpdate would make 20,000 movers, 10,000 for each
        // list.
        foreach (var list in Enum.GetValues<UpdateLists>().Where(list => lists.HasFlag(list)))
        {
            for (var i = 0; i < count; i++)
                Spawn(manager, list, new SceneObject("mover"));
        }
    }

    private static void Move(Transform transform) => transform.LocalPosition += Vector3.One;

    /// <summary>
    /// The managed forms have to join a list of the manager. An engine component needs no such
    /// call, as the override in its class decides when it is called.
    /// </summary>
    private void Spawn(IGlobalUpdateManager manager, UpdateLists list, SceneObject mover)
    {
        if (form is LoadForm.ManagedObject)
            manager.Add(list, new PlainMover(mover.Transform));
        else if (form is LoadForm.ManagedComponent)
            manager.Add(list, mover.Add<ManagedMover>());
        else if (list is UpdateLists.Update)
            mover.Add<FrameMover>();
        else if (list is UpdateLists.LateUpdate)
            mover.Add<LateMover>();
        else
            mover.Add<FixedMover>();
    }

    private sealed class PlainMover(Transform transform) : IUpdatedInEveryWay
    {
        public void Tick() => Move(transform);
    }

    private sealed class ManagedMover : Component, IUpdatedInEveryWay
    {
        public void Tick() => Move(Transform);
    }

    private sealed class FrameMover : Component
    {
        protected override void OnUpdate() => Move(Transform);
    }

    private sealed class LateMover : Component
    {
        protected override void OnLateUpdate() => Move(Transform);
    }

    private sealed class FixedMover : Component
    {
        protected override void OnFixedUpdate() => Move(Transform);
    }
}

/// <summary>How the objects of an <see cref="UpdateLoad"/> are made and called.</summary>
internal enum LoadForm
{
    /// <summary>
    /// Called by the engine through an override, without the manager.
    /// </summary>
    EngineComponent,
    ManagedComponent,
    /// <summary>
    /// No component at all: it moves the transform of a scene object that it was given.
    /// </summary>
    ManagedObject,
}
