using Tessaro.Engine;
using Vantor;

namespace Tessaro.Core.Tests;

public sealed class ServiceTests
{
    [Fact]
    public void The_container_holds_one_service_for_each_type()
    {
        var container = new DependencyContainer();
        container.Bind<IEnumerable<char>>("first");
        container.Bind<Stage>(null);

        Assert.Throws<ArgumentException>(() => container.Bind<IEnumerable<char>>("second"));
        Assert.Equal("first", container.Resolve<IEnumerable<char>>());
        Assert.Null(container.Resolve<Stage>());
        Assert.Throws<KeyNotFoundException>(container.Resolve<string>);
    }

    [Fact]
    public void The_locator_finds_the_first_service_by_any_of_its_types_and_forgets_it_with_the_run()
    {
        using (new Stage(DateTime.UnixEpoch))
        {
            Assert.Equal("first", ServiceLocator.Add("first"));
            ServiceLocator.Add("second");
            Assert.Equal("first", ServiceLocator.Get<IEnumerable<char>>());
        }

        using var next = new Stage(DateTime.UnixEpoch);
        Assert.False(ServiceLocator.Has<string>());
    }

    [Theory]
    [InlineData(true, "True False False")]
    [InlineData(false, "True False")]
    public void A_shared_switch_is_on_as_long_as_anybody_holds_it(bool redundant, string told)
    {
        var heard = new List<bool>();
        var shared = new SwitchStack(redundant);
        shared.onSwitch += (_, on) => heard.Add(on);
        shared.SwitchOn("a");
        shared.SwitchOn("b");
        shared.SwitchOn("a");
        shared.SwitchOff("a");
        Assert.True(shared.On);

        shared.SwitchOff("b");
        shared.SwitchOff("c");
        Assert.Equal(told, string.Join(' ', heard));
    }

    [Fact]
    public void A_missing_dependency_is_named_by_its_position()
    {
        CodeStructureUtilities.EnforceNoNullParameters();
        var error = Assert.Throws<ArgumentNullException>(() => CodeStructureUtilities.EnforceNoNullParameters("a", null, null));
        Assert.Equal("Argument 2 cannot be null", error.ParamName);
    }
}
