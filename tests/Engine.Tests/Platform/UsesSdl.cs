namespace Tessaro.Engine.Tests;

/// <summary>
/// Classes marked <c>[Collection(nameof(UsesSdl))]</c> run one after the other: SDL opens and closes windows and sound
/// devices safely in one thread only.
/// </summary>
[CollectionDefinition(nameof(UsesSdl))]
public sealed class UsesSdl;
