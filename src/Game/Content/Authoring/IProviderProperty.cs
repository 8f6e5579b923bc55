using System.Reflection;

namespace Vantor;

/// <summary>An attribute of a record's field that turns itself into a line of a reader's source.</summary>
public interface IProviderProperty
{
    /// <summary>The field that the attribute stands on.</summary>
    FieldInfo? field { get; set; }

    string generatorName { set; }
}
