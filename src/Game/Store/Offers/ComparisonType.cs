namespace Vantor;

public enum ComparisonType
{
    lt = 0,
    lteq = 1,
    eq = 2,
    gteq = 3,
    gt = 4,
}
