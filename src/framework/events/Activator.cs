namespace Jorn.V1_0;

/// <summary>Shows and hides an object, its own if no other is given, and tells of it.</summary>
public class Activator : Dispatcher
{
    public GameObject? target;

    public event Callback? onActivateTarget;

    public event Callback? onDeactivateTarget;

    public void ActivateTarget(Dispatcher d)
    {
        SetTargetActive(true);
        onActivateTarget?.Invoke(this);
    }

    public void DeactivateTarget(Dispatcher d)
    {
        SetTargetActive(false);
        onDeactivateTarget?.Invoke(this);
    }

    private void SetTargetActive(bool active)
    {
        if (this.Exists())
            (target.OrNull() ?? GameObject).SetActive(active);
    }
}
