/// <summary>The speech bubbles of the guide in the event hub.</summary>
public interface IBaileySpeechBubbleView
{
    void ShowEventsAndQuestsBubble();

    void ShowQuestsOnlyBubble();
}

/// <summary>Decides what the guide says: a player before his first event hears of quests alone.</summary>
public class BaileySpeechBubbleController(
    IBaileySpeechBubbleView view, IGameStateMachine gameStateMachine, IEventHubFeatureConfig eventHubConfig, ILorvaneApp app)
{
    public void CheckToShowSpeechBubble()
    {
        if (gameStateMachine.GetState() != GameStateMachine.State.EventHubMain)
            return;
        if (ShouldShowQuestsOnlyBubble())
            view.ShowQuestsOnlyBubble();
        else
            view.ShowEventsAndQuestsBubble();
    }

    public bool ShouldShowQuestsOnlyBubble() => eventHubConfig.GetIntroEventConfig() is { ShouldCheckToComplete: true } intro
        && app.GetUnlockedLevel(0) < intro.InviteCutoffLevel - 1;
}
