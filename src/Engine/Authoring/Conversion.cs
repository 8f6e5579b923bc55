namespace Tessaro.Engine;

/// <summary>What a converter can look up while it reads a word.</summary>
public abstract class Conversion
{
    /// <summary>The whole name of the asset whose path ends like this: "ui-panel" of type <see cref="Picture"/>.</summary>
    public abstract string PathOf<T>(string name);

    /// <summary>The id, if there is a text with it.</summary>
    public abstract string TextId(string id);

    /// <summary>"ink", "ink 60%", "#2B1A3F".</summary>
    internal abstract Colour Colour(string text);

    internal abstract Type Class(string text);

    internal abstract AnimatorController Controller(string look);
}
