namespace Vantor;

/// <summary>There are several view data of this class and those derived from it: they are kept in a list.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ListedViewDataAttribute : Attribute;
