/*
 * Checks how LayerManager hands out sorting orders to sets of sprites on a layer. Set builds a set
 * from authored orders and Orders prints what the renderers hold afterwards, so a test can compare
 * whole bands as text. Sets on one layer take successive bands from 0 up, and calls that add,
 * insert or update rewrite the renderers directly. Mistakes are expected in ui.Log rather than as
 * exceptions.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class LayerManagerTests : IDisposable
{
    private const int Low = 0;
    private const int High = 2;

    private readonly TestUi ui = new();

    private LayerManager Layers => ui.Layers;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Each_has_a_band_of_its_own_and_gaps_close_when_asked()
    {
        // A set's lowest order moves to the start of its band and inner gaps stay: 5 and 7 become
        // 0 and 2, so the next set starts at 3.
        var (wide, single, pair) = (Set(5, 7), Set(3), Set(0, 1));
        foreach (var set in new[] { wide, single, pair })
            Layers.Add(set, Low);
        Assert.Equal(["0 2", "3", "4 5"], Orders(wide, single, pair));

        // Removing leaves the hole at 3. The inserted pair takes 3 and 4, which pushes the later
        // pair from 4 to 5.
        Layers.Remove(single);
        Assert.Equal(["0 2", "4 5"], Orders(wide, pair));
        var other = Set(0, 1);
        Layers.InsertBefore(other, pair); // fills the gap and pushes on only as far as needed
        Assert.Equal(["0 2", "3 4", "5 6"], Orders(wide, other, pair));
        Layers.Add(single, Low);
        Assert.Equal(["7"], Orders(single));

        Layers.Remove(wide);
        // Updating the whole layer closes holes, so the lowest set moves from 3 to 0.
        Layers.Update(Low);
        Assert.Equal(["0 1", "2 3", "4"], Orders(other, pair, single));
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void A_set_that_is_added_again_comes_to_the_top_of_the_layer()
    {
        var (first, second) = (Set(0), Set(0));
        Layers.Add(first, Low);
        Layers.Add(second, Low);
        Layers.Add(first, Low);
        Assert.True(Layers.IsInOrder(second, first, mustBeDirectlyAdjacent: true, mustBeOnSameLayer: true));

        // Adding it to another layer takes it off the old one, and orders there start from 0
        // again.
        Layers.Add(second, High);
        Assert.Equal((High, 0), (second.GetRenderers()[0].Layer, second.GetRenderers()[0].Order));
        Assert.True(Layers.IsInOrder(first, second, mustBeDirectlyAdjacent: true, mustBeOnSameLayer: false)); // nothing is on the layer between
        Assert.False(Layers.IsInOrder(first, second, mustBeDirectlyAdjacent: false, mustBeOnSameLayer: true));
        Assert.False(Layers.IsInOrder(second, first, mustBeDirectlyAdjacent: false, mustBeOnSameLayer: false));
    }

    [Fact]
    public void A_view_that_grew_pushes_the_later_ones_up()
    {
        var (first, second) = (Set(0), Set(0));
        foreach (var set in new[] { Set(0), first, second })
            Layers.Add(set, High);

        var child = Set(0, 0);
        // The first set stands at 1, so the child's two equal orders both become 2. The update
        // then moves the second set from 2 to 3 and puts the new renderers on the right layer.
        child.ShiftOrdersAbove(first);
        first.Add(child);
        Layers.Update(first, checkForNewComponents: true);
        Assert.Equal(["1 2 2", "3"], Orders(first, second));
        Assert.All(first.GetRenderers(), renderer => Assert.Equal(High, renderer.Layer));

        foreach (var renderer in first.GetRenderers())
            renderer.Object.Destroy(); // what is gone is left alone
        Layers.Add(first, Low);
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void What_stood_on_several_layers_keeps_its_order_on_one()
    {
        var set = Set(0, 0, 1);
        var (top, bottom, label) = (set.GetRenderers()[0], set.GetRenderers()[1], set.GetRenderers()[2]);
        // Its order of 0 alone would put it before the label's 1; the layer has to count first,
        // and new orders from 0 then keep that sequence.
        top.Layer = High; // everything else is authored alike

        set.SortComponents();
        Assert.Equal([bottom, label, top], set.GetRenderers());
        Assert.Equal(["0 1 2"], Orders(set));
    }

    [Fact]
    public void Empty_sets_and_mistakes_do_no_harm()
    {
        var (empty, lost, known) = (Set(), Set(0), Set(0));
        Layers.Add(empty, Low);
        Layers.Add(known, Low);
        Assert.Equal(["1"], Orders(known)); // an empty one still has its place, below which others can be put

        // Layer 9 doesn't exist, so this set stays unmanaged. Inserting next to it and updating it
        // with a check for new components are logged; asking for its order, removing it and a
        // plain update stay silent.
        Layers.Add(lost, 9);
        Layers.InsertAfter(known, lost);
        Layers.Update(lost, checkForNewComponents: true);
        Assert.False(Layers.IsInOrder(known, lost, false, false));
        Layers.Remove(lost);
        Layers.Remove(lost);
        Layers.Update(lost, checkForNewComponents: false);

        Assert.Equal(
            [
                "LayerManager could not find SortingLayer with id: 9",
                "Tried to insert 'LayerableComponentSet_Unnamed' after ILayerable 'LayerableComponentSet_Unnamed' that isn't being managed.",
                "Tried to Update ILayerable 'LayerableComponentSet_Unnamed' that isn't being managed.",
            ],
            ui.Log
        );
    }

    private static string[] Orders(params LayerableComponentSet[] sets) =>
        [.. sets.Select(set => string.Join(' ', set.GetRenderers().Select(renderer => renderer.Order)))];

    private static LayerableComponentSet Set(params int[] orders)
    {
        var set = new LayerableComponentSet();
        foreach (var order in orders)
            set.Add(new SceneObject("picture").Add(new Sprite { Order = order }));
        return set;
    }
}
