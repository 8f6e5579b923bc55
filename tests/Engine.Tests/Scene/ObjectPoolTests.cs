using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class ObjectPoolTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly ObjectPool pool;
    private readonly ObjectTemplate coin;
    private readonly List<string> heard = [];

    public ObjectPoolTests()
    {
        pool = stage.Get<ObjectPool>();
        stage.Set(heard);
        var library = stage.Get<AssetLibrary>();
        library.Classes.Add(typeof(FlyingCoin));
        library.Add("Coin.xml", "<FlyingCoin size='10 10'/>");
        coin = library.Find<ObjectTemplate>("Coin")!;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Objects_are_created_once_and_appear_in_their_place_at_each_use()
    {
        pool.Warm(coin, 1);
        var first = pool.Spawn(coin, new Vector3(3, 0, 0), stage.Root);
        pool.Despawn(first);
        var again = pool.Spawn(coin, new Vector3(4, 0, 0), stage.Root);
        var second = pool.Spawn(coin, new Vector3(5, 0, 0), stage.Root);

        Assert.Same(first, again);
        Assert.NotSame(first, second);
        Assert.Equal(["created", "at 3", "gone", "at 4", "created", "at 5"], heard);
    }

    [Fact]
    public void What_was_destroyed_meanwhile_isnt_handed_out_and_nothing_is_taken_back_twice()
    {
        var errors = new List<LogEntry>();
        stage.Logged += errors.Add;
        var first = pool.Spawn(coin, default, stage.Root);
        pool.Despawn(first);
        pool.Despawn(first);
        Assert.Single(errors);

        first.Destroy();
        Assert.True(pool.Spawn(coin, default, stage.Root).IsAlive);
    }

    private sealed class FlyingCoin : Component
    {
        private List<string> Heard => Stage.Get<List<string>>();

        protected override void OnCreated() => Heard.Add("created");

        protected override void OnEnabled() => Heard.Add($"at {Transform.Position.X}");

        protected override void OnDisabled() => Heard.Add("gone");
    }
}
