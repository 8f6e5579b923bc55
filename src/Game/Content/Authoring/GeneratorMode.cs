namespace Vantor;

public enum GeneratorMode
{
    Both = 0,
    CSV = 1,
    FlatBuffer = 2,
}
