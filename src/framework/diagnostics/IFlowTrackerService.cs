/// <summary>Where the start-up reports its named flows. Nothing is recorded.</summary>
public interface IFlowTrackerService
{
    void LogBegin(string name);

    void LogBegin(string name, Color color);

    void LogSuccess(string name);

    void LogFail(string name, string reason);
}

public sealed class FlowTrackerService : IFlowTrackerService
{
    public void LogBegin(string name)
    {
    }

    public void LogBegin(string name, Color color)
    {
    }

    public void LogSuccess(string name)
    {
    }

    public void LogFail(string name, string reason)
    {
    }
}
