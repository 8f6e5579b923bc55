namespace Tessaro.Engine.Tests;

internal enum Mood
{
    Calm,
    Wild,
}
