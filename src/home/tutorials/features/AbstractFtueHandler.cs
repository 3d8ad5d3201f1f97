/// <summary>
/// A link that decides for itself whether it has something to teach. Once it is done it hands on to the next link; the last one ends the chain.
/// </summary>
public abstract class AbstractFtueHandler : IFtueHandler
{
    protected IFtueHandler? NextHandler;

    /// <summary>In seconds, for links that wait before they show something.</summary>
    protected float Delay;

    public virtual IFtueHandler SetNext(IFtueHandler handler) => NextHandler = handler;

    public virtual IFtueHandler SetDelay(float seconds)
    {
        Delay = seconds;
        return this;
    }

    /// <summary>A link that fails ends the chain, so that nobody waits for it.</summary>
    public virtual void TryHandle(object? additionalInfo, Action? ftueSequenceDoneCallback)
    {
        try
        {
            if (ShouldHandle(additionalInfo))
            {
                Handle(additionalInfo, ftueSequenceDoneCallback);
                return;
            }
            if (NextHandler != null)
            {
                HandleNext(additionalInfo, ftueSequenceDoneCallback);
                return;
            }
        }
        catch (Exception e)
        {
            HOKU.Error("FtueHandler.Handle() - exception thrown", HOKU.Topic.FTUE, e);
        }
        ftueSequenceDoneCallback?.Invoke();
    }

    protected abstract bool ShouldHandle(object? additionalInfo);

    protected abstract void Handle(object? additionalInfo, Action? doneCallback);

    protected abstract void HandleNext(object? additionalInfo, Action? doneCallback);
}
