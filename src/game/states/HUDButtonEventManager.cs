/// <summary>
/// Passes button events to whoever subscribed, or to nobody, and leaves permission questions to
/// IHUDStateMachine.
/// </summary>
public class HUDButtonEventManager : IHUDButtonEventManager
{
    public event Action<HUDButtonEvent>? OnEvent;

    public void TriggerEvent(HUDButtonEvent eventId) => OnEvent?.Invoke(eventId);

    public bool IsButtonAllowedToShow(string buttonName) => Locator.Inst.GetRequiredService<IHUDStateMachine>().IsButtonAllowedToShow(buttonName);
}
