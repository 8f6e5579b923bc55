namespace Tessaro.Core;

/// <summary>The dispatcher for objects that know only the framework.</summary>
public sealed class GlobalUpdateManagerLinkedList
    : UpdateDispatcher<IUpdateable, ILateUpdateable, IFixedUpdateable>,
        IGlobalUpdateManager;
