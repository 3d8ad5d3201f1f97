public enum TransType
{
    NONE = 0,
    CLOUDS = 1,
    IRIS = 2,
}

/// <summary>How one screen gives way to another.</summary>
public class TransitionConfig
{
    /// <summary>Hides the screens below for as long as this one is there.</summary>
    public bool hidePreviousUI = true;
    public TransType transitionType;
    public bool clearStack;

    /// <summary>Both for the way back only: whether it waits until all is covered, and how long before that begins.</summary>
    public bool waitForTransition = true;
    public float transitionDelay;

    public TransitionConfig()
    {
    }

    public TransitionConfig(bool shouldHidePrevUI, TransType tType, bool clearStack)
    {
        hidePreviousUI = shouldHidePrevUI;
        transitionType = tType;
        this.clearStack = clearStack;
        waitForTransition = false;
    }
}

/// <summary>A screen that <see cref="ContextSwitch"/> can present.</summary>
public interface IContextSwitchUI
{
    CoroutineHandle? CSShow(object? showConfig);

    CoroutineHandle? CSHide();
}
