using Microsoft.Extensions.Configuration;
using Vantor.Server;

// "--url http://127.0.0.1:5080 --players FILE": the names are those of the settings.
var alone = new ServerSettings { Url = "http://127.0.0.1:5080", Players = "players.db" };
var given = new ConfigurationBuilder().AddCommandLine(args).Build();
given.Bind(alone);

await using var services = OnlineServices.Start(alone);
Console.WriteLine($"The game's online services listen at {services.Address}");
await services.WaitForEnd();
