using Xunit.Abstractions;
using Xunit.Sdk;

namespace Vantor.Play;

/// <summary>Tells the test runner that each method marked with <see cref="PlayAttribute"/> is one test.</summary>
public sealed class PlayDiscoverer(IMessageSink diagnostics) : IXunitTestCaseDiscoverer
{
    public IEnumerable<IXunitTestCase> Discover(
        ITestFrameworkDiscoveryOptions discoveryOptions,
        ITestMethod testMethod,
        IAttributeInfo factAttribute
    ) => [new PlayTestCase(diagnostics, testMethod)];
}
