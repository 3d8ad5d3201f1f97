/// <summary>Joins the events of one run of the program.</summary>
public interface IAnalyticSessionContext
{
    string ClientSessionId { get; }
}

public sealed class AnalyticSessionContext : IAnalyticSessionContext
{
    public string ClientSessionId { get; } = Guid.NewGuid().ToString();
}
