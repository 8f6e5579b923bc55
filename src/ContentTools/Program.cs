using Vantor.ContentTools;

return CommandLine.Run(
    args,
    new BuildCommand(new ContentFiles(), new AssetBundles(), new ServedFiles(), new NewsFiles()),
    new DumpCommand(),
    new DamageCommand()
);
