using static SocialNetworkServiceBase;

/// <summary>What the player does in the competition.</summary>
public sealed partial class ClubCompetitionDataService
{
    private const string NO_RESPONSE = "No response", NoCompetition = "player is not in a club or competition does not exist";

    private delegate void Post<TReply>(string eventId, string clubId, string tuid, Action<Response, TReply?> handler);

    /// <summary>Null while there is nothing that the player could take part in.</summary>
    private Place? Here => clubId != "" && clubCompetition?.EventId() is { Length: > 0 } eventId ? new Place(eventId, clubId) : null;

    private ClubCompetitionEvent Event => clubCompetition!.currentEvent!;

    public void PostQualificationResult(int totalShovelsEarned, bool fromPlayButton) => SendShovels(Here, pendingShovelType_Qualification, totalShovelsEarned, answer =>
    {
        if (fromPlayButton)
            SetStarted(answer);
    });

    public void PostPlayResult(int totalShovelsEarned) => SendShovels(Here, pendingShovelType_Play, totalShovelsEarned, null);

    public void PostPlay(Action<bool, string>? callback) => PostCount(network.PostPlay, (isCounted, message) =>
    {
        callback?.Invoke(isCounted, message);
        SetStarted(isCounted);
    });

    public void PostCreditPlay(Action<bool, string>? callback) => PostCount(network.PostCreditPlay, callback);

    public void PostDig(int row, int column, Action<bool, string>? callback) => Send<ClubCompetitionDigResponse>(
        (eventId, club, tuid, handler) => network.DigResult(eventId, club, tuid, row, column, handler), callback, (response, reply) =>
    {
        if (reply == null)
            return NO_RESPONSE;
        Event.UpdateClubModelFromServer(reply.clubCompetitionClubModel);
        Event.UpdateOtherClubsModelsFromServer(reply.otherClubsClubModels);
        Event.UpdatePlayFieldFromServer(reply.clubCompetitionPlayField);
        Event.UpdateParticipantFromServer(reply.clubCompetitionParticipantModel);
        return response.error;
    });

    /// <summary>The server pays into the inventory, which has to be fetched afterwards.</summary>
    public void CollectReward(Action<bool, string>? callback) => Send<ClubCompetitionNoResponse>(network.CollectReward, (isPaid, message) =>
    {
        if (isPaid)
            inventory.SyncInventoryAndHandleErrorDialog("club_competition", isSynced =>
            {
                StoreInventory.Inst?.SendGemCountUpdate();
                callback?.Invoke(isSynced, isSynced ? "" : "awarded, but failed to sync inventory");
            });
        else
            callback?.Invoke(false, message);
    }, static (response, _) => response.error);

    public void RewardDisplayed(Action<bool, string>? callback) => Send<ClubCompetitionParticipantsResponse>(network.RewardDisplayed, callback, (response, reply) =>
    {
        if (response.error != "")
            return response.error;
        if (reply?.participantModels == null)
            return "response null";
        Event.UpdateClubCompetitionParticipantsFromServer(reply.participantModels);
        return "";
    });

    private void PostCount(Post<ClubCompetitionParticipantResponse> post, Action<bool, string>? callback) => Send(post, callback, (response, reply) =>
    {
        if (reply?.participantModel == null)
            return reply != null && response.error != "" ? response.error : NO_RESPONSE;
        Event.UpdateParticipantFromServer(reply.participantModel);
        return "";
    });

    private void SetStarted(bool isCounted) => playStartStatus = isCounted
        ? ClubCompetitionPlayStartProcessStatus.ReceivedPlayStartFromServer : ClubCompetitionPlayStartProcessStatus.FailedToReceivedPlayStartFromServer;

    /// <param name="merge">Takes over what the reply brings, and says what is wrong with it.</param>
    private void Send<TReply>(Post<TReply> post, Action<bool, string>? callback, Func<Response, TReply?, string> merge)
    {
        if (Here is not { } here)
        {
            HOKU.Error("ClubCompetitionDataService: Cannot post, player is either not in a club or a club competition does not exist", HOKU.Topic.CLUB_COMPETITION,
                typeof(TReply).Name);
            callback?.Invoke(false, NoCompetition);
            return;
        }
        syncingNetworkData = true;
        post(here.EventId, here.ClubId, UserId, (response, reply) =>
        {
            syncingNetworkData = false;
            var error = merge(response, reply);
            callback?.Invoke(error == "", error);
            OnDataUpdated?.Invoke();
        });
    }

    private sealed record Place(string EventId, string ClubId);
}
