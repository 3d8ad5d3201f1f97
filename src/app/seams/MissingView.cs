/// <summary>Answers for screens that cannot be loaded yet: callers that want to hear of a failure get no view, others nothing.</summary>
public static class MissingView
{
    public static void Answer<T>(Action<T?>? action, bool callOnFailure) where T : class
    {
        if (callOnFailure)
            action?.Invoke(null);
    }
}
