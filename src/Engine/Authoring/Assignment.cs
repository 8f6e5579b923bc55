/*
 * Pairs a member with a file's value, which is made for each owner.
 */
namespace Tessaro.Engine;

internal sealed record Assignment(AuthoredMember Member, AuthoredValue Value)
{
    public void Apply(object owner, Making making) => Member.Set(owner, Value.Make(making));
}
