namespace Tessaro.Core;

/// <summary>The composition root: decides which implementation stands behind each interface.</summary>
public interface IContext
{
    DependencyContainer Bind();
}
