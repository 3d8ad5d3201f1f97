using System.Reflection;

namespace Jorn.V1_1;

/// <summary>Where a value was read from, so that an assignment can write there.</summary>
internal readonly record struct TargetAndMemberInfo(object? Target, MemberInfo? Member, object?[]? Index = null)
{
    public bool SetValue(object? value)
    {
        switch (Target, Member)
        {
            case (Array array, null) when Index != null:
                array.SetValue(Fit(value, array.GetType().GetElementType()!), Array.ConvertAll(Index, static index => (int)index!));
                return true;
            case (not null, FieldInfo field):
                field.SetValue(Target, Fit(value, field.FieldType));
                return true;
            case (not null, PropertyInfo property):
                property.SetValue(Target, Fit(value, property.PropertyType), BindingFlags.DoNotWrapExceptions, null, Index, null);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Numbers in scripts are seldom written in the very type of the member.</summary>
    private static object? Fit(object? value, Type type)
    {
        var converted = value;
        return value != null && CastUtils.ConvertToType(ref converted, type) ? converted : value;
    }
}
