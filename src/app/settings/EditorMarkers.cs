// For tools that edit configuration; the game reads neither.

/// <summary>The field holds a span of time as a count of ticks.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TimeSpanTicksAttribute : Attribute;

/// <summary>The field's values go on where those of another enumeration end.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ExtendsEnumAttribute(Type typeOfBaseEnum) : Attribute
{
    public readonly Type typeOfBaseEnum = typeOfBaseEnum;
}
