namespace Tessaro.Engine;

/// <summary>
/// A value that depends on another one, authored with the keys of clips: "0: 1, .5: .8 linear, 1: .5". Before the first key and
/// after the last one the value doesn't change.
/// </summary>
public sealed class Curve
{
    private readonly Key<float>[] keys;

    private Curve(Key<float>[] keys) => this.keys = keys;

    /// <exception cref="FormatException">The message says what to write instead.</exception>
    public static Curve Parse(string text) => new(KeyReader.ReadKeys(text, KeyReader.Number));

    public float Evaluate(float at) => Key<float>.ValueAt(keys, at, float.Lerp);
}
