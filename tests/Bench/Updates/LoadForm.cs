namespace Vantor.Bench;

/// <summary>How the objects of an <see cref="UpdateLoad"/> are made and called.</summary>
internal enum LoadForm
{
    EngineComponent,
    ManagedComponent,
    ManagedObject,
}
