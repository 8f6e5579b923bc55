using Vantor.ContentTools;

return CommandLine.Run(
    args,
    new BuildCommand(new ContentFiles(), new AssetBundles(), new ServedFiles()),
    new DumpCommand(),
    new DamageCommand()
);
