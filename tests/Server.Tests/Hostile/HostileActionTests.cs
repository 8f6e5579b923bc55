using System.Reflection;

namespace Vantor.Server.Tests;

/// <summary>Runs over every action class of the game and its public fields: a new action needs no line here.</summary>
public sealed class HostileActionTests : IDisposable
{
    private const int ActionsInLongBatch = 500;

    private readonly HostileGame game = new();

    private static IEnumerable<Type> Actions =>
        typeof(IAction).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IAction)));

    public void Dispose() => game.Dispose();

    [Fact]
    public void No_value_of_a_field_makes_an_action_fail_or_keep_too_much()
    {
        foreach (var action in Actions)
        {
            game.SignInAnew();
            var fields = action.GetFields(BindingFlags.Instance | BindingFlags.Public);
            var best = fields.ToDictionary(
                field => field.Name,
                field => HostileValues.LikelyJson(field.Name, field.FieldType, game.Now)
            );
            var isAccepted = Send(action, best);
            foreach (var field in fields)
            {
                var ids = field.FieldType == typeof(string) ? HostileValues.Ids.Select(id => $"\"{id}\"") : [];
                foreach (var value in ids.Concat(HostileValues.Json))
                {
                    var given = new Dictionary<string, string>(best) { [field.Name] = value };
                    if (Send(action, given) && !isAccepted)
                        (best, isAccepted) = (given, true); // from here on the other fields meet the whole rule
                }

                Send(action, best.Where(other => other.Key != field.Name).ToDictionary());
            }

            game.Save(Enumerable.Repeat(HostileGame.Action(action.Name, best), ActionsInLongBatch));
            Assert.True(HostileGame.IsSuccess(game.Begin()), $"The player can't start after a hostile {action.Name}.");
        }

        Assert.True(!game.Faults.Any(), string.Join(Environment.NewLine, game.Faults));
    }

    [Fact]
    public void Every_action_is_answered_before_the_season_has_begun()
    {
        foreach (var action in Actions)
        {
            game.SignInBetweenSeasons();
            Send(
                action,
                action
                    .GetFields(BindingFlags.Instance | BindingFlags.Public)
                    .ToDictionary(field => field.Name, field => HostileValues.LikelyJson(field.Name, field.FieldType, game.Now))
            );
        }

        Assert.True(!game.Faults.Any(), string.Join(Environment.NewLine, game.Faults));
    }

    private bool Send(Type action, Dictionary<string, string> fields) =>
        HostileGame.IsSuccess(game.Save([HostileGame.Action(action.Name, fields)]));
}
