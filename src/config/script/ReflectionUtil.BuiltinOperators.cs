/*
 * Decides which rule classes apply to a type, and holds the rules for booleans, strings and
 * objects together with the keywords. For returns the classes in order, GetBuiltinMembers gathers
 * their methods of one name in that order, and TryInvoke calls the first that fits exactly, or
 * else the first that fits after conversion. Base ends each list, so its rules for any object
 * serve as the last resort. Keywords stands in none of the lists; the code for calls uses its
 * default method for missing values.
 */
using System.Runtime.CompilerServices;

namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    /// <summary>
    /// What operators and keywords do with values that bring no operators of their own. The evaluator finds the methods by their names, and
    /// the first that fits is called, so their order matters.
    /// </summary>
    public static partial class BuiltinOperators
    {
        // A value is also calculated with by the rules of all wider kinds.
        private static readonly Type[] SignedRules =
            [typeof(SByte), typeof(Int16), typeof(Int32), typeof(Mixed<int>), typeof(Int64), typeof(Base)];
        /// <summary>
        /// For cuts these arrays by position, so an entry added or moved here needs new starting
        /// points there. A ulong starts at 4, for example, which leaves UInt64 and Base and passes
        /// over Mixed.
        /// </summary>
        private static readonly Type[] UnsignedRules =
            [typeof(Byte), typeof(UInt16), typeof(UInt32), typeof(Mixed<uint>), typeof(UInt64), typeof(Base)];
        /// <summary>
        /// Single comes first so that two floats give a float; a double starts at 1 and passes it
        /// over.
        /// </summary>
        private static readonly Type[] FractionRules = [typeof(Single), typeof(Double), typeof(Base)];

        /// <summary>The rules for a type, the closest first. Enumerations are objects here.</summary>
        internal static Type[] For(Type type) => type.IsEnum ? [typeof(Object), typeof(Base)] : Type.GetTypeCode(type) switch
        {
            TypeCode.SByte => SignedRules,
            TypeCode.Int16 => SignedRules[1..],
            TypeCode.Int32 => SignedRules[2..],
            TypeCode.Int64 => SignedRules[4..],
            TypeCode.Byte => UnsignedRules,
            TypeCode.UInt16 => UnsignedRules[1..],
            TypeCode.UInt32 => UnsignedRules[2..],
            TypeCode.UInt64 => UnsignedRules[4..],
            TypeCode.Single => FractionRules,
            TypeCode.Double => FractionRules[1..],
            TypeCode.Char => [typeof(Char), typeof(Base)],
            TypeCode.Boolean => [typeof(Boolean), typeof(Base)],
            TypeCode.String => [typeof(String), typeof(Base)],
            _ => [typeof(Object), typeof(Base)],
        };

        public abstract class Boolean
        {
            public static bool op_Assign(ref bool place, bool value) => place = value;
            public static bool op_Equality(bool a, bool b) => a == b;
            public static bool op_Inequality(bool a, bool b) => a != b;
            public static bool op_Not(bool value) => !value;
            /// <summary>
            /// Both arguments are finished values when the method runs, so no operand is skipped
            /// here and &amp;&amp; gives the same as &amp;.
            /// </summary>
            public static bool op_LogicalAnd(bool a, bool b) => a & b;
            public static bool op_BitwiseAnd(bool a, bool b) => a & b;
            public static bool op_LogicalOr(bool a, bool b) => a | b;
            public static bool op_BitwiseOr(bool a, bool b) => a | b;
            public static bool op_ExclusiveOr(bool a, bool b) => a ^ b;
            public static bool op_BitwiseOrAssignment(ref bool place, bool value) => place |= value;
            public static bool op_BitwiseAndAssignment(ref bool place, bool value) => place &= value;
            public static bool op_ExclusiveOrAssignment(ref bool place, bool value) => place ^= value;
        }

        public abstract class String
        {
            public static string? op_Assign(ref string? place, string? value) => place = value;
            /// <summary>
            /// Compares the characters by their codes, without regard to culture. Two nulls are
            /// equal.
            /// </summary>
            public static bool op_Equality(string? a, string? b) => a == b;
            public static bool op_Inequality(string? a, string? b) => a != b;
            /// <summary>
            /// A null counts as empty text, so null + null gives an empty string, not null.
            /// </summary>
            public static string op_Addition(string? a, string? b) => a + b;
            /// <summary>
            /// Takes what is not a string and joins its text: "n" + 5 gives "n5".
            /// </summary>
            public static string op_Addition(string? a, object? b) => a + b;
            public static string op_AdditionAssignment(ref string? place, string? value) => place += value;
            public static string op_AdditionAssignment(ref string? place, object? value) => place += value;
        }

        public abstract class Object
        {
            public static object? op_Assign(ref object? place, object? value) => place = value;
            /// <summary>
            /// Lets a script test an object like a flag: a boxed false gives true, and so does
            /// whatever Exists denies.
            /// </summary>
            public static bool op_Not(object? value) => !value.Exists() || value is false;
        }

        public abstract class Base
        {
            /// <summary>
            /// After OrNull, two nulls are equal and one null is unequal to anything else.
            /// Otherwise the left value's own Equals decides, so a boxed int 1 and a boxed long 1
            /// are unequal here.
            /// </summary>
            public static bool op_Equality(object? a, object? b) => Equals(a.OrNull(), b.OrNull());
            public static bool op_Inequality(object? a, object? b) => !op_Equality(a, b);
            /// <summary>
            /// Serves text on the right of another value: 5 + "n" gives "5n".
            /// </summary>
            public static string op_Addition(object? a, string? b) => a + b;
            /// <summary>
            /// NoValue counts as missing, like null. The right side has been evaluated already,
            /// even if it isn't needed.
            /// </summary>
            public static object? op_Coalesce(object? a, object? b) => !a.Exists() || a is NoValue ? b : a;

            /// <summary>A cast. What cannot be converted becomes <see cref="NoValue"/>.</summary>
            public static object? op_Explicit(Type type, object? value)
            {
                // The outcome comes back through the ref parameter, so the returned flag isn't
                // needed.
                CastUtils.ConvertToType(ref value, type);
                return value;
            }
        }

        /// <summary>The words of the language that work like functions.</summary>
        public abstract class Keywords
        {
            /// <summary>
            /// Counted for each member of a reference type, and once as the base of an array or
            /// object.
            /// </summary>
            private const int ReferenceSize = 4;

            public static void @throw(Exception error) => throw error;

            /// <summary>
            /// A boxed value with all its fields zero, made without running a constructor. Nullable
            /// types give null, like reference types.
            /// </summary>
            public static object? @default(Type type) =>
                type.IsValueType && Nullable.GetUnderlyingType(type) == null ? RuntimeHelpers.GetUninitializedObject(type) : null;

            /// <summary>
            /// A Type stands for itself, so the word works on a type name as well as on a value.
            /// Null counts as object.
            /// </summary>
            public static Type @typeof(object? value) => value as Type ?? value?.GetType() ?? typeof(object);

            /// <summary>
            /// Tests for an equal value as well as for a type, so both 5 is 5 and 5 is int hold.
            /// Null matches nothing but null.
            /// </summary>
            public static bool @is(object? a, object? b) =>
                a == null || b == null ? a == b : a.Equals(b) || b is Type type && type.IsAssignableFrom(@typeof(a));

            public static object? @as(object? a, Type? type)
            {
                if (a == null || type == null)
                    return a;
                // Converts rather than just testing the type. On failure the result is the default
                // of the type, such as 0 for int and null for a class.
                return CastUtils.ConvertToType(ref a, type) ? a : @default(type);
            }

            /// <summary>An estimate of the memory that a value takes, in bytes.</summary>
            public static int @sizeof(object? value)
            {
                if (value == null)
                    return 0;
                var type = @typeof(value);
                if (type.IsEnum)
                    type = Enum.GetUnderlyingType(type);
                if (type.IsValueType)
                    return RuntimeHelpers.SizeOf(type.TypeHandle);
                // An int[3] gives 4 + 3 * 4 = 16. The element type is measured, not the elements,
                // and a Type in place of an array has no length, which leaves 4.
                if (type.IsArray)
                    return ReferenceSize + ((value as Array)?.Length ?? 0) * @sizeof(type.GetElementType());
                // A bare Type has no object to read from, so its members are measured by their
                // declared types.
                var instance = value is Type ? null : value;
                return ReferenceSize
                    + type.GetFields(Instances).Sum(field => SizeOfMember(field.FieldType, () => field.GetValue(instance), instance))
                    + type.GetProperties(Instances).Where(static property => property.GetIndexParameters().Length == 0)
                        .Sum(property => SizeOfMember(property.PropertyType, () => property.GetValue(instance), instance));
            }

            /// <summary>
            /// References are counted without being followed, so objects that point to each other
            /// cause no endless recursion. The read is a delegate so that a getter runs just for
            /// value types of a real object; an empty nullable reads as null and counts 0.
            /// </summary>
            private static int SizeOfMember(Type type, Func<object?> read, object? instance) =>
                !type.IsValueType ? ReferenceSize : @sizeof(instance == null ? type : read());
        }
    }
}
