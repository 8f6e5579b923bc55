using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tessaro.Engine;

/// <summary>What authored files may say about a component or record class, with all that it inherits.</summary>
internal sealed class AuthoredClass
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<(Type Type, bool IsPlain), AuthoredClass> Known = new();

    private readonly Dictionary<string, AuthoredMember> members = [];
    private readonly AuthoredClass? inherited;
    private readonly Lazy<IReadOnlyList<AuthoredMember>> required;

    private AuthoredClass(Type type, bool isPlain)
    {
        (Type, IsPlain) = (type, isPlain);
        AddMembers();
        if (type.BaseType is { } parent && parent != typeof(object))
        {
            inherited = Of(parent, isPlain);
            foreach (var (name, member) in inherited.members)
                members.TryAdd(name, member); // what a class declares hides what it inherits
        }
        required = new(FindRequired);
    }

    public Type Type { get; }

    /// <summary>Files may set all of its fields, marked or not.</summary>
    public bool IsPlain { get; }

    public IEnumerable<AuthoredMember> Members => members.Values;

    /// <summary>Those that have no value unless a file gives one.</summary>
    public IReadOnlyList<AuthoredMember> Required => required.Value;

    public IEnumerable<string> MethodNames =>
        Type.GetMethods(Own).Where(IsAuthored).Select(method => method.Name).Concat(inherited?.MethodNames ?? []);

    public static AuthoredClass Of(Type type, bool isPlain = false) =>
        Known.GetOrAdd((type, isPlain), one => new AuthoredClass(one.Type, one.IsPlain));

    public AuthoredMember? Find(string name) => members.GetValueOrDefault(name);

    /// <summary>Looks for this one only: the runtime keeps in memory whatever it was asked for, and few files call methods.</summary>
    public MethodInfo? FindMethod(string name) =>
        Type.GetMember(name, MemberTypes.Method, Own).Cast<MethodInfo>().FirstOrDefault(IsAuthored)
        ?? inherited?.FindMethod(name);

    public object Make() =>
        IsPlain && Type.GetConstructor(Own, []) is null ? MakeEmpty() : Activator.CreateInstance(Type, nonPublic: true)!;

    /// <summary>A plain record whose constructors all want values: its texts and lists begin empty.</summary>
    private object MakeEmpty()
    {
        var made = RuntimeHelpers.GetUninitializedObject(Type);
        foreach (var member in Members)
        {
            if (member.Type == typeof(string))
                member.Set(made, "");
            else if (member.Type.IsArray)
                member.Set(made, Array.CreateInstanceFromArrayType(member.Type, 0));
        }

        return made;
    }

    private static bool IsAuthored(MethodInfo method) => method.IsDefined(typeof(AuthoredAttribute));

    private void AddMembers()
    {
        var isRecord = Type.IsDefined(typeof(AuthoredAttribute), inherit: false) && !Type.IsSubclassOf(typeof(Component));
        foreach (var field in Type.GetFields(Own))
        {
            if (
                IsPlain
                || field.IsDefined(typeof(AuthoredAttribute))
                || (isRecord && field is { IsPublic: true, IsInitOnly: false })
            )
            {
                Add(field);
            }
        }

        foreach (var property in Type.GetProperties(Own))
        {
            if (property.IsDefined(typeof(AuthoredAttribute)))
                Add(property);
        }
    }

    private void Add(MemberInfo info)
    {
        var member = new AuthoredMember(info);
        members.TryAdd(member.Name, member);
    }

    private IReadOnlyList<AuthoredMember> FindRequired()
    {
        var wanting = members.Values.Where(member => !member.AllowsNull).ToList();
        if (wanting.Count == 0)
            return [];

        var made = Make();
        return [.. wanting.Where(member => member.Get(made) is null)];
    }
}
