/*
 * Serves subclasses that put questions to the server through Ask. One question is under way at a
 * time; others wait in a queue and are started in turn by Answer, which each question ends in. A
 * question is held back until the first sync is complete, and its outcome can be read from
 * GetPreviousNetworkCallStatus.
 */
using System.Collections;

/// <summary>Asks the server one question at a time, and not before the first synchronisation.</summary>
public abstract class GuardedRequest(IGAENetworkUtil sync, IUpdateMgrService updateMgr, IIntegratedNetwork network)
{
    private static readonly RetryPolicy Policy = new(1, 5, 1);

    private readonly Queue<Action> questions = new();
    private bool waitingForStatus;
    private PreviousNetworkCallStatus previousCallStatus;

    public PreviousNetworkCallStatus GetPreviousNetworkCallStatus() => previousCallStatus;

    protected TEndpoint Api<TEndpoint>() where TEndpoint : Endpoint, new() => network.Api<TEndpoint>();

    /// <summary>Comes after those that wait already.</summary>
    /// <param name="answered">Hears the reply, or none and what went wrong.</param>
    protected void Ask<T>(string name, HOKU.Topic topic, Func<IEndpointExecutor<T>> question, Action<T?, string> answered) where T : ZOZMetaDataModel
    {
        if (waitingForStatus)
        {
            HOKU.Warn(name + " error, trying a get before old one finished");
            // The closure repeats the whole call later, so the status and the offline test are
            // taken afresh when its turn comes.
            questions.Enqueue(() => Ask(name, topic, question, answered));
            return;
        }
        (waitingForStatus, previousCallStatus) = (true, PreviousNetworkCallStatus.WaitingForResponse);
        // Answer is handed over so that an offline caller hears of it too; nothing is sent then.
        if (!network.TellIfOffline<T>(Answer))
            updateMgr.StartSequence(SendAfterFirstSync());

        IEnumerator SendAfterFirstSync()
        {
            while (!sync.FirstSyncComplete)
                yield return null;
            question().Call(response => response.Tell(Answer), Policy);
        }

        void Answer(T? reply, ZOZNetworkError? error)
        {
            // Cleared before the callback and the next question run, because both may call Ask,
            // which would otherwise just queue them.
            waitingForStatus = false;
            var isAnswered = reply != null && error == null;
            previousCallStatus = isAnswered ? PreviousNetworkCallStatus.Succeeded : PreviousNetworkCallStatus.Failed;
            if (!isAnswered)
                HOKU.Error(name + " error", topic, error?.code, error?.message);
            // The text is "unknown" after a success too, so callers must judge by the reply being
            // null or not.
            answered(isAnswered ? reply : null, error?.message ?? "unknown");
            if (questions.TryDequeue(out var next))
                next();
        }
    }
}
