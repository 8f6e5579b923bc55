using Vantor.ContentTools;

return CommandLine.Run(args,
    new BuildCommand(
        new ContentFiles()),
    new DumpCommand(),
    new DamageCommand());
