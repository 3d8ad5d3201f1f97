/// <summary>Marks a hold that keeps the back button silent.</summary>
public interface IDisabledBackButtonContext;

/// <summary>The back button's handlers, of which only the latest hears a press, and the holds that silence them all.</summary>
public sealed class BackButtonManager
{
    private readonly List<VexoApplication.HardwareBackPressedHandler> handlerStack = [];
    private readonly List<IDisabledBackButtonContext> disabledContexts = [];

    public void AddHardwareBackEventCallback(VexoApplication.HardwareBackPressedHandler handler) => handlerStack.Add(handler);

    /// <summary>Handlers are equal if they call the same method of the same object.</summary>
    public void RemoveHardwareBackEventCallback(VexoApplication.HardwareBackPressedHandler handler) => handlerStack.Remove(handler);

    /// <summary>While the button is silent nobody is: a screen is on its way.</summary>
    public bool IsNext(VexoApplication.HardwareBackPressedHandler handler) => disabledContexts.Count == 0 && handlerStack.LastOrDefault() == handler;

    public IDisabledBackButtonContext RetainDisableBackButtonHandler()
    {
        var context = new DisableContext();
        disabledContexts.Add(context);
        return context;
    }

    public void ReleaseDisableBackButtonHandler(IDisabledBackButtonContext? context)
    {
        if (context != null)
            disabledContexts.Remove(context);
    }

    public void Reset()
    {
        disabledContexts.Clear();
        handlerStack.Clear();
    }

    public void SendHardwareBackButtonEvent()
    {
        if (disabledContexts.Count > 0)
        {
            Log.Info("hardware back button ignored, it has been disabled");
            return;
        }
        if (handlerStack.Count == 0)
        {
            Log.Info("hardware back button ignored, there are no handlers registered");
            return;
        }
        Guard.Run(handlerStack[^1].Invoke);
    }

    private sealed class DisableContext : IDisabledBackButtonContext;
}
