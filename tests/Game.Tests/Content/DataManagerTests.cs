/*
 * Tests how the DataManager files records under several types at once and finds, announces and
 * removes them. A small family of private classes and interfaces stands in for game records. Each
 * test starts with an empty manager on which Load has been called.
 */
namespace Vantor.Tests;

public class DataManagerTests
{
    private readonly DataManager data = new();

    public DataManagerTests() => data.Load(null);

    private interface IThing;

    private interface IFruit : IThing;

    /// <summary>
    /// Two steps above Apple, which makes it the base class under which an Apple must not be found.
    /// </summary>
    private class Root;

    private class Fruit : Root, IFruit;

    private class Apple : Fruit;

    private class Stone : IThing;

    [Fact]
    public void A_record_is_found_under_its_type_its_interfaces_and_its_direct_base_only()
    {
        var apple = new Apple();
        data.AddData("Apple1", apple);

        Assert.Same(apple, data.GetData<Apple>("Apple1"));
        Assert.Same(apple, data.GetData<IThing>("Apple1"));
        Assert.Same(apple, data.GetData<Fruit>("Apple1"));
        Assert.False(data.HasData<Root>("Apple1"));
    }

    [Fact]
    public void The_first_record_of_an_id_stays_and_every_addition_is_announced()
    {
        var announced = new List<string>();
        // The record's own class comes first among the types, so an Apple is announced as "Apple".
        data.onDataAdded += (_, types, ids) => announced.Add($"{types[0].Name} {string.Join(' ', ids)}");
        var first = new Apple();

        data.AddData("Apple1", first);
        data.AddData("Apple1", new Apple());
        data.AddDataCollection(["Apple2", "Apple3"], [new Apple(), new Apple()]);

        Assert.Same(first, data.GetData<Apple>("Apple1"));
        // The second Apple1 is announced although it isn't kept, and a collection makes one
        // announcement with all its ids.
        Assert.Equal(["Apple Apple1", "Apple Apple1", "Apple Apple2 Apple3"], announced);
    }

    [Fact]
    public void Missing_records_are_named()
    {
        data.AddData("Apple1", new Apple());

        Assert.Equal("Data id: Apple9 not found", Message(() => data.GetDataForIds<Apple>(["Apple1", "Apple9"])));
        // A type without records throws even for an empty list of ids, whereas the two queries
        // below just return nothing.
        Assert.Equal($"Data type: {typeof(Stone).FullName} not found", Message(() => data.GetDataForIds<Stone>([])));
        Assert.Empty(data.GetAllData<Stone>());
        Assert.Empty(data.GetData<Stone>(_ => true));

        static string Message(Action lookup) => Assert.Throws<DataNotFoundException>(lookup).Message;
    }

    [Fact]
    public void Removing_a_type_leaves_the_others_also_where_ids_are_shared()
    {
        var stone = new Stone();
        data.AddData("Thing1", stone);
        // Under IThing the id already belongs to the stone, so this apple is filed only under its
        // other types. Removing the apples must therefore take Thing2 out of IThing but leave
        // Thing1 there.
        data.AddData("Thing1", new Apple());
        data.AddData("Thing2", new Apple());

        data.RemoveAllData<Apple>();

        Assert.Empty(data.GetAllData<Apple>());
        Assert.Empty(data.GetAllData<Fruit>());
        Assert.Equal([stone], data.GetAllData<IThing>());
    }

    [Fact]
    public void Ids_without_records_are_refused_before_anything_is_filed()
    {
        // Two ids for one record: the counts must be compared first, or Apple1 would already be
        // filed when the error comes.
        Assert.Throws<ArgumentException>(() => data.AddDataCollection(["Apple1", "Apple2"], [new Apple()]));
        Assert.Empty(data.GetAllData<Apple>());
    }
}
