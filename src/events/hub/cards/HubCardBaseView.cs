public interface IHubCardBaseView : IMonobehaviorView
{
    bool IsCentered { get; }

    event Action<bool>? CenteringChanged;
}

/// <summary>A card in the hub's list, which knows whether it is the one in the middle.</summary>
public abstract class HubCardBaseView : MonobehaviorView, IHubCardBaseView
{
    [OptionalReference]
    public EventHubListItemCtrl? listItemCtrl;

    public event Action<bool>? CenteringChanged;

    public virtual bool IsCentered => listItemCtrl.Exists() && listItemCtrl.IsCentered;

    public void SendCenteringChangedEvent(bool isCentered) => CenteringChanged?.Invoke(isCentered);

    /// <summary>Cards register when they are shown something, except for those that say otherwise.</summary>
    protected override void RegisterController()
    {
    }

    protected void RegisterWithViewManager() => Locator.Inst.GetRequiredService<IViewManager>().RegisterView(this);
}
