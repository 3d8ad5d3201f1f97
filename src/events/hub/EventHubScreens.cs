[GameService]
public interface IEventHubMainViewSpawner
{
    void SpawnMainView(Action? onFinishedShowCallback);
}

/// <summary>The screen that shows the events' progress after a level.</summary>
[GameService]
public interface IEventHubProgressController
{
    void LoadAndShow(GameStateEventHubProgressScreenParams? inParams);
}

[NotBuilt]
public partial class EventHubHudButtonView
{
    public static void LoadAndShowHubFromUnlockFtue()
    {
    }
}
