/// <summary>The speech bubbles of the guide in the event hub.</summary>
public interface IBaileySpeechBubbleView
{
    void ShowEventsAndQuestsBubble();

    void ShowQuestsOnlyBubble();
}

/// <summary>Decides whether the guide has something to say.</summary>
[NotBuilt]
public partial class BaileySpeechBubbleController(
    IBaileySpeechBubbleView view, IGameStateMachine gameStateMachine, IEventHubFeatureConfig eventHubConfig, ILorvaneApp app)
{
    protected readonly IBaileySpeechBubbleView _view = view;
    protected readonly IGameStateMachine _gameStateMachine = gameStateMachine;
    protected readonly IEventHubFeatureConfig _eventHubConfig = eventHubConfig;
    protected readonly ILorvaneApp _app = app;

    public void CheckToShowSpeechBubble()
    {
    }
}
