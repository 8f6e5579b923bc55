using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The schemes at the houses: a wide window has room for them on both sides of the game, so that the whole street is in sight. They
/// stay there whatever screen the middle shows. In any other window they stand in the list.
/// </summary>
public sealed class SchemeSidesView : LivingComponent, IView
{
    /// <summary>Of a scheme in full size.</summary>
    public const float RowHeight = 436;

    private const float SchemeWidth = 700;

    /// <summary>Smaller schemes couldn't be read.</summary>
    private const float LeastScale = 0.66f;

    /// <summary>Larger ones would hide the houses.</summary>
    private const float MostScale = 0.86f;

    /// <summary>From the window's edge.</summary>
    private const float LeastGap = 12;

    /// <summary>From the middle of the window, so that two rows are level with those of the list.</summary>
    private const float LowerEnd = -532;

    /// <summary>In a very wide window they still stand near the game.</summary>
    private const float MostGap = 90;

    private IReadOnlyList<SchemeContainerView> schemes = [];
    private SceneObject list = null!;
    private float mostRowHeight;
    private Lifetime? swelling;

    /// <summary>The schemes have moved here from the list, or back.</summary>
    public event Action? onMoved;

    public SceneObject gameObject => Object;

    /// <summary>Whether the schemes stand here now.</summary>
    public bool IsInUse { get; private set; }

    public bool Holds(Transform scheme) => scheme.Object.Parent == Object;

    /// <summary>In the list, the game would scroll to it.</summary>
    public void PointOut(Transform scheme)
    {
        swelling?.End();
        Spread();
        swelling = lifetime.Nested();
        swelling.Run(Swell(scheme));
    }

    /// <param name="schemes">From left to right and from top to bottom.</param>
    /// <param name="list">Where they stand in a narrower window, below the first ones.</param>
    /// <param name="rowHeight">That of the list. Where there are more rows than two, they are closer together.</param>
    public void Place(IReadOnlyList<SchemeContainerView> schemes, SceneObject list, float rowHeight)
    {
        (this.schemes, this.list, mostRowHeight) = (schemes, list, rowHeight);
        lifetime.Follow(Stage.Get<Screen>(), nameof(Screen.Resized), Spread);
        Spread();
    }

    private IEnumerator Swell(Transform scheme)
    {
        const int Times = 3; // the player looks elsewhere at first
        const float Seconds = 0.5f;
        const float Growth = 0.08f;

        var scale = scheme.LocalScale;
        for (var time = 0f; time < Times * Seconds && Holds(scheme); time += Clock.Delta)
        {
            scheme.LocalScale = scale * (1 + Growth * MathF.Abs(MathF.Sin(MathF.PI * time / Seconds)));
            yield return null;
        }

        Spread();
    }

    private void Spread()
    {
        var screen = Stage.Get<Screen>();
        var (room, height) = (screen.RoomBeside, screen.Canvas.Transform.Size.Y);
        var rows = (schemes.Count + 1) / 2;
        var rowHeight = Math.Min(mostRowHeight, (height - 2 * LeastGap) / Math.Max(1, rows));
        var scale = Math.Min(MostScale, Math.Min((room - 2 * LeastGap) / SchemeWidth, rowHeight / RowHeight));
        Move(isWide: schemes.Count > 0 && scale >= LeastScale);
        if (!IsInUse)
            return;

        var width = SchemeWidth * scale;
        var fromMiddle = Screen.CanvasWidth / 2 + Math.Min((room - width) / 2, MostGap) + width / 2;
        var firstRow = rows > 2 ? rows * rowHeight / 2 : LowerEnd + 2 * rowHeight;
        var top = firstRow - (rowHeight - RowHeight * scale) / 2;
        for (var i = 0; i < schemes.Count; i++)
        {
            var place = schemes[i].Transform;
            place.Pivot = new Vector2(0.5f, 1);
            place.AnchorMin = place.AnchorMax = new Vector2(0.5f);
            place.LocalScale = new Vector3(scale, scale, 1);
            place.Offset = new Vector2(i % 2 == 0 ? -fromMiddle : fromMiddle, top - i / 2 * rowHeight);
        }
    }

    private void Move(bool isWide)
    {
        if (isWide == IsInUse)
            return;

        IsInUse = isWide;
        var home = isWide ? Object : list;
        foreach (var scheme in schemes)
        {
            scheme.Object.SetParent(home);
            scheme.UpdateCorral();
            if (scheme.isHidden)
                scheme.Show(); // it was scrolled out of sight
        }

        if (isWide)
            Object.Get<Animator>()!.SetTrigger("Arrive");
        onMoved?.Invoke();
    }
}

[Authored]
public sealed class SchemeSidesViewData : ViewDataTemplate;
