/// <summary>Sends the player's score in a race, after every step of it.</summary>
public sealed class RankedEventPostScore
{
    /// <summary>Whether the server has told a place in this run.</summary>
    public bool UpdatedThisSession { get; private set; }

    public void CondtionallySendUpdateForQualifiedEvent(string eventId, int progress)
    {
        var player = PlayerData.GetPlayerData();
        if (!player.rankedEventLocalPlayerData.DidCompleteQualifierGoal(eventId))
            return;
        Services.Of<IIntegratedNetwork>().Api<lorvane.ranked_events.log_score>().Post(player.userId ?? "", eventId, progress, 0).Call(reply =>
        {
            if (!reply.Success)
                HOKU.Error("Error with posting ranked event score: {info1}", HOKU.Topic.RANKED_EVENTS, reply.Exception?.Message);
            else if (!string.IsNullOrEmpty(reply.response.error))
                HOKU.Error("Error with posting ranked event score from response model: {info1}", HOKU.Topic.RANKED_EVENTS, reply.response.error);
            else
                Take(eventId, reply.response.rank);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    private void Take(string eventId, int rank)
    {
        UpdatedThisSession = true;
        var local = PlayerData.GetPlayerData().rankedEventLocalPlayerData;
        local.UpdateRankFromServer(rank);
        if (local.LastSeenEvent != eventId)
            local.UpdateLastSeenInfo(eventId, rank);
    }
}
