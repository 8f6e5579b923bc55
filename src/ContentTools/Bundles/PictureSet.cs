using System.Collections.Concurrent;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>All pictures of the content: those that lie in its folders, and those that are made of them.</summary>
public sealed class PictureSet
{
    private readonly Dictionary<string, Drawing> drawings = [];
    private readonly PictureSettings settings;

    /// <param name="folder">Where the settings lie.</param>
    /// <exception cref="ContentFaultException">Some of them are no pictures, or the settings are wrong.</exception>
    public PictureSet(string folder, IReadOnlyList<SourceAsset> assets)
    {
        settings = new PictureSettings(folder);
        var faults = new ConcurrentBag<ContentFault>();
        var pictures = assets.Where(asset => asset.IsPicture).AsParallel().AsOrdered();
        foreach (var (name, drawing) in pictures.Select(asset => (asset.AssetName, Read(asset, faults))))
        {
            if (drawing is not null)
                drawings.Add(name, drawing);
        }

        ContentFaultException.ThrowIfAny(faults);
        foreach (var (name, drawing) in settings.Make(drawings).ToList())
        {
            var asset = new SourceAsset(name + ".png", "");
            Made.Add(asset);
            drawings.Add(asset.AssetName, drawing);
        }

        settings.CheckStretches(drawings.Keys);
    }

    /// <summary>The pictures that have no file.</summary>
    public List<SourceAsset> Made { get; } = [];

    public Drawing this[string assetName] => drawings[assetName];

    /// <summary>What a bundle's index says of a picture before it is drawn: all its parts, but not where they stand.</summary>
    public DrawingEntry Describe(SourceAsset picture)
    {
        var drawing = drawings[picture.AssetName];
        return new DrawingEntry
        {
            size = drawing.Size,
            insets = [.. settings.InsetsOf(Path.GetFileNameWithoutExtension(picture.Name))],
            part = [Somewhere(new PartEntry()), .. drawing.Groups.Select(group => Somewhere(group.ToEntry()))],
            piece = [.. drawing.Groups.Select(group => group.IsDrawn ? Somewhere(group.ToEntry()) : group.ToEntry())],
        };
    }

    private static PartEntry Somewhere(PartEntry part)
    {
        part.region = [0, 0, 1, 1];
        return part;
    }

    private static Drawing? Read(SourceAsset asset, ConcurrentBag<ContentFault> faults)
    {
        try
        {
            return Drawing.Read(asset.FullPath);
        }
        catch (InvalidDataException exception)
        {
            faults.Add(ContentFault.In(asset.FullPath, exception));
            return null;
        }
    }
}
