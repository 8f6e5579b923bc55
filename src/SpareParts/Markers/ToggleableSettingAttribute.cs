namespace Tessaro.Core;

/// <summary>Marks a setting that an editor shows with its switch, behaviour and value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ToggleableSettingAttribute : Attribute;
