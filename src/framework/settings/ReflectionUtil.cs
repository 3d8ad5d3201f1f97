/*
 * Decides by a field's flags, attributes and type whether it is stored by value. The overload for
 * fields sorts out constants, non-public fields without StoredAttribute and fields whose type
 * encloses them, then asks the overload for types. That one accepts the listed types, enums and
 * plain serializable types, arrays and lists of these, and nullables if allowed.
 */
using System.Reflection;

namespace Halcyra.Utils.Json;

/// <summary>Tells which fields are stored by value.</summary>
public static class ReflectionUtil
{
    private static readonly HashSet<Type> StoredTypes =
    [
        typeof(int), typeof(bool), typeof(string), typeof(float), typeof(byte), typeof(long), typeof(double),
        typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(Color), typeof(Rect),
    ];

    public static T? GetAttribute<T>(MemberInfo? member, bool recurseUpwards) where T : Attribute =>
        member?.GetCustomAttributes<T>(recurseUpwards).FirstOrDefault();

    public static bool HasAttribute<T>(MemberInfo? member, bool recurseUpwards) where T : Attribute =>
        GetAttribute<T>(member, recurseUpwards) != null;

    public static bool IsSerializableNonReference(FieldInfo? field, bool allowNullable)
    {
        if (field == null || field.IsLiteral || !field.IsPublic && !HasAttribute<StoredAttribute>(field, true))
            return false;
        // Asked after StoredAttribute, so NotStoredAttribute wins on a field that has both.
        if (HasAttribute<NotStoredAttribute>(field, true))
            return false;
        // A type that holds itself would never end.
        for (var owner = field.DeclaringType; owner != null; owner = owner.DeclaringType)
            if (owner == field.FieldType)
                return false;
        return IsSerializableNonReference(field.FieldType, false, allowNullable);
    }

    public static bool IsSerializableNonReference(Type type, bool inArray, bool allowNullable)
    {
        if (StoredTypes.Contains(type) || type.IsEnum || IsPlainRecord(type))
            return true;
        // Goes one level deep: int[] and List<int> pass, but int[][] does not, since its element
        // is asked about with inArray set.
        if (!inArray && ElementOf(type) is { } element && IsSerializableNonReference(element, true, allowNullable))
            return true;
        // With allowNullable, int? passes because int does, and int?[] passes through its element.
        return allowNullable && Nullable.GetUnderlyingType(type) is { } wrapped && IsSerializableNonReference(wrapped, inArray, false);
    }

    private static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>
    /// The attribute must be on the type itself, not on a base. Primitives are shut out because
    /// .NET marks them serializable too: short would otherwise pass without being in StoredTypes.
    /// </summary>
    private static bool IsPlainRecord(Type type) =>
        type.IsDefined(typeof(SerializableAttribute), false)
        && !type.IsPrimitive && !type.IsArray && type != typeof(object) && Nullable.GetUnderlyingType(type) == null
        && !type.IsGenericType
        && !type.IsAssignableTo(typeof(Exception)) && !type.IsAssignableTo(typeof(MemberInfo)) && !type.IsAssignableTo(typeof(EngineObject));
}
