using Tessaro.Engine;

namespace Vantor;

/// <summary>Marks the part of a view that explains the platform's question about tracking.</summary>
public sealed class ATTSoftPromptConfig : Component;
