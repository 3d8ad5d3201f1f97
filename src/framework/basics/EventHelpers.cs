/*
 * Splits a delegate into its single handlers and calls them one after another, each within its own
 * try block. The overloads only pack their arguments into the array that the last one passes on.
 */
using System.Reflection;

namespace Halcyra.Utils.Events;

/// <summary>Raises events so that every handler runs: a handler's failure is logged and stops nobody.</summary>
public static class EventHelpers
{
    public static void FireEvent(Delegate? handlers) => FireEvent(handlers, []);

    /// <summary>
    /// A value typed as object[] binds to the array overload instead, and its elements become
    /// separate arguments.
    /// </summary>
    public static void FireEvent(Delegate? handlers, object? argument) => FireEvent(handlers, [argument]);

    public static void FireEvent(Delegate? handlers, object? sender, EventArgs arguments) => FireEvent(handlers, [sender, arguments]);

    public static void FireEvent(Delegate? handlers, object?[] arguments)
    {
        if (handlers == null)
            return;
        foreach (var handler in handlers.GetInvocationList())
            Call(handler, arguments);
    }

    private static void Call(Delegate handler, object?[] arguments)
    {
        try
        {
            // A plain Action is called directly and ignores the arguments. Others need a matching
            // number and types, or DynamicInvoke throws and the handler is logged without having
            // run.
            if (handler is Action action)
                action();
            else
                handler.DynamicInvoke(arguments);
        }
        catch (TargetInvocationException exception) when (exception.InnerException != null)
        {
            // DynamicInvoke wraps what a handler throws; the inner exception is the one that tells
            // where it failed.
            Log.Exception(exception.InnerException);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
