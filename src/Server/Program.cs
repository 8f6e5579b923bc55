using Vantor;
using Vantor.Server;

var url = args is ["--url", var given] ? given : "http://127.0.0.1:5080";
await using var services = OnlineServices.Start(new ServerSettings { Url = url, Secrets = BackendSecrets.Read() });
Console.WriteLine($"The game's online services listen at {services.Address}");
await services.WaitForEnd();
