/*
 * Delays a chain of handlers without holding up the caller: Handle starts a sequence and returns
 * at once. When the delay has passed, OnFtueStepComplete hands the request and its doneCallback to
 * the next link, or calls doneCallback itself if this link is the last.
 */
using System.Collections;

/// <summary>Lets some time pass before the next link.</summary>
public class FtueDelayHandler(float delay) : AbstractFtueHandler
{
    private readonly float _delay = delay;

    protected override bool ShouldHandle(object? additionalInfo) => true;

    protected override void Handle(object? additionalInfo, Action? doneCallback)
    {
        UpdateMgr.Inst.StartSequence(Wait());

        IEnumerator Wait()
        {
            yield return _delay;
            OnFtueStepComplete(additionalInfo, doneCallback);
        }
    }

    protected override void HandleNext(object? additionalInfo, Action? doneCallback) => NextHandler?.TryHandle(additionalInfo, doneCallback);

    protected virtual void OnFtueStepComplete(object? additionalInfo, Action? doneCallback)
    {
        if (NextHandler != null)
            HandleNext(additionalInfo, doneCallback);
        else
            doneCallback?.Invoke();
    }
}
