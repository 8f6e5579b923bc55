using System.Reflection;

namespace Tessaro.Engine;

/// <summary>An authored animation.</summary>
public sealed class Clip
{
    internal Clip(string name) => Name = name;

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; private set; }

    /// <summary>Whether it begins again at its end.</summary>
    public bool Loops { get; internal init; }

    /// <summary>Whether it also goes on while nobody touches the window, because it shows that something is being done.</summary>
    public bool IsRestless { get; internal init; }

    /// <summary>The clip that follows.</summary>
    internal string? Then { get; init; }

    /// <summary>The trigger that starts it.</summary>
    internal string? On { get; init; }

    /// <summary>The switch that keeps it running.</summary>
    internal string? While { get; init; }

    internal List<ClipTrack> Tracks { get; } = [];

    /// <summary>In the order of their times.</summary>
    internal List<ClipCall> Calls { get; } = [];

    public override string ToString() => Name;

    internal void Add(ClipTrack track)
    {
        Tracks.Add(track);
        Length = Math.Max(Length, track.End);
    }

    internal void Add(ClipCall call)
    {
        Calls.Insert(Calls.FindLastIndex(one => one.Time <= call.Time) + 1, call);
        Length = Math.Max(Length, call.Time);
    }
}

/// <summary>A method that a clip calls at a certain time.</summary>
internal sealed record ClipCall(float Time, int Target, MethodInfo Method, object?[] Arguments)
{
    public void Run(object target) => Method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Arguments, null);
}
