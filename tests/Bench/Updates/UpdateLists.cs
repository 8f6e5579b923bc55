namespace Vantor.Bench;

[Flags]
internal enum UpdateLists
{
    Update = 1,
    LateUpdate = 2,
    FixedUpdate = 4,
}
