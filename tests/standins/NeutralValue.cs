/*
 * Turns a type into a function that yields its neutral value. Maker goes from special types to
 * general ones and decides once; NeutralMethod keeps the function and runs it at each call.
 * Generic and Handler come back to Maker for the types inside, and Plain serves what no other case
 * took. Default is the simpler way, zero or null, for out parameters and the arguments of
 * callbacks.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace Tests;

/// <summary>Finds the neutral value of any type. What the caller could change is made anew for each call, the rest is shared.</summary>
internal static class NeutralValue
{
    /// <summary>Interfaces of collections, with the class that serves for each.</summary>
    private static readonly Dictionary<Type, Type> Collections = new()
    {
        [typeof(IList<>)] = typeof(List<>),
        [typeof(ICollection<>)] = typeof(List<>),
        [typeof(ISet<>)] = typeof(HashSet<>),
        [typeof(IReadOnlySet<>)] = typeof(HashSet<>),
        [typeof(IDictionary<,>)] = typeof(Dictionary<,>),
        [typeof(IReadOnlyDictionary<,>)] = typeof(Dictionary<,>),
    };

    private static readonly Type[] Sequences = [typeof(IEnumerable<>), typeof(IReadOnlyList<>), typeof(IReadOnlyCollection<>)];

    /// <summary>
    /// typeof(void) counts as a value type, but no instance of it can be made.
    /// </summary>
    public static object? Default(Type type) => type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;

    public static Func<object?> Maker(Type type, NullabilityInfo? known = null)
    {
        // Only an explicit "may be null" answers null; a type without such information goes on to
        // the cases below.
        if (known?.ReadState == NullabilityState.Nullable || type == typeof(void))
            return () => null;
        if (type.IsValueType)
            return Shared(Default(type));
        if (type == typeof(string))
            return Shared("");
        if (type.IsArray)
            return Shared(Array.CreateInstance(type.GetElementType()!, 0));
        if (type == typeof(Task))
            return Shared(Task.CompletedTask);
        if (type == typeof(CoroutineHandle))
            return static () => CoroutineHandle.COMPLETEDCOROUTINE;
        // An enumerator has a position, so each call gets its own.
        if (type == typeof(IEnumerator))
            return () => Array.Empty<object>().GetEnumerator();
        if (type.IsSubclassOf(typeof(Delegate)))
            return Shared(Handler(type));
        if (type.IsGenericType)
            return Generic(type, type.GetGenericTypeDefinition(), type.GetGenericArguments(), known) ?? Plain(type);
        return Plain(type);
    }

    private static Func<object?> Shared(object? value) => () => value;

    private static Func<object?>? Generic(Type type, Type definition, Type[] arguments, NullabilityInfo? known)
    {
        // The nullability of the result is handed on: Task<string?> finishes with null,
        // Task<string> with an empty text.
        if (definition == typeof(Task<>))
            return FinishedTask(arguments[0], Maker(arguments[0], known?.GenericTypeArguments.FirstOrDefault()));
        // An array serves for these three interfaces, and an empty one has nothing to change, so
        // one is enough.
        if (Sequences.Contains(definition))
            return Shared(Array.CreateInstance(arguments[0], 0));
        if (definition == typeof(IEnumerator<>))
            return () => ((IEnumerable)Array.CreateInstance(arguments[0], 0)).GetEnumerator();
        return Collections.TryGetValue(definition, out var served) ? New(served.MakeGenericType(arguments)) : null;
    }

    private static Func<object?> FinishedTask(Type result, Func<object?> maker)
    {
        var finish = typeof(Task).GetMethod(nameof(Task.FromResult))!.MakeGenericMethod(result);
        // The maker runs at each call, so two tasks never share one list that a caller might fill.
        return () => finish.Invoke(null, [maker()]);
    }

    private static Func<object?> Plain(Type type)
    {
        if (type == typeof(IEnumerable) || type == typeof(object))
            return Shared(Array.Empty<object>());
        if (type.IsInterface)
            return () => Neutral.Of(type);
        // What is abstract, belongs to the engine or lacks a public constructor without parameters
        // becomes null.
        var canBeMade = !type.IsAbstract && !type.IsAssignableTo(typeof(EngineObject)) && type.GetConstructor(Type.EmptyTypes) is not null;
        return canBeMade ? New(type) : Shared(null);
    }

    private static Func<object?> New(Type type) => () => Activator.CreateInstance(type);

    private static Delegate Handler(Type type)
    {
        var invoke = type.GetMethod("Invoke")!;
        // The result is made once, while the handler is built, and each call of that handler
        // returns it. The constant needs its type named, since a bare null would count as object.
        Expression result = invoke.ReturnType == typeof(void)
            ? Expression.Empty()
            : Expression.Constant(Maker(invoke.ReturnType)(), invoke.ReturnType);
        return Expression.Lambda(type, result, invoke.GetParameters().Select(one => Expression.Parameter(one.ParameterType))).Compile();
    }
}
