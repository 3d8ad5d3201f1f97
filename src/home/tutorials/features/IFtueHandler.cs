/// <summary>A link of a chain of tutorials; the first that wants to runs, then the next is asked.</summary>
public interface IFtueHandler
{
    IFtueHandler SetNext(IFtueHandler handler);

    IFtueHandler SetDelay(float seconds);

    void TryHandle(object? additionalInfo, Action? ftueSequenceDoneCallback);
}
