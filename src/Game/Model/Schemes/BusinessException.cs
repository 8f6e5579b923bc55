/*
 * Carries a scheme failure as an exception, optionally with the scheme concerned.
 */
namespace Vantor;

public class BusinessException : Exception
{
    public BusinessException(string message)
        : base(message) { }

    public BusinessException(IBusiness business, string message)
        : base(message) => this.business = business;

    public BusinessException(string message, Exception innerException)
        : base(message, innerException) { }

    /// <summary>
    /// Null unless the constructor that takes a scheme was used.
    /// </summary>
    public IBusiness? business { get; }
}
