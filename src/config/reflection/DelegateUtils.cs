/*
 * Binds reflected methods to delegates, and wraps those whose value-type result has to be handed
 * on as an object. CreateDelegate binds directly where it can. Otherwise it makes a delegate of
 * the method's own signature through MakeDelegateType and a second call of itself, and passes that
 * to ConvertToBoxingDelegate. This one finds the BoxReturnValue method by name and parameter
 * count, so those names and their public access are part of the contract.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Vexo.ReflectionUtils;

public static class DelegateUtils
{
    private const int MostParameters = 6;

    /// <summary>
    /// A delegate for a method. Where the method returns a plain value and the delegate wants something else, the value comes boxed.
    /// </summary>
    public static Delegate? CreateDelegate(Type delegateType, object? target, MethodInfo? method, Delegate? delObj = null)
    {
        if (delegateType.IsInstanceOfType(delObj))
            return delObj;
        if (method == null)
            return null;
        // Delegate variance covers reference types only: a method returning string binds to
        // Func<object>, one returning int does not.
        if (!NeedsBoxing(delegateType, method))
            return target == null ? Delegate.CreateDelegate(delegateType, method) : Delegate.CreateDelegate(delegateType, target, method);
        var isOpen = target == null && !method.IsStatic;
        // The natural type returns just what the method returns, so the inner call needs no boxing
        // and the recursion ends there.
        var boxing = delObj ?? (MakeDelegateType(method, isOpen) is { } natural ? CreateDelegate(natural, target, method) : null);
        ConvertToBoxingDelegate(ref boxing, method);
        return boxing;
    }

    /// <summary>The action or function type of a method's signature, or null for more than six parameters.</summary>
    public static Type? MakeDelegateType(MethodBase? method, bool open = false)
    {
        if (method == null)
            return null;
        var result = (method as MethodInfo)?.ReturnType ?? typeof(void);
        var types = method.GetParameters().Select(static parameter => parameter.ParameterType).ToList();
        // An open delegate takes the instance as its first argument, which also counts towards the
        // limit below.
        if (open)
            types.Insert(0, ((method as MethodInfo)?.GetBaseDefinition() ?? method).DeclaringType!);
        if (types.Count > MostParameters)
            return null;
        return result == typeof(void) ? Expression.GetActionType([.. types]) : Expression.GetFuncType([.. types, result]);
    }

    public static bool ConvertToBoxingDelegate(ref Delegate? delObj, MethodInfo method)
    {
        var parameters = method.GetParameters();
        var box = typeof(DelegateUtils).GetMethod($"BoxReturnValue{parameters.Length}")
            ?? throw new NotSupportedException($"A result cannot be boxed behind {parameters.Length} parameters");
        // The order must match the type parameters R, T1, T2: int F(string) gives
        // BoxReturnValue1<int, string>, and so a Func<string, object>.
        Type[] types = [method.ReturnType, .. parameters.Select(static parameter => parameter.ParameterType)];
        delObj = (Delegate?)box.MakeGenericMethod(types).Invoke(null, [delObj]);
        return true;
    }

    public static Func<object?> BoxReturnValue0<R>(object? delObj)
    {
        var inner = As<Func<R>>(delObj);
        return () => inner();
    }

    public static Func<T1, object?> BoxReturnValue1<R, T1>(object? delObj)
    {
        var inner = As<Func<T1, R>>(delObj);
        return first => inner(first);
    }

    public static Func<T1, T2, object?> BoxReturnValue2<R, T1, T2>(object? delObj)
    {
        var inner = As<Func<T1, T2, R>>(delObj);
        return (first, second) => inner(first, second);
    }

    private static bool NeedsBoxing(Type delegateType, MethodInfo method) =>
        method.ReturnType.IsValueType && method.ReturnType != typeof(void)
        && delegateType.GetMethod(nameof(Action.Invoke))?.ReturnType != method.ReturnType;

    private static T As<T>(object? delObj) where T : Delegate
    {
        CastUtils.ConvertToType(ref delObj, typeof(T));
        return (T)delObj!;
    }
}
