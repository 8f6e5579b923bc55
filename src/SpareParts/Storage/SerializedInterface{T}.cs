using System.Text.Json.Serialization;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <inheritdoc/>
public class SerializedInterface<T>(T? target) : SerializedInterface, ISerializationHooks
    where T : class
{
    private T? asInterface = target;

    /// <summary>The object, as the record stores it. JSON can't refer to one: read from a file, this is null.</summary>
    [JsonIgnore]
    public Component? _target;

    [JsonConstructor]
    public SerializedInterface()
        : this(null) { }

    public T? AsInteface() => asInterface;

    public override Type GetInterfaceType() => typeof(T);

    public virtual void OnBeforeSerialize() => _target = asInterface as Component;

    public virtual void OnAfterDeserialize() => asInterface = _target as T;
}

/// <summary>Lets a record refer to an engine object by what it can do.</summary>
public abstract class SerializedInterface
{
    public abstract Type GetInterfaceType();
}
