namespace Vantor;

/// <summary>Something that a <see cref="Paginator"/> shows page by page.</summary>
public interface IPageable;
