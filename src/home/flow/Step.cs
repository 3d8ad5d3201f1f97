using System.Collections;

namespace HomeScreenFlow;

/// <summary>Runs one step so that its failure is logged and the flow goes on.</summary>
internal static class Step
{
    public static void Do(Action action) => Ask(() =>
    {
        action();
        return true;
    });

    /// <summary>A question that fails is answered with no.</summary>
    public static bool Ask(Func<bool> question)
    {
        try
        {
            return question();
        }
        catch (Exception exception)
        {
            Report(exception);
            return false;
        }
    }

    /// <summary>Goes through the routines within the routine itself, as the scheduler would end the whole flow with the one that fails.</summary>
    public static IEnumerator Run(Func<IEnumerator> start)
    {
        var running = new Stack<IEnumerator>();
        if (!Ask(() => Begin(running, start())))
            yield break;
        while (running.Count > 0)
        {
            var goesOn = false;
            if (!Ask(() => Advance(running, out goesOn)))
                yield break;
            if (goesOn)
                yield return running.Peek().Current;
        }
    }

    private static bool Begin(Stack<IEnumerator> running, IEnumerator routine)
    {
        running.Push(routine);
        return true;
    }

    private static bool Advance(Stack<IEnumerator> running, out bool hasValue)
    {
        hasValue = false;
        if (!running.Peek().MoveNext())
            running.Pop();
        else if (running.Peek().Current is IEnumerator inner)
            running.Push(inner);
        else
            hasValue = true;
        return true;
    }

    private static void Report(Exception exception) => HOKU.Error("A step of the home screen failed", HOKU.Topic.MAP, exception);
}
