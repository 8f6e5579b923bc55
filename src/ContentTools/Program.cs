using Vantor.ContentTools;

return CommandLine.Run(args, new BuildCommand(new ContentFiles(), new AssetBundles()), new DumpCommand(), new DamageCommand());
