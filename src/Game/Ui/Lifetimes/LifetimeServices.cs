using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Views, layers, updates, timers and calls to the server that last as long as a lifetime.</summary>
public static class LifetimeServices
{
    /// <param name="parent">Null puts it on the main canvas.</param>
    /// <exception cref="InvalidOperationException">The view can't be made; the log says why.</exception>
    public static T AddView<T>(this Lifetime lifetime, IViewManager views, IViewData data, Transform? parent = null)
        where T : class, IView
    {
        T? made = null;
        if (parent is null)
            views.Add<T>(data, view => made = view);
        else
            views.Add<T>(data, parent, view => made = view);

        var added = made ?? throw new InvalidOperationException($"No {typeof(T).Name} can be made of {data?.GetType().Name}.");
        lifetime.OnEnd(() =>
        {
            if (views.IsManaging(added))
                views.Remove(added);
        });
        return added;
    }

    /// <summary>Makes the view from the record that is named after it.</summary>
    /// <inheritdoc cref="AddView{T}"/>
    public static T AddView<T>(this Lifetime lifetime, ScreenServices services, Transform? parent = null)
        where T : class, IView => lifetime.AddView<T>(services.viewManager, services.viewDataManager.GetOfView<T>(), parent);

    /// <summary>The same for a record of another name.</summary>
    /// <inheritdoc cref="AddView{T}"/>
    public static TView AddView<TView, TData>(this Lifetime lifetime, ScreenServices services, Transform? parent = null)
        where TView : class, IView
        where TData : class, IViewData =>
        lifetime.AddView<TView>(services.viewManager, services.viewDataManager.Get<TData>(), parent);

    /// <summary>Layers a view's pictures, then its labels.</summary>
    public static void Layer(this Lifetime lifetime, ILayerManager layers, ViewTemplate view, int elementsLayer, int textLayer)
    {
        lifetime.Layer(layers, view.layerableElements, elementsLayer);
        lifetime.Layer(layers, view.layerableText, textLayer);
    }

    public static void Layer(this Lifetime lifetime, ILayerManager layers, ILayerable layerable, int sortingLayerId)
    {
        layers.Add(layerable, sortingLayerId);
        lifetime.OnEnd(() => layers.Remove(layerable));
    }

    public static void Layer(this Lifetime lifetime, ILayerManager layers, LayerableGroup group, int sortingLayerId)
    {
        layers.Add(group, sortingLayerId);
        lifetime.OnEnd(() => layers.Remove(group));
    }

    /// <returns>The sound, or null if it isn't there.</returns>
    public static Sound? PlayLooped(this Lifetime lifetime, ScreenServices services, string soundId)
    {
        var sound = (services.audioController as ClipAudioController)?.PlayLooped(soundId);
        if (sound is not null)
            lifetime.OnEnd(sound.Stop);
        return sound;
    }

    /// <summary>Calls it every frame, also while its object is inactive.</summary>
    public static void Update(this Lifetime lifetime, IGlobalUpdateManager updates, IUpdateable updateable)
    {
        updates.AddToUpdate(updateable);
        lifetime.OnEnd(() => updates.RemoveFromUpdate(updateable));
    }

    public static void Subscribe(this Lifetime lifetime, ITimerService timers, ITimerListener listener, float duration, bool loop)
    {
        if (!timers.Subscribe(listener, duration, out var id, loop))
            return;

        lifetime.OnEnd(() =>
        {
            if (timers.Contains(id))
                timers.Unsubscribe(id);
        });
    }

    /// <summary>Runs a sequence that, unlike a component's own, goes on while the object is inactive.</summary>
    public static void Run(this Lifetime lifetime, IEnumerator steps)
    {
        if (lifetime.HasEnded)
            return;

        var running = lifetime.Nested();
        var task = new Task(steps, autoStart: false);
        task.Finished += _ => running.End();
        running.OnEnd(task.Stop);
        task.Start();
    }

    public static void After(this Lifetime lifetime, float seconds, Action action) => lifetime.Run(Later(seconds, action));

    /// <summary>Calls it now, and again after each period.</summary>
    public static void Every(this Lifetime lifetime, float seconds, Action action) => lifetime.Run(Repeat(seconds, action));

    /// <summary>Calls the game server. An answer that comes after the lifetime has ended is dropped.</summary>
    public static void Call(
        this Lifetime lifetime,
        IBackendManager backend,
        string path,
        Dictionary<string, string>? fields,
        OnServiceCallSuccess onReply,
        OnServiceCallError onError
    ) =>
        backend.MakeServiceCallAsync(
            path,
            fields,
            reply =>
            {
                if (!lifetime.HasEnded)
                    onReply(reply);
            },
            (error, message) =>
            {
                if (!lifetime.HasEnded)
                    onError(error, message);
            }
        );

    private static IEnumerator Later(float seconds, Action action)
    {
        yield return new Seconds(seconds);
        action();
    }

    private static IEnumerator Repeat(float seconds, Action action)
    {
        while (true)
        {
            action();
            yield return new Seconds(seconds);
        }
    }
}
