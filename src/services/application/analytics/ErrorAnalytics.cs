public class ErrorMessageAnalytic : AnalyticEvent
{
    public ErrorMessageAnalytic(string message) : this(ErrorEventTypes.Message, message)
    {
    }

    public ErrorMessageAnalytic(AnalyticEventType type, string message) : base(AnalyticEventClass.Error, type, AnalyticEventVerb.Complete) =>
        Set("message", Validation.CheckString(message, nameof(message)));

    public string? Message => GetData<string>("message", null);
}

public sealed class ExceptionAnalytic : ErrorMessageAnalytic
{
    public ExceptionAnalytic(Exception ex) : this(Validation.CheckNotNull(ex, nameof(ex)).GetType().Name, ex)
    {
    }

    public ExceptionAnalytic(string message, Exception ex) : base(ErrorEventTypes.Exception, message) =>
        Set("exception", Validation.CheckNotNull(ex, nameof(ex)));

    public Exception? Exception => GetData<Exception>("exception", null);
}
