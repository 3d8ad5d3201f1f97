/// <summary>
/// Waits for the quest that an accepted invitation starts. There is one such wait in the whole hub: a later one takes its place, so that an
/// invitation without effect never turns into the quest of another card.
/// </summary>
public sealed class AcceptedInvitation(IEventHubMessenger messenger)
{
    private static AcceptedInvitation? latest;

    private Action<ActivateNewEventQuestEventData>? started;

    public void WaitFor(Action<ActivateNewEventQuestEventData> onStarted)
    {
        latest?.Forget();
        latest = this;
        started = onStarted;
        messenger.ActivateNewEventQuest += Start;
    }

    public void Forget()
    {
        messenger.ActivateNewEventQuest -= Start;
        started = null;
    }

    private void Start(ActivateNewEventQuestEventData eventData)
    {
        var onStarted = started;
        Forget();
        onStarted?.Invoke(eventData);
    }
}
