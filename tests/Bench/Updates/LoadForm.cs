namespace Vantor.Bench;

/// <summary>Who calls the objects of an <see cref="UpdateLoad"/>, and what they are.</summary>
internal enum LoadForm
{
    EngineComponent,
    ManagedComponent,
    ManagedObject,
}
