public interface IInGameEventInfoView;

[GameService]
public interface IInGameEventInfoController
{
    void RegisterView(IInGameEventInfoView view);

    void CreateEventCardForInfoBubble(string goalId, bool isForBingo);
}

[NotBuilt]
public abstract partial class InGameEventInfoView : MonobehaviorView, IInGameEventInfoView;

[NotBuilt]
public partial class EventCenterWelcomeTooltip : Component
{
    public GameObject? EventsAndQuestMessage;
    public GameObject? QuestMessage;
}
