namespace HomeScreenFlow;

/// <summary>Keeps the failure of one step from the rest of the flow. Routines need no help: the scheduler ends only the one that fails.</summary>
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
            HOKU.Error("A step of the home screen failed", HOKU.Topic.MAP, exception);
            return false;
        }
    }
}
