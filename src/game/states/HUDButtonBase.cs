/// <summary>Passes a state's word on to the real button, which belongs to its feature.</summary>
public abstract class HUDButtonBase : IHUDButton
{
    protected virtual string LogName => GetType().Name;

    public virtual void MustHide()
    {
    }

    public virtual void AllowedToShow()
    {
    }

    /// <summary>One feature's failure must not keep the other buttons from hearing of the change.</summary>
    public virtual void SetVisibilityState(bool visible)
    {
        try
        {
            if (visible)
                AllowedToShow();
            else
                MustHide();
        }
        catch (Exception exception)
        {
            HOKU.Error($"Exception in {LogName}.{(visible ? nameof(AllowedToShow) : nameof(MustHide))}", HOKU.Topic.HUD, exception);
        }
    }
}
