/// <summary>Lets a scene wire the back button: two actions take and leave it, and an event tells of a press.</summary>
public class HardwareBackBtnEvents : Dispatcher
{
    private IHardwareEventUtils? hardwareEventUtils;

    public event Callback? onBackBtnTapped;

    public void RegisterBackBtnEvent(Dispatcher sender)
    {
        hardwareEventUtils ??= Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        hardwareEventUtils.RegisterBackButtonEvent(GameObject.Name, OnBackButtonTapped);
    }

    public void UnregisterBackBtnEvent(Dispatcher sender) => hardwareEventUtils?.UnregisterBackButtonEvent(GameObject.Name, OnBackButtonTapped);

    public void OnBackButtonTapped() => onBackBtnTapped?.Invoke(this);
}
