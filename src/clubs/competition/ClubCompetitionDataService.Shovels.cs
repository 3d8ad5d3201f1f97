using System.Globalization;
using static SocialNetworkServiceBase;

/// <summary>The shovels of a game. Until the server confirms them they are kept, also over a restart, and sent again.</summary>
public sealed partial class ClubCompetitionDataService
{
    private const string playerPrefsKeyPendingShovels = "club-competition-data-service-cache-pending-shovels",
        playerPrefsKeyPendingShovelsType = "club-competition-data-service-cache-pending-shovels-type";
    private const string pendingShovelType_Qualification = "qualification", pendingShovelType_Play = "play";

    private bool pendingShovelsResendInProgress;
    private int gamesTold;

    public bool HasPendingShovelsEarned() => CachedPendingShovelsEarned() >= 0;

    public int CachedPendingShovelsEarned() => config.CacheShovelsEnabled() ? preferences.GetInt(playerPrefsKeyPendingShovels, -1) : -1;

    /// <param name="done">Hears whether the server has answered.</param>
    private void SendShovels(Place? place, string type, int shovels, Action<bool>? done, bool isResending = false)
    {
        if (place == null)
        {
            HOKU.Error("ClubCompetitionDataService: Cannot post play results, player is either not in a club or a club competition does not exist",
                HOKU.Topic.CLUB_COMPETITION, type);
            done?.Invoke(false);
            return;
        }
        CachePendingShovelsEarned(shovels, type, place);
        // A late answer says nothing about the shovels that were sent after its question.
        var told = isResending ? gamesTold : ++gamesTold;
        syncingNetworkData = true;
        if (type == pendingShovelType_Qualification)
            network.Qualification(place.EventId, place.ClubId, UserId, shovels, (response, reply) => Finish(response, reply, () =>
            {
                Event.UpdateParticipantFromServer(reply!.clubCompetitionParticipant);
                Event.UpdateClubModelFromServer(reply.clubCompetitionClubModel);
            }));
        else
            network.PostPlayResult(place.EventId, place.ClubId, UserId, shovels, (response, reply) => Finish(response, reply, () =>
            {
                if (reply!.participantModels != null)
                    Event.UpdateClubCompetitionParticipantsFromServer(reply.participantModels);
            }));

        void Finish(Response response, FeatureReply? reply, Action merge)
        {
            syncingNetworkData = false;
            if (response.networkResult == Result.SUCCESS && told == gamesTold)
                RemoveCachedPendingShovelsEarned(type);
            if (reply != null && !isResending)
                merge();
            done?.Invoke(reply != null);
            if (!isResending)
                OnDataUpdated?.Invoke();
        }
    }

    private void CachePendingShovelsEarned(int shovels, string type, Place place)
    {
        if (!config.CacheShovelsEnabled())
            return;
        preferences.SetInt(playerPrefsKeyPendingShovels, shovels);
        preferences.SetString(playerPrefsKeyPendingShovelsType, string.Join('|', type, place.EventId, place.ClubId));
        preferences.Save();
        analytics.PendingShovelsCached(shovels, type);
    }

    private void RemoveCachedPendingShovelsEarned(string type)
    {
        if (!config.CacheShovelsEnabled())
            return;
        preferences.DeleteKey(playerPrefsKeyPendingShovels);
        preferences.DeleteKey(playerPrefsKeyPendingShovelsType);
        preferences.Save();
        analytics.PendingShovelsCachedCleared(type);
    }

    /// <param name="done">Runs in any case, at once if there is nothing to send.</param>
    private void ReSendPendingShovels(Action done)
    {
        var shovels = CachedPendingShovelsEarned();
        if (shovels < 0)
        {
            done();
            return;
        }
        if (preferences.GetString(playerPrefsKeyPendingShovelsType).Split('|') is not [var type, var eventId, var club, ..])
        {
            HOKU.Error("Exception in ReSendPendingShovels, unable to determine data to resend, unable to resend", HOKU.Topic.CLUB_COMPETITION,
                shovels.ToString(CultureInfo.InvariantCulture));
            RemoveCachedPendingShovelsEarned("");
            done();
            return;
        }
        pendingShovelsResendInProgress = true;
        analytics.PendingShovelsResending(shovels, type);
        SendShovels(new Place(eventId, club), type, shovels, _ =>
        {
            pendingShovelsResendInProgress = false;
            done();
        }, true);
    }
}
