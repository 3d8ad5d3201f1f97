/// <summary>
/// Gives callers read access to the id of the client session.
/// </summary>
[GameService]
public interface IAnalyticSessionContext
{
    string ClientSessionId { get; }
}
