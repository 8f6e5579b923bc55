using Tessaro.Core;

namespace Vantor;

/// <summary>The game's one dispatcher of frames.</summary>
public sealed class VantorGlobalUpdateManager
    : UpdateDispatcher<IUpdateable, ILateUpdateable, IFixedUpdateable>,
        IGlobalUpdateManager;
