/*
 * Binds the leading arguments of a delegate and returns a shorter delegate that takes the rest.
 * The methods only build a closure: the delegate and the given arguments are captured during the
 * call, and nothing runs until the result is invoked, then with the same captured values every
 * time. A null delegate therefore surfaces at that later invocation, not here. The methods share
 * no state and don't call one another.
 */
namespace Jorn.V1_1;

// Found by name: how many parameters the delegate has, how many are left, and an R where it returns something.
public static partial class ReflectionUtil
{
    public static Action PartialApply1to0<T>(Action<T> del, T a) => () => del(a);

    public static Action PartialApply2to0<T, T2>(Action<T, T2> del, T a, T2 b) => () => del(a, b);

    /// <summary>
    /// Arguments are filled from the left, so the last one can't be bound while the first stays
    /// open.
    /// </summary>
    public static Action<T2> PartialApply2to1<T, T2>(Action<T, T2> del, T a) => b => del(a, b);

    public static Action PartialApply3to0<T, T2, T3>(Action<T, T2, T3> del, T a, T2 b, T3 c) => () => del(a, b, c);

    public static Action<T3> PartialApply3to1<T, T2, T3>(Action<T, T2, T3> del, T a, T2 b) => c => del(a, b, c);

    public static Action<T2, T3> PartialApply3to2<T, T2, T3>(Action<T, T2, T3> del, T a) => (b, c) => del(a, b, c);

    public static Action PartialApply4to0<T, T2, T3, T4>(Action<T, T2, T3, T4> del, T a, T2 b, T3 c, T4 d) => () => del(a, b, c, d);

    public static Action<T4> PartialApply4to1<T, T2, T3, T4>(Action<T, T2, T3, T4> del, T a, T2 b, T3 c) => d => del(a, b, c, d);

    /// <summary>
    /// The order is kept: with 1 and 2 bound, calling the result with 3 and 4 runs del(1, 2, 3, 4).
    /// </summary>
    public static Action<T3, T4> PartialApply4to2<T, T2, T3, T4>(Action<T, T2, T3, T4> del, T a, T2 b) => (c, d) => del(a, b, c, d);

    public static Action<T2, T3, T4> PartialApply4to3<T, T2, T3, T4>(Action<T, T2, T3, T4> del, T a) => (b, c, d) => del(a, b, c, d);

    /// <summary>
    /// R comes first among the type parameters here but last in Func, which matters where they are
    /// written out: PartialApply1to0R&lt;string, int&gt; takes a Func&lt;int, string&gt;.
    /// </summary>
    public static Func<R> PartialApply1to0R<R, T>(Func<T, R> del, T a) => () => del(a);

    public static Func<R> PartialApply2to0R<R, T, T2>(Func<T, T2, R> del, T a, T2 b) => () => del(a, b);

    public static Func<T2, R> PartialApply2to1R<R, T, T2>(Func<T, T2, R> del, T a) => b => del(a, b);

    public static Func<R> PartialApply3to0R<R, T, T2, T3>(Func<T, T2, T3, R> del, T a, T2 b, T3 c) => () => del(a, b, c);

    public static Func<T3, R> PartialApply3to1R<R, T, T2, T3>(Func<T, T2, T3, R> del, T a, T2 b) => c => del(a, b, c);

    public static Func<T2, T3, R> PartialApply3to2R<R, T, T2, T3>(Func<T, T2, T3, R> del, T a) => (b, c) => del(a, b, c);

    public static Func<R> PartialApply4to0R<R, T, T2, T3, T4>(Func<T, T2, T3, T4, R> del, T a, T2 b, T3 c, T4 d) => () => del(a, b, c, d);

    public static Func<T4, R> PartialApply4to1R<R, T, T2, T3, T4>(Func<T, T2, T3, T4, R> del, T a, T2 b, T3 c) => d => del(a, b, c, d);

    public static Func<T3, T4, R> PartialApply4to2R<R, T, T2, T3, T4>(Func<T, T2, T3, T4, R> del, T a, T2 b) => (c, d) => del(a, b, c, d);

    public static Func<T2, T3, T4, R> PartialApply4to3R<R, T, T2, T3, T4>(Func<T, T2, T3, T4, R> del, T a) => (b, c, d) => del(a, b, c, d);
}
