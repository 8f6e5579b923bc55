using System.Threading.Tasks;
using Microsoft.Extensions.Configuration;
using Vantor.Server;

const string Help = """
    --url URL          where the services listen; http://127.0.0.1:5080 unless it is set
    --players FILE     keeps the players; players.db in a folder of its own, away from the program, unless it is set
    --content FOLDER   the built content, if not the one beside the program
    --secrets FILE     those of the games that play here, if not the ones beside the program
    --proxy ADDRESS    the proxy in front of it, if that adds its visitors to X-Forwarded-For
    --practiceStore true   gives players pocket money, and sells what costs some
    --debug true       lets games cheat
    """;

if (args is ["--help"])
{
    Console.WriteLine(Help);
    return 0;
}

var settings = new ServerSettings { Url = "http://127.0.0.1:5080", PracticeStore = false };
try
{
    new ConfigurationBuilder().AddCommandLine(args).Build().Bind(settings, options => options.ErrorOnUnknownConfiguration = true);
}
catch (InvalidOperationException)
{
    Console.Error.WriteLine(Help);
    return 2;
}

var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
_ = new EndOfSession(() => end.TrySetResult());
OnlineServices services;
try
{
    var home = Environment.GetFolderPath(
        Environment.SpecialFolder.LocalApplicationData,
        Environment.SpecialFolderOption.DoNotVerify
    );
    settings = settings with { Players = settings.Players ?? PlayersFile.Find(home, AppContext.BaseDirectory) };
    services = OnlineServices.Start(settings);
}
catch (Exception problem) // a wrong address, or a file or port that another program has
{
    Console.Error.WriteLine($"The server can't start: {problem.Message}");
    Console.Error.WriteLine("--url sets another address, --players another place for the players."); // a service may have no home
    return 1;
}

await using (services)
{
    Console.WriteLine($"The game's online services listen at {services.Address}");
    var count = services.Database.Read(database => database.Find("SELECT count(*) FROM players")); // 0 tells of a wrong place
    Console.WriteLine($"They keep the players in {Path.GetFullPath(settings.Players)} ({count} so far)");
    await end.Task;
}

return 0;
