using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Finds the tiles of a canvas that look different from the last frame.</summary>
internal sealed class Damage
{
    private const int TileSize = 64;

    /// <summary>How many commands may come, go or change in one place before the comparison loses its way and draws more.</summary>
    private const int LongestChange = 48;

    private readonly List<Tile> changed = [];
    private Tile[] tiles = [];
    private SKSizeI size;
    private int columns;

    /// <param name="before">What the canvas shows; null if that is unknown.</param>
    /// <returns>Good until the next call.</returns>
    public List<Tile> Find(DrawList now, DrawList? before)
    {
        if (size != now.Size)
            Resize(now.Size);

        foreach (var tile in changed)
            tile.FirstChange = Tile.None;
        changed.Clear();
        if (before?.Size == size)
            Compare(now.Commands, before.Commands);
        else
            Mark(new SKRectI(0, 0, size.Width, size.Height), 0);
        return changed;
    }

    private void Resize(SKSizeI next)
    {
        size = next;
        columns = (size.Width + TileSize - 1) / TileSize;
        tiles = new Tile[columns * ((size.Height + TileSize - 1) / TileSize)];
        for (var i = 0; i < tiles.Length; i++)
        {
            var (left, top) = (i % columns * TileSize, i / columns * TileSize);
            tiles[i] = new Tile(
                new SKRectI(left, top, Math.Min(left + TileSize, size.Width), Math.Min(top + TileSize, size.Height))
            );
        }
    }

    /// <summary>Goes through both lists side by side, and marks what has no partner in the other one.</summary>
    private void Compare(ReadOnlySpan<DrawCommand> now, ReadOnlySpan<DrawCommand> before)
    {
        int i = 0,
            j = 0;
        while (i < now.Length && j < before.Length)
        {
            if (now[i] == before[j])
            {
                i++;
                j++;
                continue;
            }

            var (added, removed) = MeasureChange(now[i..], before[j..]);
            Mark(now.Slice(i, added), i, i + added);
            Mark(before.Slice(j, removed), i, i + added);
            i += added;
            j += removed;
        }

        Mark(now[i..], i, now.Length);
        Mark(before[j..], i, now.Length);
    }

    /// <summary>How many commands to leave out of each list until both go on alike.</summary>
    private static (int Added, int Removed) MeasureChange(ReadOnlySpan<DrawCommand> now, ReadOnlySpan<DrawCommand> before)
    {
        for (var length = 1; length < LongestChange; length++)
        {
            if (length < now.Length && length < before.Length && now[length] == before[length])
                return (length, length);
            if (length < now.Length && now[length] == before[0])
                return (length, 0);
            if (length < before.Length && now[0] == before[length])
                return (0, length);
        }

        return (1, 1);
    }

    /// <param name="place">Of the first command in the new frame, or of what stands there instead. The others follow it.</param>
    /// <param name="end">Where both frames go on alike.</param>
    private void Mark(ReadOnlySpan<DrawCommand> commands, int place, int end)
    {
        for (var i = 0; i < commands.Length; i++)
        {
            if (commands[i].Draws)
                Mark(commands[i].Box, Math.Min(place + i, end));
        }
    }

    private void Mark(SKRectI box, int place)
    {
        for (var y = box.Top / TileSize; y * TileSize < box.Bottom; y++)
        {
            for (var x = box.Left / TileSize; x * TileSize < box.Right; x++)
            {
                var tile = tiles[y * columns + x];
                if (tile.FirstChange == Tile.None)
                    changed.Add(tile);
                tile.FirstChange = Math.Min(tile.FirstChange, place);
            }
        }
    }
}

/// <summary>
/// A part of the canvas that is always drawn by itself and all of it. Cut in another place, a turned edge would be smoothed a
/// little differently, and the picture would depend on what has moved before.
/// </summary>
internal sealed class Tile(SKRectI area)
{
    public const int None = int.MaxValue;

    public SKRectI Area { get; } = area;

    /// <summary>The first of the frame's commands that draws something else here than in the last frame.</summary>
    public int FirstChange { get; set; } = None;

    /// <summary>The pixels as they were after the first <see cref="KeptSteps"/>, for what moves before a still background.</summary>
    public uint[]? Kept { get; set; }

    /// <summary>See <see cref="CommandPlayer.CountSteps"/>.</summary>
    public int KeptSteps { get; set; }
}
