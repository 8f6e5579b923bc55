namespace Vantor;

/// <summary>Allows several view data of this class and its subclasses. They are kept in a list.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ListedViewDataAttribute : Attribute;
