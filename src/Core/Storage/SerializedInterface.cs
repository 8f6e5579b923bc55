namespace Tessaro.Core;

/// <summary>Lets a record refer to an engine object by what it can do.</summary>
public abstract class SerializedInterface
{
    public abstract Type GetInterfaceType();
}
