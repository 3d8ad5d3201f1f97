/// <summary>
/// Sorts out what clubs write too often: which messages are out of date, and which hide behind an earlier one that says the same.
/// </summary>
public sealed class InboxMsgFilter
{
    private readonly List<string> _msgIdsToHide = [];
    private readonly Dictionary<string, List<string>> _msgDependencyDict = [];
    private readonly HashSet<string> _msgIdsToDelete = [];

    private readonly Dictionary<string, string> invitations = [];
    private readonly Dictionary<string, string> recommendations = [];
    private readonly Dictionary<string, string> requests = [];
    private readonly Dictionary<string, string> confirmations = [];
    private readonly Dictionary<string, string> pendingRequests = [];

    /// <summary>The handler gets the messages that stay, the ids to hide, those to delete, and for each listed message what hides behind it.</summary>
    public void SortMessages(InboxMessageModel[] msgModels,
        Action<InboxMessageModel[], string[], string[], Dictionary<string, List<string>>>? handler) =>
        FilterDuplicateMsgs(msgModels, filtered => handler?.Invoke(filtered, [.. _msgIdsToHide], [.. _msgIdsToDelete], _msgDependencyDict));

    /// <summary>Answers once the player's club is known, or nobody can say which it is. Then nothing is out of date because of it.</summary>
    private void FilterDuplicateMsgs(InboxMessageModel[] msgModels, Action<InboxMessageModel[]> handler) =>
        ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, error) =>
        {
            var isTold = error == null || error.code == ZOZNetworkError.NOT_FOUND;
            HashSet<(string?, string?)> invitationPairs = [], recommendationPairs = [];
            foreach (var message in msgModels)
                Sort(message, club, isTold, invitationPairs, recommendationPairs);
            SolveConflictMsgs();
            handler(GetCleanedUpMsgs(msgModels));
        });

    private void Sort(InboxMessageModel message, ClubModel? club, bool isTold, HashSet<(string?, string?)> invitationPairs,
        HashSet<(string?, string?)> recommendationPairs)
    {
        var (id, clubId) = (message.msgId ?? "", message.GetClubId());
        var isAlreadyInClub = (string.IsNullOrEmpty(club?.clubId) ? null : club.clubId) == clubId;
        switch (message.type)
        {
            case InboxMessageModel.TYPE_INVITE:
                CheckDupInviteAndRec(message.SenderId, clubId, isAlreadyInClub, id, invitations, invitationPairs);
                break;
            case InboxMessageModel.TYPE_RECOMMEND:
                CheckDupInviteAndRec(message.SenderId, clubId, isAlreadyInClub, id, recommendations, recommendationPairs);
                break;
            case InboxMessageModel.TYPE_REQUEST:
                CheckDupReq(message.GetRequesterId(), isTold && (!isAlreadyInClub || club?.ownerId != PlayerData.GetPlayerData().userId), id, requests);
                break;
            case InboxMessageModel.TYPE_REQ_CONFIRM:
                CheckDupReq(clubId, isAlreadyInClub, id, confirmations);
                break;
            case InboxMessageModel.TYPE_PENDING_REQ:
                CheckDupReq(clubId, isAlreadyInClub, id, pendingRequests);
                break;
            default:
                MaintainMsgDependency(null, id);
                break;
        }
    }

    private void CheckDupInviteAndRec(string? senderId, string? clubId, bool isAlreadyInClub, string msgId, Dictionary<string, string> first,
        HashSet<(string?, string?)> pairs) => CheckDupReq(clubId, isAlreadyInClub || !pairs.Add((senderId, clubId)), msgId, first);

    /// <summary>A message without the key that it is told by stands for itself.</summary>
    private void CheckDupReq(string? dictKey, bool markToDelete, string msgId, Dictionary<string, string> first)
    {
        if (dictKey != null && markToDelete)
        {
            _msgIdsToDelete.Add(msgId);
            return;
        }
        if (dictKey == null || first.TryAdd(dictKey, msgId))
        {
            MaintainMsgDependency(null, msgId);
            return;
        }
        if (!_msgIdsToHide.Contains(msgId))
            _msgIdsToHide.Add(msgId);
        MaintainMsgDependency(first[dictKey], msgId);
    }

    private void MaintainMsgDependency(string? parentMsgId, string childMsgId)
    {
        if (parentMsgId == null)
            _msgDependencyDict[childMsgId] = [];
        else if (_msgDependencyDict.TryGetValue(parentMsgId, out var hidden))
            hidden.Add(childMsgId);
        else
            _msgDependencyDict.Add(parentMsgId, [childMsgId]);
    }

    /// <summary>Who was let into a club needs no word about having asked, nor a recommendation.</summary>
    private void SolveConflictMsgs()
    {
        foreach (var clubId in confirmations.Keys)
            foreach (var obsolete in new[] { pendingRequests, recommendations })
                if (obsolete.Remove(clubId, out var msgId))
                    _msgIdsToDelete.Add(msgId);
    }

    private InboxMessageModel[] GetCleanedUpMsgs(InboxMessageModel[] msgModels) =>
        Array.FindAll(msgModels, message => !_msgIdsToDelete.Contains(message.msgId ?? ""));
}
