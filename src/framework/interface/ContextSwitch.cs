/// <summary>A screen that can be presented as the one below all others.</summary>
public interface IContextSwitchUI
{
    CoroutineHandle? CSShow(object? showConfig);

    CoroutineHandle? CSHide();
}

public enum TransType
{
    NONE = 0,
    CLOUDS = 1,
    IRIS = 2,
}

/// <summary>How one screen gives way to another.</summary>
public class TransitionConfig
{
    public bool hidePreviousUI = true;
    public TransType transitionType;
    public bool clearStack;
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

[NotBuilt]
public static partial class ContextSwitch
{
    public static CoroutineHandle? PresentBaseUI<T>(TransitionConfig? transCfg, object? uiShowCfg) => null;

    public static CoroutineHandle? Present(Type type, TransitionConfig transCfg, object? uiShowCfg) => null;

    public static CoroutineHandle? Dismiss(TransitionConfig transCfg) => null;
}

[NotBuilt]
public static partial class TransitionManager
{
    public static CoroutineHandle? TransitionIn(TransType tType, float delay) => null;

    public static CoroutineHandle? TransitionOut(float delay) => null;
}
