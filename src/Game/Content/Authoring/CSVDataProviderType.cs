namespace Vantor;

public enum CSVDataProviderType
{
    Id = 0,
    NullableId = 1,
    String = 2,
    Long = 3,
    ModifierArray = 4,
    Bool = 5,
    IdArray = 6,
    Int = 7,
    Enum = 8,
    Double = 9,
    DefaultArray = 10,
    FloatArray = 11,
    EnumArray = 12,
    DoubleArray = 13,
}
