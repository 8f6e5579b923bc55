using System.Reflection;

namespace Tessaro.Engine;

/// <summary>A field or property that authored files may set.</summary>
internal sealed class AuthoredMember
{
    private static readonly NullabilityInfoContext Nullability = new();

    private readonly FieldInfo? field;
    private readonly MethodInvoker? getter;
    private readonly MethodInvoker? setter;

    public AuthoredMember(MemberInfo member)
    {
        Name = member.GetCustomAttribute<AuthoredAttribute>()?.Name ?? NameInFiles(DeclaredName(member));
        IsLayer = member.IsDefined(typeof(LayerAttribute));
        NeedsClips = member.IsDefined(typeof(NeedsClipsAttribute));
        DeclaringType = member.DeclaringType!;
        if (member is FieldInfo ofField)
        {
            field = ofField;
            Type = ofField.FieldType;
        }
        else
        {
            var property = (PropertyInfo)member;
            Type = property.PropertyType;
            getter = MethodInvoker.Create(property.GetGetMethod(nonPublic: true)!);
            setter = MethodInvoker.Create(property.GetSetMethod(nonPublic: true)!);
        }

        AllowsNull = Type.IsValueType || IsNullable(member);
    }

    public string Name { get; }

    public Type Type { get; }

    public Type DeclaringType { get; }

    public bool IsLayer { get; }

    public bool NeedsClips { get; }

    public bool AllowsNull { get; }

    /// <summary>The type of one entry where the member is a list or an array.</summary>
    public Type? EntryType => EntryTypeOf(Type);

    public static Type? EntryTypeOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType)
            return null;

        var general = type.GetGenericTypeDefinition();
        return
            general == typeof(List<>)
            || general == typeof(IReadOnlyList<>)
            || general == typeof(IList<>)
            || general == typeof(IEnumerable<>)
            || general == typeof(IReadOnlyCollection<>)
            ? type.GetGenericArguments()[0]
            : null;
    }

    /// <summary>"_schemeName" and "SchemeName" are both "schemeName" in files.</summary>
    public static string NameInFiles(string name)
    {
        var plain = name.TrimStart('_');
        return plain.Length == 0 ? name : char.ToLowerInvariant(plain[0]) + plain[1..];
    }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : getter!.Invoke(owner);

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            setter!.Invoke(owner, value);
    }

    /// <summary>The compiler calls the field behind a property "&lt;name&gt;" and something more.</summary>
    private static string DeclaredName(MemberInfo member) => member.Name.TrimStart('<').Split('>')[0];

    private static bool IsNullable(MemberInfo member)
    {
        lock (Nullability) // it keeps what it has read, and isn't safe across threads
        {
            var info = member is FieldInfo field ? Nullability.Create(field) : Nullability.Create((PropertyInfo)member);
            return info.WriteState is not NullabilityState.NotNull;
        }
    }
}

/// <summary>This authored int is a sorting layer; files write the layer's name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LayerAttribute : Attribute;

/// <summary>
/// Marks an <see cref="Animator"/> field that falls back to the animator of its own object. A view must then either fill the
/// field or give that object a clip.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NeedsClipsAttribute : Attribute;
