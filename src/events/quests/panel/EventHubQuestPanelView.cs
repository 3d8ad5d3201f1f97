/// <summary>The quests of the day, beside the events.</summary>
[NotBuilt]
public partial class EventHubQuestPanelView : MonobehaviorView
{
    public bool IsQuestItemShowing => false;

    public void Init(IInventoryBagView? bag)
    {
    }

    public void Show(Action? done) => done?.Invoke();

    public void ClearContent()
    {
    }

    public bool HasContent() => false;

    protected override void RegisterController()
    {
    }
}
