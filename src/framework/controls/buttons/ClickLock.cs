using System.Collections;

/// <summary>
/// Locks buttons from a click to its outcome, so that nothing is bought or collected twice. Other ways to the same thing, such as the back
/// button, ask for the same lock.
/// </summary>
public sealed class ClickLock(params Selectable?[] buttons)
{
    public bool IsLocked { get; private set; }

    /// <summary>False while an earlier click works. Who gets the lock must <see cref="Unlock"/> on every outcome.</summary>
    public bool TryLock()
    {
        if (IsLocked)
            return false;
        Switch(true);
        return true;
    }

    public void Unlock() => Switch(false);

    /// <summary>Locked until the work ends, whatever ends it; null while an earlier click works.</summary>
    public CoroutineHandle? Run(GameObject owner, IEnumerator work)
    {
        if (!TryLock())
            return null;
        var handle = UpdateMgr.Inst.StartSequence(owner, work);
        handle.onStopped += Unlock;
        return handle;
    }

    private void Switch(bool locked)
    {
        IsLocked = locked;
        foreach (var button in buttons)
            if (button.Exists())
                button.Interactable = !locked;
    }
}
