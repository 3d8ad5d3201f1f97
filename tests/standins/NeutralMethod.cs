using System.Reflection;

namespace Tests;

/// <summary>How one method of a stand-in answers, worked out at its first call.</summary>
internal sealed class NeutralMethod
{
    /// <summary>Methods that begin so keep the handler for later; the others take a callback for their result.</summary>
    private static readonly string[] KeepsHandler =
        ["add_", "remove_", "set_", "Add", "Remove", "Register", "Unregister", "Subscribe", "Unsubscribe"];

    private static readonly string[] BadNews = ["fail", "error", "cancel"];

    private readonly Func<object?> answer;
    private readonly int callback;
    private readonly object?[] nothing = [];
    private readonly (int Index, Type Type)[] results;

    public NeutralMethod(MethodInfo method)
    {
        var parameters = method.GetParameters();
        // The nullability of the return type goes along, so that a method declared to return
        // string? answers null and not an empty text.
        answer = Declared(method) is { } declared
            ? () => declared
            : NeutralValue.Maker(method.ReturnType, new NullabilityInfoContext().Create(method.ReturnParameter));
        // An out parameter has a by-reference type; its element type is the one to make a value
        // for.
        results = [.. parameters.Where(one => one.IsOut).Select(one => (one.Position, one.ParameterType.GetElementType()!))];
        // -1 stands for no callback, and then Answer calls nothing.
        callback = KeepsHandler.Any(start => method.Name.StartsWith(start, StringComparison.Ordinal)) ? -1 : CallbackAmong(parameters);
        if (callback >= 0)
            nothing = [.. Invocation(parameters[callback]).GetParameters().Select(one => NeutralValue.Default(one.ParameterType))];
    }

    public object? Answer(object?[] arguments)
    {
        foreach (var (index, type) in results)
            arguments[index] = NeutralValue.Default(type);
        // The callback runs before the method returns, and a null callback is passed over.
        if (callback >= 0 && arguments[callback] is Delegate handler)
            Call(handler);
        return answer();
    }

    private void Call(Delegate handler)
    {
        try
        {
            handler.DynamicInvoke(nothing);
        }
        catch (TargetInvocationException failure)
        {
            // DynamicInvoke wraps what the handler throws. The inner exception is logged, and the
            // caller still gets its answer.
            Log.Exception(failure.InnerException ?? failure);
        }
    }

    /// <summary>Of several callbacks, the one for bad news is the honest one.</summary>
    private static int CallbackAmong(ParameterInfo[] parameters)
    {
        // A delegate that returns something is asked for a value rather than told a result, so it
        // is not counted.
        var callbacks = parameters
            .Where(one => one.ParameterType.IsSubclassOf(typeof(Delegate)) && Invocation(one).ReturnType == typeof(void)).ToList();
        // Of (onSuccess, onError) this takes onError at position 1; without such a name the first
        // callback is taken.
        var chosen = callbacks.Find(one => BadNews.Any(word => one.Name!.Contains(word, StringComparison.OrdinalIgnoreCase)));
        return (chosen ?? callbacks.FirstOrDefault())?.Position ?? -1;
    }

    private static MethodInfo Invocation(ParameterInfo handler) => handler.ParameterType.GetMethod("Invoke")!;

    private static object? Declared(MethodInfo method) =>
        NeutralAnswers.All.GetValueOrDefault($"{method.DeclaringType!.Name}.{method.Name.Replace("get_", "", StringComparison.Ordinal)}");
}
