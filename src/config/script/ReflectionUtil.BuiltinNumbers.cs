/*
 * Calculates with a script's built-in numbers through static op_ methods, which GetBuiltinMembers
 * finds by name and TryInvoke calls by reflection. The small classes at the top fix three types
 * for a shared generic base: operand, result and shift count. A calculation widens its operands
 * and returns the wide result, while the arithmetic and shift assignments cut that result back to
 * the type of the place. The place is a ref parameter, so its new value comes back in the argument
 * array, and TryInvoke writes it to the variable. The methods are inherited, so a lookup has to
 * flatten the hierarchy.
 */
using System.Numerics;

namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    public static partial class BuiltinOperators
    {
        /// <summary>
        /// 100 + 100 gives the int 200, but stored by += in an sbyte it is cut back to -56.
        /// </summary>
        public abstract class SByte : SignedInteger<sbyte, int, sbyte>;

        public abstract class Int16 : SignedInteger<short, int, short>;

        public abstract class Int32 : SignedInteger<int, int, int>;

        /// <summary>
        /// The result is no wider than the operands here, so long.MaxValue + 1 wraps round to
        /// long.MinValue.
        /// </summary>
        public abstract class Int64 : SignedInteger<long, long, int>;

        /// <summary>
        /// Unsigned kinds derive from Integer directly, so a lookup of op_UnaryNegation finds
        /// nothing in them. A difference of bytes can still fall below zero, because the result is
        /// an int: 5 - 10 gives -5.
        /// </summary>
        public abstract class Byte : Integer<byte, int, byte>;

        public abstract class UInt16 : Integer<ushort, int, ushort>;

        /// <summary>
        /// The result stays unsigned, so 3 - 5 gives 4294967294.
        /// </summary>
        public abstract class UInt32 : Integer<uint, uint, int>;

        public abstract class UInt64 : Integer<ulong, ulong, int>;

        /// <summary>
        /// SignedInteger is the base for the sake of negation, though a char has no sign: minus 'a'
        /// gives the int -97.
        /// </summary>
        public abstract class Char : SignedInteger<char, int, char>;

        public abstract class Single : Fraction<float>;

        public abstract class Double : Fraction<double>;

        /// <summary>Small integers calculate in a wider type. Nothing overflows into an error, and a division by zero gives zero.</summary>
        public abstract class Integer<T, TResult, TCount>
            where T : struct, IBinaryInteger<T>
            where TResult : struct, IBinaryInteger<TResult>
            where TCount : struct, IBinaryInteger<TCount>
        {
            public static T op_Assign(ref T place, T value) => place = value;
            /// <summary>
            /// Returns what was stored, not the wide sum: a byte of 250 plus 10 makes 260, and both
            /// the place and the result become 4.
            /// </summary>
            public static T op_AdditionAssignment(ref T place, T value) => Store(ref place, op_Addition(place, value));
            public static T op_SubtractionAssignment(ref T place, T value) => Store(ref place, op_Subtraction(place, value));
            public static T op_MultiplicationAssignment(ref T place, T value) => Store(ref place, op_Multiply(place, value));
            public static T op_DivisionAssignment(ref T place, T value) => Store(ref place, op_Division(place, value));
            public static T op_ModulusAssignment(ref T place, T value) => Store(ref place, op_Modulus(place, value));
            /// <summary>
            /// Combining the bits of two values of T gives a value of T again, so this needs no
            /// widening and no cut.
            /// </summary>
            public static T op_BitwiseOrAssignment(ref T place, T value) => place |= value;
            public static T op_BitwiseAndAssignment(ref T place, T value) => place &= value;
            public static T op_ExclusiveOrAssignment(ref T place, T value) => place ^= value;
            public static T op_LeftShiftAssignment(ref T place, TCount count) => Store(ref place, op_LeftShift(place, count));
            public static T op_RightShiftAssignment(ref T place, TCount count) => Store(ref place, op_RightShift(place, count));
            public static T op_PreIncrement(ref T place) => ++place;
            public static T op_PreDecrement(ref T place) => --place;
            /// <summary>
            /// Returns the old value, so a place of 5 gives 5 and holds 6 afterwards. At the end of
            /// the range it wraps: a byte goes from 255 to 0.
            /// </summary>
            public static T op_PostIncrement(ref T place) => place++;
            public static T op_PostDecrement(ref T place) => place--;
            public static T op_UnaryPlus(T value) => value;
            /// <summary>
            /// The bits flip after widening, so the complement of the byte 1 is the int -2, not
            /// 254.
            /// </summary>
            public static TResult op_OnesComplement(T value) => ~Widen(value);
            public static TResult op_Addition(T a, T b) => Widen(a) + Widen(b);
            public static TResult op_Subtraction(T a, T b) => Widen(a) - Widen(b);
            /// <summary>
            /// Even the wide type can wrap: 65535 * 65535 as ushort gives the int -131071.
            /// </summary>
            public static TResult op_Multiply(T a, T b) => Widen(a) * Widen(b);

            /// <summary>
            /// The zero test comes first, as the platform would throw. Dividing by -1 is done as a
            /// subtraction from zero, so int.MinValue / -1 wraps to int.MinValue instead of
            /// throwing. IsMinusOne asks for a negative number first, because zero minus one wraps
            /// to the largest value in unsigned types, and 255 as a byte must not count as -1.
            /// </summary>
            public static TResult op_Division(T a, T b) =>
                T.IsZero(b) ? TResult.Zero : IsMinusOne(b) ? TResult.Zero - Widen(a) : Widen(a) / Widen(b);

            /// <summary>
            /// A remainder by zero is the dividend, which agrees with a quotient of zero: 0 * b + a
            /// is a. The remainder by -1 is zero for every number, and answering that directly
            /// avoids the error for the smallest one.
            /// </summary>
            public static TResult op_Modulus(T a, T b) =>
                T.IsZero(b) ? Widen(a) : IsMinusOne(b) ? TResult.Zero : Widen(a) % Widen(b);

            public static TResult op_BitwiseAnd(T a, T b) => Widen(a) & Widen(b);
            public static TResult op_BitwiseOr(T a, T b) => Widen(a) | Widen(b);
            public static TResult op_ExclusiveOr(T a, T b) => Widen(a) ^ Widen(b);
            /// <summary>
            /// The platform uses just the low bits of the count, five for a 32-bit result and six
            /// for a 64-bit one, so 1 &lt;&lt; 33 as int gives 2.
            /// </summary>
            public static TResult op_LeftShift(T value, TCount count) => Widen(value) << int.CreateTruncating(count);
            /// <summary>
            /// Signed results keep their sign, so -8 &gt;&gt; 1 gives -4, while unsigned ones fill
            /// up with zeros.
            /// </summary>
            public static TResult op_RightShift(T value, TCount count) => Widen(value) >> int.CreateTruncating(count);
            public static bool op_Equality(T a, T b) => a == b;
            public static bool op_Inequality(T a, T b) => a != b;
            public static bool op_LessThan(T a, T b) => a < b;
            public static bool op_LessThanOrEqual(T a, T b) => a <= b;
            public static bool op_GreaterThan(T a, T b) => a > b;
            public static bool op_GreaterThanOrEqual(T a, T b) => a >= b;

            /// <summary>
            /// Loses nothing, as TResult is at least as wide as T in each class above.
            /// SignedInteger uses it too.
            /// </summary>
            private protected static TResult Widen(T value) => TResult.CreateTruncating(value);

            /// <summary>
            /// Keeps the low bits that fit: 300 becomes 44 in a byte.
            /// </summary>
            private static T Store(ref T place, TResult result) => place = T.CreateTruncating(result);

            /// <summary>The smallest number divided by −1 is too large for its type, which the processor takes for an error.</summary>
            private static bool IsMinusOne(T value) => T.IsNegative(value) && value == T.Zero - T.One;
        }

        public abstract class SignedInteger<T, TResult, TCount> : Integer<T, TResult, TCount>
            where T : struct, IBinaryInteger<T>
            where TResult : struct, IBinaryInteger<TResult>
            where TCount : struct, IBinaryInteger<TCount>
        {
            /// <summary>
            /// The result is wide, so negating the sbyte -128 gives 128, but int.MinValue stays as
            /// it is.
            /// </summary>
            public static TResult op_UnaryNegation(T value) => TResult.Zero - Widen(value);
        }

        /// <summary>An integer beside a longer one or a fraction.</summary>
        public abstract class Mixed<T> where T : struct, IBinaryInteger<T>
        {
            /// <summary>
            /// The long forms go through Int64, so that division by zero and by -1 follows the same
            /// rules there.
            /// </summary>
            public static long op_Addition(T a, long b) => Int64.op_Addition(Long(a), b);
            /// <summary>
            /// Calculates in single precision, so large integers are rounded first: 16777217
            /// becomes 16777216.
            /// </summary>
            public static float op_Addition(T a, float b) => Real(a) + b;
            public static long op_Subtraction(T a, long b) => Int64.op_Subtraction(Long(a), b);
            public static float op_Subtraction(T a, float b) => Real(a) - b;
            public static long op_Multiply(T a, long b) => Int64.op_Multiply(Long(a), b);
            public static float op_Multiply(T a, float b) => Real(a) * b;
            public static long op_Division(T a, long b) => Int64.op_Division(Long(a), b);
            /// <summary>
            /// No guard for zero as in the long form: 1 / 0f is infinity.
            /// </summary>
            public static float op_Division(T a, float b) => Real(a) / b;
            public static long op_Modulus(T a, long b) => Int64.op_Modulus(Long(a), b);
            public static float op_Modulus(T a, float b) => Real(a) % b;

            private static long Long(T value) => long.CreateTruncating(value);

            private static float Real(T value) => float.CreateTruncating(value);
        }

        /// <summary>
        /// Results keep the type of the operands, and the platform's floating-point rules apply
        /// unchanged: 1 / 0 is infinity and 0 / 0 is NaN. There are no shifts or bit operators
        /// here, so looking for one yields nothing from this class.
        /// </summary>
        public abstract class Fraction<T> where T : struct, IBinaryFloatingPointIeee754<T>
        {
            public static T op_Assign(ref T place, T value) => place = value;
            public static T op_AdditionAssignment(ref T place, T value) => place += value;
            public static T op_SubtractionAssignment(ref T place, T value) => place -= value;
            public static T op_MultiplicationAssignment(ref T place, T value) => place *= value;
            public static T op_DivisionAssignment(ref T place, T value) => place /= value;
            public static T op_ModulusAssignment(ref T place, T value) => place %= value;
            public static T op_PreIncrement(ref T place) => ++place;
            public static T op_PreDecrement(ref T place) => --place;
            public static T op_PostIncrement(ref T place) => place++;
            public static T op_PostDecrement(ref T place) => place--;
            public static T op_Addition(T a, T b) => a + b;
            public static T op_Subtraction(T a, T b) => a - b;
            public static T op_Multiply(T a, T b) => a * b;
            public static T op_Division(T a, T b) => a / b;
            /// <summary>
            /// The remainder takes the sign of the dividend, so -7.5 % 2 is -1.5.
            /// </summary>
            public static T op_Modulus(T a, T b) => a % b;
            /// <summary>
            /// NaN equals nothing, not even itself.
            /// </summary>
            public static bool op_Equality(T a, T b) => a == b;
            public static bool op_Inequality(T a, T b) => a != b;
            public static bool op_LessThan(T a, T b) => a < b;
            public static bool op_LessThanOrEqual(T a, T b) => a <= b;
            public static bool op_GreaterThan(T a, T b) => a > b;
            public static bool op_GreaterThanOrEqual(T a, T b) => a >= b;
            public static T op_UnaryNegation(T value) => -value;
            public static T op_UnaryPlus(T value) => value;
        }
    }
}
