namespace Vantor;

public enum BufferDataProviderType
{
    String = 0,
    StringArray = 1,
    Long = 2,
    Bool = 3,
    Enum = 4,
    Double = 5,
    DoubleArray = 6,
    Int = 7,
    Array = 8,
    LocalizeableString = 9,
    FloatArray = 10,
    ProviderArray = 11,
    Provider = 12,
}
