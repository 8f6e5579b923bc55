namespace Vantor.Server.Tests;

/// <summary>Runs over every registered call, and finds its fields by what the server asks for: a new call needs no line here.</summary>
public sealed class HostileCallTests : IDisposable
{
    private const int Repeats = 300;

    private readonly HostileGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void No_value_of_a_field_makes_a_call_fail_or_keep_too_much()
    {
        foreach (var path in game.Paths)
        {
            game.SignInAnew();
            var (fields, best, done) = (new SortedSet<string>(), new Dictionary<string, string>(), new List<string>());
            var isAccepted = HostileGame.IsSuccess(game.Call(path, best, fields));
            for (; fields.Except(done).FirstOrDefault() is { } field; done.Add(field))
            {
                foreach (var value in HostileValues.Ids.Concat(HostileValues.Texts))
                {
                    var given = new Dictionary<string, string>(best) { [field] = value };
                    if (HostileGame.IsSuccess(game.Call(path, given, fields)) && !isAccepted)
                        (best, isAccepted) = (given, true); // from here on the other fields meet the whole call
                }
            }

            foreach (var field in fields)
                Repeat(path, number => new(best) { [field] = $"{number}".PadLeft(8000, 'x') });
            Repeat(path, _ => best);
        }

        Assert.True(!game.Faults.Any(), string.Join(Environment.NewLine, game.Faults));
    }

    [Fact]
    public void No_state_makes_a_save_or_the_next_start_fail()
    {
        var honest = game.SignInAnew();
        var collect = HostileGame.Action(
            nameof(VantorCollectFromBusinessAction),
            [new("businessId", "\"VantorScheme1\""), new("count", "1"), new("skipTimeCheck", "true")]
        );
        var keys = honest.Keys.Append("VantorContent1.VantorScheme1.startProductionTime").DistinctBy(key => key.Split('.')[^1]);
        foreach (var key in keys.Concat(["", ".", "VantorContent", "VantorContent1.", ".amount"]))
        {
            foreach (var value in HostileValues.Texts)
                game.Save([collect], new(honest) { [key] = value });
            Assert.True(HostileGame.IsSuccess(game.Begin()));
        }

        for (var number = 0; number < 20; number++)
        {
            foreach (
                var key in new[]
                {
                    $"{number}",
                    $"VantorContent{number}.x",
                    $"{number}.amount",
                    $"VantorContent1.Currency{number}.amount",
                }
            )
                game.Save([collect], new(honest) { [key] = new('1', 200_000) });
            game.Save([collect], Enumerable.Range(0, 30_000).ToDictionary(index => $"{number}.Currency{index}.amount", _ => "5"));
            game.Begin();
        }

        Assert.True(!game.Faults.Any(), string.Join(Environment.NewLine, game.Faults));
    }

    private void Repeat(string path, Func<int, Dictionary<string, string>> makeFields)
    {
        game.SignInAnew();
        for (var number = 0; number < Repeats; number++)
            game.Call(path, makeFields(number));
    }
}
