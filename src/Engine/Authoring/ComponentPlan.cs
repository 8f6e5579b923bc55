namespace Tessaro.Engine;

internal sealed record ComponentPlan(AuthoredClass Class, int On, Assignment[] Assignments);
