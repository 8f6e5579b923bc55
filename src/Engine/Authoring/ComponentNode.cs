namespace Tessaro.Engine;

/// <summary>A component of a view, or a record, while its file is being read.</summary>
internal sealed class ComponentNode(AuthoredClass authoredClass, ObjectNode? on, int index)
{
    private readonly Dictionary<AuthoredMember, AuthoredValue> values = [];
    private readonly HashSet<AuthoredMember> unreadable = [];

    public AuthoredClass Class => authoredClass;

    /// <summary>The object that it is on; none for a record.</summary>
    public ObjectNode? On => on;

    public int Index => index;

    public Assignment[] Assignments => [.. values.Select(value => new Assignment(value.Key, value.Value))];

    public bool Is<T>() => authoredClass.Type.IsAssignableTo(typeof(T));

    public bool Has(AuthoredMember member) => values.ContainsKey(member) || unreadable.Contains(member);

    /// <summary>The file has a value that can't be read. So the field isn't reported as empty, too.</summary>
    public void NoteUnreadable(AuthoredMember member) => unreadable.Add(member);

    /// <summary>False when a field that takes one value has it already.</summary>
    public bool Fill(AuthoredMember member, AuthoredValue value)
    {
        if (member.EntryType is null || value is ListValue)
            return values.TryAdd(member, value);

        if (!values.TryGetValue(member, out var list))
            values[member] = list = new ListValue(member.Type, member.EntryType);
        ((ListValue)list).Entries.Add(value);
        return true;
    }
}
