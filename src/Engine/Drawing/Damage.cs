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
    private int lastTidied;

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
        if (changed.Count > 0)
            HandOut(now.Commands);
        tiles[lastTidied = (lastTidied + 1) % tiles.Length].Tidy();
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
        for (var row = FirstRow(box); row * TileSize < box.Bottom; row++)
        {
            foreach (var tile in TilesIn(box, row))
            {
                if (tile.FirstChange == Tile.None)
                    changed.Add(tile);
                tile.FirstChange = Math.Min(tile.FirstChange, place);
            }
        }
    }

    /// <summary>Tells each changed tile what it consists of.</summary>
    private void HandOut(ReadOnlySpan<DrawCommand> commands)
    {
        foreach (var tile in changed)
            tile.Commands.Clear();
        for (var i = 0; i < commands.Length; i++)
        {
            var box = commands[i].Box;
            for (var row = FirstRow(box); row * TileSize < box.Bottom; row++)
            {
                foreach (var tile in TilesIn(box, row))
                {
                    if (tile.FirstChange != Tile.None)
                        tile.Commands.Add(i);
                }
            }
        }
    }

    private static int FirstRow(SKRectI box) => box.Top / TileSize;

    private ReadOnlySpan<Tile> TilesIn(SKRectI box, int row)
    {
        var (first, end) = (box.Left / TileSize, (box.Right + TileSize - 1) / TileSize);
        return tiles.AsSpan(row * columns + first, end - first);
    }
}
